/*
 * Drives the editor's post keeper through failed, held and lost server answers, early closing and
 * changes made elsewhere, then compares what the server and the device's files hold. A test
 * usually begins a post, sets up the disturbance before the step that meets it, and closes the
 * keeper to let pending work end. Disturbances are queued on one shared server object, so a held
 * answer has to be let go before the save that waits for it can be awaited. The short real waits
 * give background work time to reach a held call or to show a late effect.
 */
import {selvarPostAction, selvarUserPosts} from '#/api/selvarPosts';
import {showMessage} from '#/platform/exchange/messages';
import {documents} from '#/platform/storage/documents';
import {selvarUserPostsRequestAction} from '#/store/slices/selvar';
import type {OwnPost} from '#/types/selvar';
import {utils} from '#/utils';
import {serverDateToTimestamp} from '#/utils/posts/postModel';
import {endOf} from '#/workers/forTests';
import {begin, files, loseAnswers, onServer, withAuthor, write, writeElsewhere} from './forTests';
import {removeDraft, sendDrafts} from '../own/ownDrafts';
import {openPost} from './postKeeper';

jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));
jest.mock('#/platform/exchange/messages', () => ({showMessage: jest.fn()}));

const server = withAuthor();
const told = jest.mocked(showMessage);
// The messages are counted in a later test, so calls left over from earlier tests must not be in
// the mock.
beforeEach(() => told.mockClear());

const sync = () => endOf(selvarUserPostsRequestAction({page: 1}));

/** The answer to the next call with this path waits until the returned function lets it go. */
function hold(path: string) {
  // A promise runs its executor at once, so the real resolver has replaced this empty function
  // before it is returned.
  let letGo = () => {};
  server.served.next({path, held: new Promise<void>(go => (letGo = go))});
  return letGo;
}

test('an editor that opens while its draft is being sent stays the only one to write it', async () => {
  const first = await begin('Calm', 'Short');
  const letGo = hold('/posts/');
  const closed = first.close();
  // The first close is still waiting for the held answer here, so the closing and the opening
  // editor overlap on one uid.
  const again = openPost({uid: first.get().uid});
  await again.read();
  letGo();
  await closed;
  // Compares identity, not content: the end of the first close must not have made room for a
  // second keeper of the same draft.
  expect(openPost({uid: first.get().uid})).toBe(again);
  await again.close();
});

test('a post that is opened again while its draft is still being made stands there once', async () => {
  const first = openPost({});
  await first.read();
  // Queued before the first words are written, so that it is the making of the draft that fails.
  server.served.next({path: '/posts/', status: 500});
  // Not awaited, so that the close begins while the draft is still being made.
  void write(first, 'title', 'Calm');
  await first.close();
  const again = openPost({uid: first.get().uid});
  await again.read();
  await write(again, 'title', 'Calmer');
  await write(again, 'preview', 'Short');
  await again.close();
  // A second post made by a late retry would appear only after the close, so the count waits for
  // it.
  await new Promise(done => setTimeout(done, 50));
  expect(await onServer()).toEqual([{title: 'Calmer', preview: 'Short', active: false}]);
  expect(await files()).toHaveLength(1);
});

test('a scheduled post that is published early stands there once, though the answer was lost and it was corrected', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.publish(utils.currentSeconds() + 86_400);
  // The path needs the post's id, which is there because the scheduling above has been awaited.
  const restore = loseAnswers(`/posts/${keeper.get().id}/`);
  await keeper.publish(utils.currentSeconds());
  restore();
  await write(keeper, 'preview', 'Corrected');
  // The keeper never heard that the post is out already. Publishing again must land on the same
  // post, so one entry is expected below and not two.
  expect(await keeper.publish(utils.currentSeconds())).toBe(true);
  await keeper.close();
  expect(await onServer()).toEqual([{title: 'Calm', preview: 'Corrected', active: true}]);
});

test('a scheduled post whose early publishing never reached the server still waits', async () => {
  const keeper = await begin('Calm', 'Short');
  const tomorrow = utils.currentSeconds() + 86_400;
  await keeper.publish(tomorrow);
  await keeper.catchUp();
  // With false the request has no effect on the server either, unlike the lost answer in the test
  // above, so tomorrow's date must hold.
  const restore = loseAnswers(`/posts/${keeper.get().id}/`, false);
  await keeper.publish(utils.currentSeconds());
  restore();
  // Only now, with answers coming through again, can the keeper learn that the early date was not
  // taken.
  await keeper.catchUp();
  expect(keeper.get().date).toBe(tomorrow);
  await keeper.close();
});

test('an editor that closes while its post is being published leaves one published post, with the last words', async () => {
  const keeper = await begin('Calm', 'Short');
  const letGo = hold('/publish/');
  const published = keeper.publish(utils.currentSeconds());
  // Lets the publishing get as far as its held call, so that the next words come too late to be
  // part of it.
  await new Promise(done => setTimeout(done, 50));
  await write(keeper, 'preview', 'Longer');
  const closed = keeper.close();
  // Sends the drafts while publishing and closing are both pending: a further sender that must not
  // make a second post.
  await sendDrafts();
  letGo();
  expect(await published).toBe(true);
  await closed;
  expect(await onServer()).toEqual([{title: 'Calm', preview: 'Longer', active: true}]);
  expect(await utils.getSelvarLocalDrafts()).toMatchObject([{active: true, unsent: false}]);
});

test('saves do not pile up behind a server that hangs', async () => {
  const keeper = await begin('Calm');
  const letGo = hold('/account/posts/');
  const before = server.served.calls.length;
  const saves = [keeper.catchUp()];
  // The first save has to be hanging in its call before the others are asked for, or they could
  // simply join it.
  await new Promise(done => setTimeout(done, 50));
  for (let tries = 0; tries < 5; tries++) saves.push(keeper.catchUp());
  letGo();
  await Promise.all(saves);
  // Six saves were asked for. The one that hung makes one call, and the five that came meanwhile
  // share the other.
  expect(server.served.calls.length - before).toBe(2);
  await keeper.close();
});

test('whoever leaves while a save hangs loses no words', async () => {
  const keeper = await begin('Calm', 'Short');
  const letGo = hold('/account/posts/');
  // Awaiting this save would block the test for good, as its answer is let go only further down.
  void keeper.save();
  await new Promise(done => setTimeout(done, 50));
  const preview = keeper.get().blocks.find(({type}) => type === 'preview')!;
  keeper.typed(preview.uid, () => ({value: 'Short, and'}));
  void keeper.save();
  // What the post holds is on its way into the file.
  expect(keeper.get().blocks).toContainEqual(expect.objectContaining({value: 'Short, and'}));
  // Let go after the check, which proves that the words were kept without any help from the
  // server's answer.
  letGo();
  await keeper.close();
});

test('unsent words do not replace what another phone has published meanwhile', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  // The post is on the server by now. This failure hits the next change, so its words stay on the
  // device as unsent.
  server.served.next({path: '/posts/', status: 500});
  await keeper.change([...keeper.get().blocks, {uid: 'text', type: 'text', value: 'Half a sen'}]);
  await keeper.close();
  await writeElsewhere(keeper, {}, utils.currentSeconds());
  // The app first learns that the post was published elsewhere, and only then tries to send its
  // own words.
  await sync();
  await sendDrafts();
  const {data} = await selvarUserPosts({page: 1});
  // Without a comparer, sort compares the pairs as strings: "false,Half a sen" comes before
  // "true,", whatever order the server lists them in.
  const words = (data as {posts: OwnPost[]}).posts.map(({active, text}) => [active, text.blocks[0]?.value]);
  expect(words.sort()).toEqual([
    [false, 'Half a sen'],
    [true, undefined],
  ]);
  expect((await files()).length).toBe(2);
});

test('a draft whose making was not answered is made once', async () => {
  const keeper = openPost({});
  await keeper.read();
  const getWell = loseAnswers('/posts/');
  await write(keeper, 'title', 'From the tunnel');
  getWell();
  // The post is on the server, but its id never arrived. The sync gives the app the chance to
  // match the two before more is written.
  await sync();
  await write(keeper, 'preview', 'Out again');
  await keeper.close();
  await sync();
  expect(await onServer()).toEqual([{title: 'From the tunnel', preview: 'Out again', active: false}]);
  expect(await files()).toEqual([{title: 'From the tunnel', unsent: false}]);
});

test('a scheduled post comes out at its time, also when the answer was lost', async () => {
  const keeper = await begin('Tomorrow', 'Not before');
  const tomorrow = utils.currentSeconds() + 86400;
  const getWell = loseAnswers('/publish/');
  expect(await keeper.publish(tomorrow)).toBe(true);
  getWell();
  // A correction after the lost answer must change the words and leave the date alone, which the
  // last line checks.
  await write(keeper, 'preview', 'Not earlier');
  await keeper.close();
  const {data} = await selvarUserPosts({page: 1});
  expect(data).toMatchObject({posts: [{active: true, text: {announcement: 'Not earlier'}}]});
  expect(serverDateToTimestamp((data as {posts: OwnPost[]}).posts[0].date)).toBe(tomorrow);
});

test('a draft that another phone has deleted is made anew when its author writes on here', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  // Deletes the post behind the keeper's back: it still holds the id of a post that is gone.
  await selvarPostAction({post_id: keeper.get().id!, action: -1});
  await write(keeper, 'preview', 'Longer');
  expect(await keeper.publish(utils.currentSeconds())).toBe(true);
  await keeper.close();
  expect(await onServer()).toEqual([{title: 'Calm', preview: 'Longer', active: true}]);
});

test('what a guest writes belongs to the account that he signs in to', async () => {
  await server.signOut();
  const keeper = await begin('Before the sign-in', 'Still here');
  // A guest's draft stays on the device, so no call to make a post may have gone out.
  expect(server.asked('/posts/')).toEqual([]);
  await server.signIn(2);
  await keeper.close();
  expect(await onServer()).toEqual([{title: 'Before the sign-in', preview: 'Still here', active: false}]);
  await server.signOut();
  // The draft moved to the account at the sign-in. Nothing of it may be left for the next guest.
  expect(await files()).toEqual([]);
});

test('who writes without a pause loses no more than the last seconds', async () => {
  const keeper = await begin('Calm');
  // Started only after the post has been begun, which takes place in real time.
  jest.useFakeTimers();
  for (let second = 0; second < 20; second++) {
    keeper.typed(keeper.get().blocks[1].uid, () => ({value: `${second} seconds`}));
    jest.advanceTimersByTime(1000);
  }
  // The wait in the next line needs a real clock. With the fake one its timer would never fire.
  jest.useRealTimers();
  await new Promise(done => setTimeout(done, 20));
  const {blocks} = await utils.getSetDraft({set: false, uid: keeper.get().uid!});
  // The loop typed "0 seconds" to "19 seconds" without a rest. The file has the fifteenth entry,
  // so saving did not wait for a pause, and just the last five are missing.
  expect(blocks[1].value).toBe('14 seconds');
  await keeper.close();
});

test('an answer of the server closes no block that is open: its uid stays', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  const uids = keeper.get().blocks.map(({uid}) => uid);
  await sync();
  expect(keeper.get().blocks.map(({uid}) => uid)).toEqual(uids);
  await keeper.close();
});

test('the author hears of it when the device can not keep a draft', async () => {
  jest.spyOn(documents, 'write').mockRejectedValue(new Error('No space'));
  const keeper = await begin('Calm', 'Short');
  const failures = told.mock.calls.filter(([{type}]) => type === 'danger');
  // Title and preview are both written to a device that refuses, yet the author is told once and
  // not for every failed write.
  expect(failures).toHaveLength(1);
  // Writing has to work again before the close, which still has a draft to keep.
  jest.restoreAllMocks();
  await keeper.close();
});

// The last one: the server gives the ids of deleted posts again, and the app remembers them.
test('a draft that is deleted in its list while its last change is on its way does not come back', async () => {
  const keeper = await begin('Never mind', 'Short');
  const letGo = hold('/posts/');
  const closed = keeper.close();
  // The close must have reached its held call, so that the removal falls between the request and
  // its answer.
  await new Promise(done => setTimeout(done, 20));
  await removeDraft(keeper.get().uid!);
  letGo();
  await closed;
  // Gives the late answer time to bring the draft back, if it could, before both places are
  // checked.
  await new Promise(done => setTimeout(done, 50));
  expect([await files(), await onServer()]).toEqual([[], []]);
});
