import {documents, type FileEntry} from '#/platform/storage/documents';
import {readJson} from '../files/fileCache';

// Pictures make drafts heavy, and lists need only a few words of each. These are noted in one small file, which is made
// anew from the drafts whenever it is missing. Notes of another shape need another name.
const NOTES = 'selvar_draft_notes.json';

/** A note holds as long as the file is the one that it was taken from. */
type Note<Entry> = {file: string; entry: Entry};
const markOf = ({name, size, modifiedAt}: FileEntry) => `${name} ${size} ${modifiedAt}`;

/** What was noted of these files, as far as they haven't changed since. */
export async function readNotes<Entry>(files: FileEntry[]) {
  const notes = await readJson<Note<Entry>[]>(NOTES).catch(() => []);
  const marks = new Set(files.map(markOf));
  return notes.filter(({file}) => marks.has(file)).map(({entry}) => entry);
}

let written = '';

/** Notes what is known of the files, which were listed at `listedAt`, in unix seconds. */
export async function writeNotes<Entry>(
  files: FileEntry[],
  listedAt: number,
  entryOf: (file: FileEntry) => Entry | undefined,
) {
  const notes = files.flatMap((file): Note<Entry>[] => {
    const entry = entryOf(file);
    // A file of this second may still change and look the same.
    return entry && file.modifiedAt < listedAt ? [{file: markOf(file), entry}] : [];
  });
  const text = JSON.stringify(notes);
  if (text === written) return;
  written = text;
  await documents.write(NOTES, text).catch(() => {});
}
