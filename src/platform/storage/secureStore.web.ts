/*
 * Keeps small secrets in the browser's IndexedDB, encrypted with one AES-GCM key that lies in the
 * same `secrets` store under its own name. Writing takes the key, encrypts and then stores;
 * reading fetches the record first and asks for the key when there is something to decrypt. The
 * module shares one promise of the key, so calls that overlap don't each load or make it.
 */
import {inTransaction} from './indexedDb';
import type {SecureStorage, SecureStoreOptions} from './secureStore';

type Secret = {iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer};

const KEY = 'key';
const nameOf = (key: string, {preferences, service}: SecureStoreOptions) =>
  `${preferences}/${service}/${key}`;

/** The key never leaves the browser: scripts can use it, but not read it. */
async function encryptionKey() {
  const stored = await inTransaction('readonly', (store, result) => result(store('secrets').get(KEY)));
  if (stored) return stored as CryptoKey;
  const made = await crypto.subtle.generateKey({name: 'AES-GCM', length: 256}, false, ['encrypt', 'decrypt']);
  // The key is made before this transaction opens, because an IndexedDB transaction closes itself
  // while other work is awaited.
  return inTransaction('readwrite', async (store, result) => {
    // Another window may have been faster.
    const first: CryptoKey | undefined = await result(store('secrets').get(KEY));
    if (!first) await result(store('secrets').put(made, KEY));
    return first ?? made;
  });
}

let held: Promise<CryptoKey> | undefined;
const key = () =>
  (held ??= encryptionKey().catch(error => {
    // A failed attempt is forgotten, so that the next call tries again.
    held = undefined;
    throw error;
  }));

export const secureStore: SecureStorage = {
  async getItem(name, options) {
    const secret: Secret | undefined = await inTransaction('readonly', (store, result) =>
      result(store('secrets').get(nameOf(name, options))),
    );
    if (!secret) return null;
    const {iv, data} = secret;
    // Damaged data gives an empty text, but a failure to get the key still rejects.
    const text = await crypto.subtle.decrypt({name: 'AES-GCM', iv}, await key(), data).catch(() => null);
    return text ? new TextDecoder().decode(text) : '';
  },
  async setItem(name, value, options) {
    // AES-GCM needs a fresh iv for every encryption under the same key.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(value);
    const data = await crypto.subtle.encrypt({name: 'AES-GCM', iv}, await key(), text);
    await inTransaction('readwrite', (store, result) =>
      result(store('secrets').put({iv, data} satisfies Secret, nameOf(name, options))),
    );
  },
  async removeItem(name, options) {
    await inTransaction('readwrite', (store, result) =>
      result(store('secrets').delete(nameOf(name, options))),
    );
  },
};
