/*
 * Plays the document store in a map from the cleaned path to the text and its time. Folders don't
 * exist by themselves: they are only the beginnings that paths share, so listing and removing
 * compare beginnings.
 */
import type {Documents} from '../documents';
import {pathSteps} from '../paths';

// The unit tests run without a phone or a browser: their files live in the process.
const files = new Map<string, {text: string; modifiedAt: number}>();
const keyOf = (path: string) => pathSteps(path).join('/');
const bytes = (text: string) => new TextEncoder().encode(text).length;

export const documents: Documents = {
  async read(path) {
    const text = await documents.find(path);
    if (text === null) throw new Error(`No such file: ${path}`);
    return text;
  },
  find: async path => files.get(keyOf(path))?.text ?? null,
  async write(path, text) {
    files.set(keyOf(path), {text, modifiedAt: Math.floor(Date.now() / 1000)});
  },
  async append(path, text) {
    // The write has no wait inside, so nothing can change the file between this look-up and the
    // new text.
    await documents.write(path, (files.get(keyOf(path))?.text ?? '') + text);
  },
  exists: async path => files.has(keyOf(path)),
  size: async path => bytes(files.get(keyOf(path))?.text ?? ''),
  async remove(path) {
    const key = keyOf(path);
    // The slash keeps "logs2" when "logs" is removed.
    for (const name of [...files.keys()]) if (name === key || name.startsWith(`${key}/`)) files.delete(name);
  },
  async list(folder) {
    const start = `${keyOf(folder)}/`;
    // Only direct children: "logs/old/1.txt" is left out of "logs".
    return [...files]
      .filter(([path]) => path.startsWith(start) && !path.slice(start.length).includes('/'))
      .map(([path, {text, modifiedAt}]) => ({
        name: path.slice(start.length),
        path,
        size: bytes(text),
        modifiedAt,
      }));
  },
};
