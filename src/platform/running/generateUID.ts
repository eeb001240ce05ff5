import {bytesToHex} from '@noble/hashes/utils.js';
import {getRandomValues} from 'expo-crypto';

// Phones have no `crypto`. A browser has one, but its `randomUUID` only on https, so the text is made here.
const randomBytes = () => (globalThis.crypto ?? {getRandomValues}).getRandomValues(new Uint8Array(16));

/** A new identifier that no other record has: a random UUID (version 4). */
export function generateUID(): string {
  const bytes = randomBytes();
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  return bytesToHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
