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
// file's place. A crash between them leaves the old file or the new one. The system deletes the target of a move before
// it looks at the source. So every step here is a synchronous one: two operations that took turns could lose the file.
const PART = '.part';
const NEW = '.new';

const fileAt = (path: string) => new File(Paths.document, ...pathSteps(path));

/** The file, after bringing in a new one that a crash left beside it. */
function settled(path: string) {
  const left = fileAt(path + NEW);
  if (left.exists) left.moveSync(fileAt(path), {overwrite: true});
  return fileAt(path);
}

export const documents = {
  /** The text of a file; fails when there is none. */
  async read(path: string): Promise<string> {
    return settled(path).textSync();
  },

  /** The text of a file, or null when there is none. */
  async find(path: string): Promise<string | null> {
    const file = settled(path);
    return file.exists ? file.textSync() : null;
  },

  /** Writes a file whole, with the folders on its way. */
  async write(path: string, text: string): Promise<void> {
    const part = fileAt(path + PART);
    part.create({intermediates: true, overwrite: true});
    try {
      part.write(text);
    } catch (error) {
      // On a full device the half of a picture would leave no room for anything else.
      if (part.exists) part.delete();
      throw error;
    }
    part.moveSync(fileAt(path + NEW), {overwrite: true});
    settled(path);
  },

  async append(path: string, text: string): Promise<void> {
    const file = settled(path);
    if (!file.exists) file.create({intermediates: true});
    file.write(text, {append: true});
  },

  async exists(path: string): Promise<boolean> {
    return settled(path).exists;
  },

  /** Bytes; 0 without a file. */
  async size(path: string): Promise<number> {
    const file = settled(path);
    return file.exists ? file.size : 0;
  },

  /** Deletes a file, or a folder with all in it; a missing one is no fault. */
  async remove(path: string): Promise<void> {
    const folder = new Directory(Paths.document, ...pathSteps(path));
    if (folder.exists) folder.delete();
    for (const file of [fileAt(path + PART), settled(path)]) if (file.exists) file.delete();
  },

  /** The files of a folder; none when it doesn't exist. */
  async list(folder: string): Promise<FileEntry[]> {
    const directory = new Directory(Paths.document, ...pathSteps(folder));
    if (!directory.exists) return [];
    const names = directory
      .list()
      .filter(entry => entry instanceof File && !entry.name.endsWith(PART))
      .map(({name}) => (name.endsWith(NEW) ? name.slice(0, -NEW.length) : name));
    return [...new Set(names)].map(name => {
      const path = `${folder}/${name}`;
      const {size, modificationTime} = settled(path);
      return {name, path, size, modifiedAt: Math.floor((modificationTime ?? 0) / 1000)};
    });
  },
};

export type Documents = typeof documents;
