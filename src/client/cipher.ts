import {gcm} from '@noble/ciphers/aes.js';
import {bytesToHex, hexToBytes, utf8ToBytes} from '@noble/hashes/utils.js';
import {getRandomBytes} from 'expo-crypto';
import {settings} from '#/settings';

const NONCE = 12;
const key = utf8ToBytes(settings.encryptionKey);

/** A text that only this app can read; no two are alike. */
export function encrypt(text: string): string {
  const nonce = getRandomBytes(NONCE);
  return bytesToHex(nonce) + bytesToHex(gcm(key, nonce).encrypt(utf8ToBytes(text)));
}

/** The text again; fails for anything that `encrypt` didn't make. */
export function decrypt(text: string): string {
  const bytes = hexToBytes(text);
  return new TextDecoder().decode(gcm(key, bytes.subarray(0, NONCE)).decrypt(bytes.subarray(NONCE)));
}
