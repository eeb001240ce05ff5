/*
 * Checks against the document storage that a draft and its picture files stay in step. Each test
 * writes a draft, disturbs a later read or write by spying on the storage, and then looks at what
 * readDraft returns or which picture files are left. All use the draft "a", which is removed after
 * each test.
 */
import {documents} from '#/platform/storage/documents';
import type {PostBlock, PostDraft} from '#/types/selvar';
import {readDraft, removeDraftFiles, writeDraft} from './draftFiles';

jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));

const picture = (name: string): PostBlock => ({
  type: 'image',
  uid: name,
  value: `data:image/png;base64,${name}`,
});
const draftOf = (...blocks: PostBlock[]): PostDraft => ({id: 1, draft: true, date: 0, updatedAt: 0, blocks});
const text: PostBlock = {type: 'text', uid: 'text', value: 'Calm'};
/**
 * These records are shared by the tests, so a file name remembered for one may belong to a file
 * that is already deleted; writing must then store the picture again.
 */
const [one, two, three] = ['one', 'two', 'three'].map(picture);
/**
 * Has the uid of the first picture but an address as its value, so it needs no picture file.
 */
const sent: PostBlock = {...one, value: 'https://site/1'} as PostBlock;

// The spies go first, or the removal could run into one that still throws.
afterEach(async () => {
  jest.restoreAllMocks();
  await removeDraftFiles('a');
});

test('a picture is written once while its author writes on, also in the next run', async () => {
  // Earlier versions kept the pictures in the draft's file.
  await documents.write('selvar_drafts/a.json', JSON.stringify(draftOf(one, two)));
  await writeDraft('a', await readDraft('a'));
  const write = jest.spyOn(documents, 'write');
  const {blocks} = await readDraft('a');
  // The blocks are the very records that readDraft returned. Copies would not be found in the
  // WeakMap, and their pictures would be written again.
  await writeDraft('a', draftOf(text, ...blocks));
  expect(write.mock.calls.map(([path]) => path)).toEqual(['selvar_drafts/a.json']);
  expect(await readDraft('a')).toEqual(draftOf(text, one, two));
});

test('wherever the app ends while a draft is written, it has all its pictures, and keeps none for nothing', async () => {
  const [before, after] = [draftOf(one, two), draftOf(sent, text, three, two)];
  const steps = ['write', 'remove'] as const;
  const done = Object.fromEntries(steps.map(step => [step, documents[step]])) as Pick<
    typeof documents,
    'write' | 'remove'
  >;
  let end = 0;
  // Each round lets one more storage step through than the last, until a round finishes
  // undisturbed.
  for (let hasEnded = true; hasEnded; end++) {
    await writeDraft('a', before);
    let left = end;
    hasEnded = false;
    // Once the end has come, every further step fails as well, so the clean-up can't repair what
    // was left half done.
    const goOn = () => {
      hasEnded ||= left-- === 0;
      if (hasEnded) throw new Error('The app has ended');
    };
    jest.spyOn(documents, 'write').mockImplementation(async (path, data) => {
      goOn();
      await done.write(path, data);
    });
    jest.spyOn(documents, 'remove').mockImplementation(async path => {
      goOn();
      await done.remove(path);
    });
    await writeDraft('a', after).catch(() => {});
    jest.restoreAllMocks();
    expect([before, after]).toContainEqual(await readDraft('a'));
  }
  // There are three steps: writing picture three, writing the draft's file, removing picture one.
  // Rounds 0 to 2 break off, round 3 passes, and end is then 4.
  expect(end).toBeGreaterThan(3);
  await writeDraft('a', after);
  expect(await documents.list('selvar_draft_pictures/a')).toHaveLength(2);
});

test('a draft that is written while it is read comes with the pictures of one moment', async () => {
  await writeDraft('a', draftOf(one, two));
  const find = documents.find;
  // The draft changes just before its first picture is looked up. That file is gone by then, so
  // readDraft sees another text and starts again, now without the spy.
  jest.spyOn(documents, 'find').mockImplementationOnce(async path => {
    await writeDraft('a', draftOf(sent, two));
    return find(path);
  });
  expect(await readDraft('a')).toEqual(draftOf(sent, two));
});

test('a picture that can’t be read takes only itself, and is back when it can', async () => {
  await writeDraft('a', draftOf(text, one, two));
  const [{path}] = await documents.list('selvar_draft_pictures/a');
  const {find} = documents;
  const damaged = jest.spyOn(documents, 'find').mockImplementation(async asked => {
    if (asked === path) throw new Error('Failed to read a large value');
    return find(asked);
  });
  const {blocks} = await readDraft('a');
  damaged.mockRestore();
  expect(blocks).toEqual([text, {...one, value: null}, two]);
  // The block without its picture still has its file name in the WeakMap, so the new draft names
  // the file and the clean-up spares it.
  await writeDraft('a', draftOf(...blocks, three));
  expect(await readDraft('a')).toEqual(draftOf(text, one, two, three));
});

test('a draft that finds no room leaves none of its pictures behind', async () => {
  await writeDraft('a', draftOf(one));
  const {write} = documents;
  const full = jest.spyOn(documents, 'write').mockImplementation(async (path, data) => {
    if (path.endsWith('.json')) throw new Error('No space left');
    await write(path, data);
  });
  const {blocks} = await readDraft('a');
  const after = draftOf(...blocks, two);
  await expect(writeDraft('a', after)).rejects.toThrow('No space left');
  full.mockRestore();
  // The second picture had been written before the draft's file failed, and was removed because
  // the old file doesn't name it. The next try finds it missing and writes it again.
  expect(await documents.list('selvar_draft_pictures/a')).toHaveLength(1);
  await writeDraft('a', after);
  expect(await readDraft('a')).toEqual(draftOf(one, two));
});
