/*
 * Tests the phone's document store against a mock of expo-file-system that works on a real
 * temporary folder. The mock sends each change on disk through one counter, so a test can stop the
 * app after any number of changes, and a second switch plays a full device. The tests share that
 * folder and keep apart by using different names in it. Both switches must be set back before the
 * next check, or the mock would go on failing.
 */
import * as fs from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {documents} from './documents';

// The phone's file system, played on a folder of this machine. Like the real one, a move deletes its target before it
// looks at its source. `dieAfter` ends the app in the middle of an operation.
const mockRoot = fs.mkdtempSync(join(tmpdir(), 'documents-'));
let mockStepsLeft = Infinity;
const dieAfter = (steps: number) => {
  mockStepsLeft = steps;
};
let mockIsFull = false;

// Jest lifts this call above the imports, so the factory may only use outer variables whose names
// begin with "mock", and fetches the node modules itself.
jest.mock('expo-file-system', () => {
  const {existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync} =
    jest.requireActual<typeof fs>('node:fs');
  const path = jest.requireActual<typeof import('node:path')>('node:path');
  const step = (change: () => void) => {
    // Once the count is used up it stays below one, so later changes fail too. The clean-up after
    // a failed write therefore can't run either, just as in an app that is gone.
    if (mockStepsLeft-- <= 0) throw new Error('The app has died.');
    change();
  };

  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = path.join(...parts.map(part => (typeof part === 'string' ? part : part.uri)));
    }
    get name() {
      return path.basename(this.uri);
    }
    delete() {
      step(() => rmSync(this.uri, {recursive: true}));
    }
  }
  class File extends Entry {
    get exists() {
      return existsSync(this.uri) && statSync(this.uri).isFile();
    }
    get size() {
      return statSync(this.uri).size;
    }
    get modificationTime() {
      return statSync(this.uri).mtimeMs;
    }
    create() {
      step(() => mkdirSync(path.dirname(this.uri), {recursive: true}));
      step(() => writeFileSync(this.uri, ''));
    }
    write(text: string, {append = false} = {}) {
      // Two halves, so that a crash can fall between them and leave a torn text.
      step(() => writeFileSync(this.uri, text.slice(0, text.length / 2), {flag: append ? 'a' : 'w'}));
      // The first half is on disk by now, which is what the store has to clear away.
      if (mockIsFull) throw new Error('No space left');
      step(() => writeFileSync(this.uri, text.slice(text.length / 2), {flag: 'a'}));
    }
    textSync() {
      return readFileSync(this.uri, 'utf8');
    }
    moveSync(target: File) {
      step(() => rmSync(target.uri, {force: true}));
      step(() => renameSync(this.uri, target.uri));
    }
  }
  class Directory extends Entry {
    get exists() {
      return existsSync(this.uri) && statSync(this.uri).isDirectory();
    }
    list() {
      return readdirSync(this.uri, {withFileTypes: true}).map(entry =>
        entry.isDirectory() ? new Directory(this, entry.name) : new File(this, entry.name),
      );
    }
  }
  return {
    File,
    Directory,
    Paths: {
      // A getter, because the factory runs while the imports load, before mockRoot has its value.
      get document() {
        return new Directory(mockRoot);
      },
    },
  };
});

afterAll(() => fs.rmSync(mockRoot, {recursive: true}));

test('a crash at any moment of a write leaves the old text or the new one', async () => {
  const seen = new Set<string>();
  let isDone = false;
  // A write takes eight changes: two to create the part, two to fill it, two for each move. Rounds
  // 0 to 7 die on the way and round 8 gets through, which ends the loop.
  for (let steps = 0; !isDone; steps++) {
    dieAfter(Infinity);
    await documents.write('drafts/1.json', 'the old text');
    dieAfter(steps);
    isDone = await documents.write('drafts/1.json', 'the new text').then(
      () => true,
      () => false,
    );
    dieAfter(Infinity);
    // Both texts have 12 bytes, so the entry must look the same whichever survived. Leftovers must
    // not show as files of their own.
    expect((await documents.list('drafts')).map(({name, size}) => [name, size])).toEqual([['1.json', 12]]);
    seen.add(await documents.read('drafts/1.json'));
  }
  // A set keeps the order of arrival: the old text up to round 5, the new one once the ".new" is
  // complete, from round 6 on.
  expect([...seen]).toEqual(['the old text', 'the new text']);
});

test('what does not fit on a full device takes no room there', async () => {
  mockIsFull = true;
  await expect(documents.write('pictures/1', 'a large picture')).rejects.toThrow('No space left');
  mockIsFull = false;
  expect(fs.readdirSync(join(mockRoot, 'pictures'))).toEqual([]);
});

test('reads, writes and lists that overlap disturb nothing', async () => {
  const texts = Array.from({length: 20}, (_, index) => `text ${index}`);
  await documents.write('shared/1.json', 'text');
  const read = await Promise.all(
    texts.flatMap(text => [
      documents.write('shared/1.json', text),
      documents.read('shared/1.json'),
      documents.list('shared'),
    ]),
  );
  // An empty text would mean that a read got in between the creation of a file and its filling.
  expect(read).not.toContain('');
  expect(await documents.read('shared/1.json')).toBe('text 19');
});

test('a folder lists its own files and goes with all in it', async () => {
  await documents.append('logs/today.txt', 'ü');
  await documents.append('logs/today.txt', '!');
  await documents.write('logs/old/1.txt', 'old');
  const [entry, ...others] = await documents.list('logs');
  expect(others).toEqual([]);
  // Size counts bytes, not characters: "ü" takes 2 and "!" 1.
  expect(entry).toMatchObject({name: 'today.txt', path: 'logs/today.txt', size: 3});
  expect(Math.abs(entry.modifiedAt - Date.now() / 1000)).toBeLessThan(5);

  await documents.remove('logs');
  // The second call finds nothing and must still succeed.
  await documents.remove('logs');
  expect(await documents.exists('logs/old/1.txt')).toBe(false);
  expect(await documents.list('logs')).toEqual([]);
  await expect(documents.read('logs/today.txt')).rejects.toThrow();
});

test.each(['../secret', 'news/../../secret', 'news/.', '', '/', 'a\\b'])(
  'the path %j is refused',
  async path => {
    await expect(documents.write(path, '')).rejects.toThrow('No path inside');
  },
);
