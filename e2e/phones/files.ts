/*
 * Plays a file system on the device's map from address to text. There are no entries for folders:
 * a directory is worked out from the addresses that begin with its own, and is gone with its last
 * file. Both classes change the map directly, so each object sees at once what another has
 * written.
 */
import type {Device} from './device';
import {SharedObject} from './expoObjects';

type File = {uri: string};

/** The device's files as Expo's native classes offer them: only what `src/platform/storage` uses. */
export function fileClasses({files}: Device) {
  class Path extends SharedObject {
    uri: string;
    constructor(uri: string) {
      super();
      this.uri = uri.replace(/\/$/, '');
    }
    validatePath() {}
  }

  class FileSystemFile extends Path {
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return Buffer.byteLength(files.get(this.uri) ?? '');
    }
    get modificationTime() {
      return Date.now();
    }
    create() {
      files.set(this.uri, '');
    }
    write(text: string, {append = false} = {}) {
      files.set(this.uri, (append ? (files.get(this.uri) ?? '') : '') + text);
    }
    textSync() {
      if (!this.exists) throw new Error(`There is no file ${this.uri}`);
      return files.get(this.uri);
    }
    copySync(target: File) {
      files.set(target.uri, this.textSync()!);
    }
    moveSync(target: File) {
      files.set(target.uri, this.textSync()!);
      // `delete` goes by the current address, so the object takes on the new one only afterwards.
      this.delete();
      this.uri = target.uri;
    }
    delete() {
      files.delete(this.uri);
    }
  }

  class FileSystemDirectory extends Path {
    /**
     * The slash keeps a neighbour such as `storage2` out of `storage`.
     */
    #inside = () => [...files.keys()].filter(uri => uri.startsWith(`${this.uri}/`));
    get exists() {
      return this.#inside().length > 0;
    }
    listAsRecords() {
      const names = new Set(this.#inside().map(uri => uri.slice(this.uri.length + 1).split('/')[0]));
      return [...names].map(name => {
        const uri = `${this.uri}/${name}`;
        return {uri, isDirectory: !files.has(uri)};
      });
    }
    delete() {
      this.#inside().forEach(uri => files.delete(uri));
    }
  }
  return {FileSystemFile, FileSystemDirectory};
}
