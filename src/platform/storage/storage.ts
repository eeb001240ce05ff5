import {documents} from '#/platform/storage/documents';
import {lastCopy} from './lastCopy';

const fileOf = (key: string) => `storage/${encodeURIComponent(key)}.json`;

/** Keeps texts by key. */
export const storage = {
  async getItem(key: string): Promise<string | null> {
    const copy = lastCopy.read(key);
    if (copy !== null) return copy;
    return documents.find(fileOf(key));
  },
  async setItem(key: string, value: string): Promise<void> {
    const copy = lastCopy.read(key);
    await documents.write(fileOf(key), value);
    // A copy that was made meanwhile is newer than the file.
    if (copy !== null && lastCopy.read(key) === copy) lastCopy.remove(key);
  },
  /** Keeps a text until `setItem` has written a later one, also when the page closes the next moment. */
  setItemNow: (key: string, value: string): void => lastCopy.write(key, value),
  async removeItem(key: string): Promise<void> {
    lastCopy.remove(key);
    await documents.remove(fileOf(key));
  },
};
