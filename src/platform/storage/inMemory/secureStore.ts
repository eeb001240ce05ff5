/*
 * Plays the secure store in a map, where preferences, service and key together make the name, so
 * equal keys of different services stay apart.
 */
import type {SecureStorage, SecureStoreOptions} from '../secureStore';

const secrets = new Map<string, string>();
const nameOf = (key: string, {preferences, service}: SecureStoreOptions) =>
  `${preferences}/${service}/${key}`;

export const secureStore: SecureStorage = {
  getItem: async (key, options) => secrets.get(nameOf(key, options)) ?? null,
  async setItem(key, value, options) {
    secrets.set(nameOf(key, options), value);
  },
  async removeItem(key, options) {
    secrets.delete(nameOf(key, options));
  },
};
