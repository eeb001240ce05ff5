import {Directory, File, Paths} from 'expo-file-system';
import {pathSteps} from './paths';

export type FileEntry = {
  name: string;
  /** Relative to the documents folder, like every path here. */
  path: string;
  /** Bytes. */
  size: number;
  /** Unix seconds. */
  modifiedAt: number;
};

// A file is replaced in three steps: the text goes to a ".part", a complete one becomes a ".new", and this takes the
// file's place. A crash between them leaves the old file or the new one.
const PART = '.part';
const NEW = '.new';

const fileAt = (path: string) => new File(Paths.document, ...pathSteps(path));

/** The file, after bringing in a new one that a crash left beside it. */
async function settled(path: string) {
  const file = fileAt(path);
  const left = fileAt(path + NEW);
  if (left.exists) await left.move(fileAt(path), {overwrite: true});
  return file;
}

export const documents = {
  /** The text of a file; fails when there is none. */
  async read(path: string): Promise<string> {
    return (await settled(path)).text();
  },

  /** Writes a file whole, with the folders on its way. */
  async write(path: string, text: string): Promise<void> {
    const part = fileAt(path + PART);
    part.create({intermediates: true, overwrite: true});
    part.write(text);
    await part.move(fileAt(path + NEW), {overwrite: true});
    await settled(path);
  },

  async append(path: string, text: string): Promise<void> {
    const file = await settled(path);
    if (!file.exists) file.create({intermediates: true});
    file.write(text, {append: true});
  },

  async exists(path: string): Promise<boolean> {
    return (await settled(path)).exists;
  },

  /** Bytes; 0 without a file. */
  async size(path: string): Promise<number> {
    const file = await settled(path);
    return file.exists ? file.size : 0;
  },

  /** Deletes a file, or a folder with all in it; a missing one is no fault. */
  async remove(path: string): Promise<void> {
    const steps = pathSteps(path);
    const folder = new Directory(Paths.document, ...steps);
    if (folder.exists) folder.delete();
    for (const ending of ['', NEW, PART]) {
      const file = fileAt(path + ending);
      if (file.exists) file.delete();
    }
  },

  /** The files of a folder; none when it doesn't exist. */
  async list(folder: string): Promise<FileEntry[]> {
    const directory = new Directory(Paths.document, ...pathSteps(folder));
    if (!directory.exists) return [];
    const names = directory
      .list()
      .filter(entry => entry instanceof File && !entry.name.endsWith(PART))
      .map(({name}) => (name.endsWith(NEW) ? name.slice(0, -NEW.length) : name));
    return Promise.all(
      [...new Set(names)].map(async name => {
        const path = `${folder}/${name}`;
        const {size, modificationTime} = await settled(path);
        return {name, path, size, modifiedAt: Math.floor((modificationTime ?? 0) / 1000)};
      }),
    );
  },
};

export type Documents = typeof documents;
