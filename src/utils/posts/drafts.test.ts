/*
 * Runs the draft functions against the document storage and the real store: saving, listing,
 * deleting, claiming, and merging with posts from the server. Drafts and posts are matched by the
 * server's id, and the later change wins. Several tests start calls side by side or reload the
 * modules, to check that nothing is lost or doubled when work overlaps or the app starts anew.
 */
import {documents} from '#/platform/storage/documents';
import {selvarPostActionRequestAction} from '#/store/slices/selvar';
import {authSuccessAction} from '#/store/slices/user';
import {persistor, store} from '#/store/store';
import type {OwnPost, PostBlock, PostDraft} from '#/types/selvar';
import {claimDrafts, deleteDraft, getSelvarLocalDrafts, getSetDraft, massCacheServerDrafts} from './drafts';
import {serverDateToTimestamp} from './postModel';

jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));

const serverDate = '02.01.2024 12:00:00';
/**
 * Dates are compared in whole seconds, so one more or one less than this is just after or just
 * before the server's change.
 */
const seconds = serverDateToTimestamp(serverDate);

const draft = (title: string | null, more: Partial<PostDraft> = {}): PostDraft => ({
  id: null,
  draft: true,
  date: 0,
  updatedAt: seconds,
  blocks: [{type: 'title', uid: '1', value: title}],
  ...more,
});
const post = (id: number, title: string, more: Partial<OwnPost> = {}): OwnPost => ({
  id,
  text: {title, announcement: null, image: null, hashtags: null, blocks: []},
  date: serverDate,
  updatedAt: serverDate,
  draft: true,
  active: false,
  spam: false,
  price: null,
  ...more,
});
const titles = async () => (await getSelvarLocalDrafts()).map(({title}) => title);

// The file of notes stays, which does no harm: a note counts only while a listed file has the same
// name, size and time.
beforeEach(() => documents.remove('selvar_drafts'));

test('a new draft gets a name of its own, an old one keeps its name', async () => {
  const uid = await getSetDraft({set: true, data: draft('One')});
  expect(await getSetDraft({set: true, uid, data: draft('Two')})).toBe(uid);
  expect(await getSetDraft({set: false, uid})).toEqual(draft('Two'));
  expect(await getSetDraft({set: true, data: draft('Other')})).not.toBe(uid);
  await expect(getSetDraft({set: false, uid: 'unknown'})).rejects.toThrow();
});

test('the list names drafts by their title, the last changed first, without damaged files', async () => {
  expect(await getSelvarLocalDrafts()).toEqual([]);
  await getSetDraft({set: true, uid: 'old', data: draft('Old', {id: 42, active: true, updatedAt: 10})});
  await getSetDraft({set: true, uid: 'new', data: draft(null, {updatedAt: 20})});
  await documents.write('selvar_drafts/damaged.json', '{"id":');
  // This is valid JSON but no draft, so it has to be left out like the file that breaks off.
  await documents.write('selvar_drafts/empty.json', 'null');
  const flags = {spam: false, draft: true, active: false, isDue: false};
  expect(await getSelvarLocalDrafts()).toEqual([
    {...flags, id: 'new', serverId: null, title: 'No title', updatedAt: 20},
    {...flags, id: 'old', serverId: 42, title: 'Old', updatedAt: 10, active: true},
  ]);
});

// Each row gives the changes to the local draft, those to the server's post, and the title that
// must remain. An empty date counts as 0, which is older than any draft here.
test.each([
  ['an older draft is replaced', {updatedAt: seconds - 1}, {}, 'Server'],
  ['one of the same second too', {}, {}, 'Server'],
  ['a newer draft stays', {updatedAt: seconds + 1}, {}, 'Local'],
  ['without a date of the server the draft stays', {}, {updatedAt: ''}, 'Local'],
  ['a post without its text replaces nothing', {}, {text: undefined}, 'Local'],
])('%s', async (_, local, server, title) => {
  await getSetDraft({set: true, uid: 'mine', data: draft('Local', {id: 7, ...local})});
  await massCacheServerDrafts([post(7, 'Server', server)]);
  expect(await getSelvarLocalDrafts()).toMatchObject([{id: 'mine', serverId: 7, title}]);
});

test('a post that no draft belongs to becomes a draft, once', async () => {
  await getSetDraft({set: true, data: draft('Never sent')});
  await massCacheServerDrafts([post(8, 'From the server')]);
  // The second time, post 8 finds the draft made of it by its id. The draft that was never sent
  // has no id and matches no post.
  await massCacheServerDrafts([post(8, 'From the server')]);
  expect((await titles()).sort()).toEqual(['From the server', 'Never sent']);
});

test('an answer that holds nothing makes no draft, and a file without blocks breaks no list', async () => {
  await documents.write('selvar_drafts/bare.json', '{"id": 5, "blocks": null}');
  // Neither answer has a text, so the one title left is that of the bare file.
  await massCacheServerDrafts([{}, {id: 6, text: null}] as unknown as OwnPost[]);
  expect(await titles()).toEqual(['No title']);
});

test('the next user does not get the posts that the last one was still being sent', async () => {
  store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'}));
  const synced = massCacheServerDrafts([post(8, 'By Ada')]);
  // The user changes while the first synchronisation is still under way; its posts must not end up
  // among the drafts of the second user.
  store.dispatch(authSuccessAction({id: 2, nickname: 'Boris'}));
  await synced;
  expect(await titles()).toEqual([]);
  // The store is shared, so the user is signed out again for the tests that follow.
  store.dispatch(authSuccessAction({}));
});

test("a guest's draft gets its owner only when the device has kept who that is", async () => {
  await getSetDraft({set: true, uid: 'a', data: draft('By a guest')});
  const owners: unknown[] = [];
  // Notes the draft's owner at the moment it is called: first when the store is flushed, then
  // after claiming. An owner already present in the first note would mean that the draft was
  // written too early.
  const note = async () => void owners.push((await getSetDraft({set: false, uid: 'a'})).owner);
  const flush = jest.spyOn(persistor, 'flush').mockImplementation(note);
  store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'}));
  await claimDrafts();
  await note();
  expect(owners).toEqual([undefined, 1]);
  flush.mockRestore();
  store.dispatch(authSuccessAction({}));
});

test('two synchronisations at once leave one draft of each post', async () => {
  // Post 8 is also doubled within the list, so six posts arrive in all and two drafts may remain.
  const posts = [post(8, 'One'), post(9, 'Two'), post(8, 'One')];
  await Promise.all([massCacheServerDrafts(posts), massCacheServerDrafts(posts)]);
  expect((await titles()).sort()).toEqual(['One', 'Two']);
});

test('what the author does while drafts are being updated is not undone', async () => {
  await getSetDraft({set: true, uid: 'a', data: draft('A', {id: 1, updatedAt: 1})});
  await getSetDraft({set: true, uid: 'b', data: draft('B', {id: 2, updatedAt: 1})});
  await getSetDraft({set: true, uid: 'c', data: draft('Not sent yet')});
  // By their dates, the posts would replace drafts a and b. Meanwhile a gets a newer text, b is
  // deleted, and c gets the id of post 3, which must not become a second draft.
  const posts = [post(1, 'Old A'), post(2, 'Old B'), post(3, 'Just sent')];
  await Promise.all([
    massCacheServerDrafts(posts),
    getSetDraft({set: true, uid: 'a', data: draft('New A', {id: 1, updatedAt: seconds + 5})}),
    deleteDraft('b'),
    getSetDraft({set: true, uid: 'c', data: draft('Sent', {id: 3, updatedAt: seconds + 5})}),
  ]);
  // A later synchronisation still brings post 2, and the deleted draft must not return with it.
  await massCacheServerDrafts(posts);
  expect((await titles()).sort()).toEqual(['New A', 'Sent']);
});

test('deleting a draft also deletes its post on the server, if there is one', async () => {
  const dispatch = jest.spyOn(store, 'dispatch');
  await getSetDraft({set: true, uid: 'sent', data: draft('Sent', {id: 42})});
  await getSetDraft({set: true, uid: 'local', data: draft('Local')});
  await deleteDraft('sent');
  await deleteDraft('local');
  // The spy lets actions through and records them all, so this also shows that saving, and
  // deleting a draft without a server id, dispatch nothing.
  expect(dispatch.mock.calls).toEqual([
    [
      selvarPostActionRequestAction({
        post_id: 42,
        action: -1,
        // He must hear of it when the post is still there.
        isAwaited: true,
        callback: expect.any(Function),
      }),
    ],
  ]);
  expect(await titles()).toEqual([]);
  await expect(deleteDraft('sent')).rejects.toThrow();
});

test('a new run reads only the drafts that have changed since they were noted', async () => {
  const now = Date.now();
  // Files changed in the second of the listing are not noted, so the drafts are written as if a
  // minute earlier.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now - 60_000);
  await getSetDraft({set: true, uid: 'a', data: draft('A', {updatedAt: 2})});
  await getSetDraft({set: true, uid: 'b', data: draft('B', {updatedAt: 1})});
  clock.mockReturnValue(now);
  await getSelvarLocalDrafts();
  await documents.write('selvar_drafts/b.json', JSON.stringify(draft('Changed', {updatedAt: 1})));

  const read = jest.spyOn(documents, 'read');
  const titlesOfNewRun = async () => {
    let found: string[] = [];
    // Fresh modules have forgotten what the last run held in memory. The storage is handed to them
    // as it is, so files and spy carry over.
    await jest.isolateModulesAsync(async () => {
      jest.doMock('#/platform/storage/documents', () => ({documents}));
      const drafts = jest.requireActual<typeof import('./drafts')>('./drafts');
      found = (await drafts.getSelvarLocalDrafts()).map(({title}) => title);
    });
    return found;
  };
  expect(await titlesOfNewRun()).toEqual(['A', 'Changed']);
  expect(read.mock.calls.flat()).not.toContain('selvar_drafts/a.json');
  // Notes that can't be parsed count as none, and the list is made from the drafts again.
  await documents.write('selvar_draft_notes.json', '[{"file":');
  expect(await titlesOfNewRun()).toEqual(['A', 'Changed']);
  clock.mockRestore();
  read.mockRestore();
});

test('whoever leaves while his drafts are read for the first time does not begin anew', async () => {
  const uids = Array.from({length: 25}, (_, at) => `d${at}`);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 60_000);
  for (const uid of uids) await documents.write(`selvar_drafts/${uid}.json`, JSON.stringify(draft(uid)));
  clock.mockRestore();

  const {read} = documents;
  const readers = jest.spyOn(documents, 'read');
  const drafts = () => readers.mock.calls.flat().filter(path => path.startsWith('selvar_drafts/'));
  const openApp = () =>
    jest.isolateModulesAsync(async () => {
      jest.doMock('#/platform/storage/documents', () => ({documents}));
      const {getSelvarLocalDrafts: list} = jest.requireActual<typeof import('./drafts')>('./drafts');
      // The list never settles while reads hang, so the race ends this run after half a second.
      await Promise.race([list(), new Promise(left => setTimeout(left, 500))]);
    });
  // The current call is already counted, so 22 drafts are read and all further reads hang.
  readers.mockImplementation(path => (drafts().length > 22 ? new Promise(() => {}) : read(path)));
  await openApp();
  readers.mockClear().mockImplementation(read);
  await openApp();
  // Of the 25 drafts, 20 were noted before the first run ended. The two read after that are read
  // again, together with the three that hung.
  expect(drafts()).toHaveLength(5);
  readers.mockRestore();
});

// The quote has an author but no words, so it isn't sent and the server's copy lacks it. Both have
// the same date, by which the server's copy wins, yet the quote must survive with its uid.
test('what the server never gets of a quote stays when its post comes back', async () => {
  const blocks: PostBlock[] = [
    {type: 'title', uid: '1', value: 'Calm'},
    {type: 'quote', uid: '2', value: {quote: '', author: 'Ann'}},
  ];
  await getSetDraft({set: true, uid: 'a', data: {...draft(null, {id: 8, unsent: false}), blocks}});
  await massCacheServerDrafts([post(8, 'Calm')]);
  expect((await getSetDraft({set: false, uid: 'a'})).blocks).toContainEqual(blocks[1]);
});

test('a post that has not changed on the server is not written anew', async () => {
  await massCacheServerDrafts([post(8, 'One'), post(9, 'Two')]);
  const write = jest.spyOn(documents, 'write');
  await massCacheServerDrafts([post(8, 'One'), post(9, 'Changed')]);
  // The file of notes may be written as well, so only the drafts' own files are counted: post 9
  // has changed, post 8 has not.
  const drafts = write.mock.calls.filter(([path]) => path.startsWith('selvar_drafts/'));
  expect(drafts).toHaveLength(1);
  expect((await titles()).sort()).toEqual(['Changed', 'One']);
  write.mockRestore();
});
