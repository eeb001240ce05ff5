import {documents} from '#/platform/storage/documents';

const fileOf = (key: string) => `storage/${encodeURIComponent(key)}.json`;

/** Keeps texts by key. */
export const storage = {
  async getItem(key: string): Promise<string | null> {
    const file = fileOf(key);
    return (await documents.exists(file)) ? documents.read(file) : null;
  },
  setItem: (key: string, value: string): Promise<void> => documents.write(fileOf(key), value),
  removeItem: (key: string): Promise<void> => documents.remove(fileOf(key)),
};
