/*
 * Keeps text files in the browser's database. The store "files" holds the facts of a file under
 * its path, and "texts" holds its parts under the path and a running number. A write replaces the
 * parts, an append adds one after the last, and a read joins them in order. Each change covers
 * both stores in one transaction, so the facts and the parts can't drift apart.
 */
import type {Documents} from './documents';
import {inTransaction} from './indexedDb';
import {pathSteps} from './paths';

type Facts = {size: number; modifiedAt: number; parts: number};

const keyOf = (path: string) => pathSteps(path).join('/');
/**
 * Keys sort as text, so for "logs" this spans what begins with "logs/", at any depth, but neither
 * "logs" itself nor "logs2/a".
 */
const within = (folder: string) => IDBKeyRange.bound(`${folder}/`, `${folder}/\uffff`);
const partsOf = (key: string) => IDBKeyRange.bound([key, 0], [key, Infinity]);

/** Its length in UTF-8, without making a copy: texts of megabytes are written often. */
function bytesOf(text: string) {
  let bytes = 0;
  for (let at = 0; at < text.length; at++) {
    const code = text.charCodeAt(at);
    // Each half of a surrogate pair counts 2, which gives the pair its 4 bytes; "ü" counts 2 and
    // "€" 3.
    const isHalf = code >= 0xd800 && code < 0xe000;
    bytes += code < 0x80 ? 1 : code < 0x800 || isHalf ? 2 : 3;
  }
  return bytes;
}

// A text is kept in parts, so that appending to a long file doesn't write it anew.
const put = (path: string, text: string, append: boolean) => {
  const key = keyOf(path);
  return inTransaction('readwrite', async (store, result) => {
    const held: Facts | undefined = append ? await result(store('files').get(key)) : undefined;
    const {size = 0, parts = 0} = held ?? {};
    // A plain write numbers from 0 again. Without this, parts 1 and up of a longer past would be
    // read after the new text.
    if (!append) store('texts').delete(partsOf(key));
    store('texts').put(text, [key, parts]);
    const facts: Facts = {
      size: size + bytesOf(text),
      modifiedAt: Math.floor(Date.now() / 1000),
      parts: parts + 1,
    };
    await result(store('files').put(facts, key));
  });
};

const factsOf = (path: string) =>
  inTransaction('readonly', (store, result): Promise<Facts | undefined> =>
    result(store('files').get(keyOf(path))),
  );

export const documents: Documents = {
  async read(path) {
    const text = await documents.find(path);
    if (text === null) throw new Error(`No such file: ${path}`);
    return text;
  },
  find: path =>
    inTransaction('readonly', async (store, result) => {
      const texts: string[] = await result(store('texts').getAll(partsOf(keyOf(path))));
      // An empty file still has one part, the empty text, so null means that there is no file.
      return texts.length ? texts.join('') : null;
    }),
  write: (path, text) => put(path, text, false),
  append: (path, text) => put(path, text, true),
  exists: async path => Boolean(await factsOf(path)),
  size: async path => (await factsOf(path))?.size ?? 0,
  remove: path =>
    inTransaction('readwrite', async (store, result) => {
      const key = keyOf(path);
      const inside = await result(store('files').getAllKeys(within(key)));
      for (const each of [key, ...(inside as string[])]) {
        store('files').delete(each);
        await result(store('texts').delete(partsOf(each)));
      }
    }),
  list: folder =>
    inTransaction('readonly', async (store, result) => {
      const key = keyOf(folder);
      const [paths, facts] = await Promise.all([
        result(store('files').getAllKeys(within(key))) as Promise<string[]>,
        result(store('files').getAll(within(key))) as Promise<Facts[]>,
      ]);
      return paths
        .map((path, index) => ({name: path.slice(key.length + 1), path, ...facts[index]}))
        .filter(({name}) => !name.includes('/'))
        .map(({name, path, size, modifiedAt}) => ({name, path, size, modifiedAt}));
    }),
};
