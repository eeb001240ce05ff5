import * as SecureStore from 'expo-secure-store';
import {inTurn} from '../running/inTurn';

/** Which part of the store: Android's preferences name and the service name of the iPhone's keychain. */
export type SecureStoreOptions = {preferences: string; service: string};

// The system's store takes only plain characters in keys, and values of up to 2048 bytes. A longer one is kept in
// pieces under keys of their own, which its entry names; new pieces are complete before the entry points to them.
const pieces = /[^]{1,500}/gu;

const safeKey = (key: string) =>
  key.replace(/[^A-Za-z0-9-]/g, character => `_${character.charCodeAt(0).toString(16)}_`);

const system = ({preferences, service}: SecureStoreOptions) => ({
  keychainService: `${service}.${preferences}`,
  // A push message may start the app while the iPhone is locked. Backups don't carry the secrets to other phones.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
});

const pieceKeys = (key: string, entry: string | null) => {
  const [, set, count] = /^#(\d+):(\d+)$/.exec(entry ?? '') ?? [];
  return Array.from({length: Number(count ?? 0)}, (_, index) => `${key}.${set}.${index}`);
};

// A reader must not meet the pieces of two values.
const turn = inTurn();

export const secureStore = {
  /** The value, null when there is none, and empty when it is damaged; fails when the system can't tell. */
  getItem: (key: string, options: SecureStoreOptions): Promise<string | null> =>
    turn(async () => {
      const name = safeKey(key);
      const entry = await SecureStore.getItemAsync(name, system(options));
      if (!entry || entry.startsWith('=')) return entry && entry.slice(1);
      const parts = await Promise.all(
        pieceKeys(name, entry).map(piece => SecureStore.getItemAsync(piece, system(options))),
      );
      return parts.includes(null) ? '' : parts.join('');
    }),

  setItem: (key: string, value: string, options: SecureStoreOptions): Promise<void> =>
    turn(async () => {
      const name = safeKey(key);
      const before = await SecureStore.getItemAsync(name, system(options));
      const parts = value.match(pieces) ?? [];
      const set = (Number(/^#(\d+)/.exec(before ?? '')?.[1] ?? 0) + 1) % 1000;
      const entry = parts.length > 1 ? `#${set}:${parts.length}` : `=${value}`;
      await Promise.all(
        pieceKeys(name, entry).map((piece, index) =>
          SecureStore.setItemAsync(piece, parts[index], system(options)),
        ),
      );
      await SecureStore.setItemAsync(name, entry, system(options));
      await Promise.all(
        pieceKeys(name, before).map(piece => SecureStore.deleteItemAsync(piece, system(options))),
      );
    }),

  removeItem: (key: string, options: SecureStoreOptions): Promise<void> =>
    turn(async () => {
      const name = safeKey(key);
      const before = await SecureStore.getItemAsync(name, system(options));
      await SecureStore.deleteItemAsync(name, system(options));
      await Promise.all(
        pieceKeys(name, before).map(piece => SecureStore.deleteItemAsync(piece, system(options))),
      );
    }),
};

export type SecureStorage = typeof secureStore;
