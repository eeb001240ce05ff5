/*
 * Takes a post through its life in the keeper: written, saved, scheduled, published, removed, and
 * sent later when there was no connection. Most tests change blocks through the keeper and then
 * compare two places, the draft's file on the device and the post on the sample server. withAuthor
 * empties both and goes online before each test, so a test may end offline. Closing the keeper is
 * part of what is tested, because it sends what is still unsent.
 */
import dayjs from 'dayjs';
import {selvarUserPosts} from '#/api/selvarPosts';
import {showMessage} from '#/platform/exchange/messages';
import {documents} from '#/platform/storage/documents';
import {store} from '#/store/store';
import type {OutgoingPost, OwnPost, PostBlock} from '#/types/selvar';
import {utils} from '#/utils';
import {setNextAnswer} from '../../../../server/routes/tests';
import {begin, files, onServer, withAuthor, write} from './forTests';
import {sendDrafts} from '../own/ownDrafts';
import {openPost} from './postKeeper';

jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));
jest.mock('#/platform/exchange/messages', () => ({showMessage: jest.fn()}));

const server = withAuthor();
const told = jest.mocked(showMessage);
beforeEach(() => told.mockClear());

test('a post without a word leaves nothing behind; with a title it has a draft here and on the server', async () => {
  await (await begin('')).close();
  expect([await files(), await onServer()]).toEqual([[], []]);
  const keeper = await begin('Calm');
  expect(await onServer()).toEqual([{title: 'Calm', preview: null, active: false}]);
  await write(keeper, 'preview', 'Why I sleep');
  // The title alone has made the draft on the server. The preview has so far reached only the
  // file, which is therefore marked unsent until the keeper closes.
  expect(await files()).toEqual([{title: 'Calm', unsent: true}]);
  await keeper.close();
  expect(await onServer()).toEqual([{title: 'Calm', preview: 'Why I sleep', active: false}]);
  expect(await files()).toEqual([{title: 'Calm', unsent: false}]);
});

test('whoever writes the title last is told that the draft is saved', async () => {
  const keeper = await begin('', 'Why I sleep');
  expect(told).not.toHaveBeenCalled();
  await write(keeper, 'title', 'Calm');
  expect(told).toHaveBeenCalledWith(
    expect.objectContaining({type: 'success', message: utils.translate('selvar.draftSaved')}),
  );
  await keeper.close();
  expect(told).toHaveBeenCalledTimes(1);
});

test('leaving takes the text of the block that is still open, once', async () => {
  const keeper = await begin('Calm', 'Short');
  const change = jest.fn(() => ({value: 'Longer'}));
  // The keeper gets a function, not a value, and calls it when it needs the text. A second call on
  // closing would fail the count below.
  keeper.typed(keeper.get().blocks[1].uid, change);
  await keeper.close();
  expect(change).toHaveBeenCalledTimes(1);
  expect(await onServer()).toEqual([{title: 'Calm', preview: 'Longer', active: false}]);
});

test('a cover can be deleted, and its post published at once', async () => {
  const keeper = await begin('Calm', 'Short');
  const cover: PostBlock = {type: 'image', uid: 'cover', value: 'data:image/png;base64,AAAA', cover: true};
  await keeper.change([...keeper.get().blocks, cover]);
  await keeper.save();
  // Nothing is saved between this and publishing, so publish itself has to tell the server that
  // the cover is gone.
  await keeper.change(keeper.get().blocks.filter(({type}) => type !== 'image'));
  expect(await keeper.publish(utils.currentSeconds())).toBe(true);
  const {data} = await selvarUserPosts({page: 1});
  expect(data).toMatchObject({posts: [{active: true, text: {image: null}}]});
  await keeper.close();
});

test('only what publishes or schedules a post says when it comes out', async () => {
  const keeper = await begin('Calm', 'Short');
  const tomorrow = utils.currentSeconds() + 86_400;
  await keeper.publish(tomorrow);
  await write(keeper, 'preview', 'Longer');
  await keeper.save();
  // Only requests that carry a text count here. The first comes from publish and has the date; the
  // later save leaves it out.
  const bodies = server.asked('/posts/').map(({body}) => (body ?? {}) as Partial<OutgoingPost>);
  expect(bodies.filter(({text}) => text).map(({date}) => date)).toEqual([tomorrow, undefined]);
  await keeper.close();
});

test('what is still being written when its editor closes is there when it opens again', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  // The real function is kept before the spy replaces it, or the slow version would call itself.
  const {write: writeFile} = documents;
  let letGo = () => {};
  const held = new Promise<void>(go => (letGo = go));
  const slow = jest.spyOn(documents, 'write').mockImplementation(async (path, data) => {
    await held;
    await writeFile(path, data);
  });
  store.dispatch({type: 'OFFLINE'});
  // Neither the change nor the closing is awaited, since both may wait for the held write, which
  // is let go only further down.
  void write(keeper, 'preview', 'Longer');
  const closed = keeper.close();
  // Gives the closing time to reach the held write before the post is opened again.
  await new Promise(done => setTimeout(done, 50));
  const again = openPost({uid: keeper.get().uid});
  letGo();
  // The file may not be written yet at this moment, so read has to wait for the first keeper's
  // write to find "Longer".
  await again.read();
  expect(again.get().blocks[1].value).toBe('Longer');
  slow.mockRestore();
  await closed;
  await again.close();
});

test('a post is published when title and preview are there, also one that the server has never seen', async () => {
  const keeper = await begin('Calm');
  expect(await keeper.publish(utils.currentSeconds())).toBe(false);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({type: 'warning'}));
  await write(keeper, 'preview', 'Short');
  expect(await keeper.publish(utils.currentSeconds())).toBe(true);
  expect(await onServer()).toEqual([{title: 'Calm', preview: 'Short', active: true}]);
  await keeper.close();
});

test('when publishing fails, the post is no published one, and says the time that the server has taken', async () => {
  const keeper = await begin('Calm', 'Short');
  const {date} = keeper.get();
  // Only the request to publish fails. The save before it gets through, so the new date holds
  // while the post stays inactive.
  setNextAnswer(server.served.world, {path: '/publish/', status: 500});
  expect(await keeper.publish(date + 900)).toBe(false);
  expect(keeper.get()).toMatchObject({active: false, date: date + 900});
  await keeper.close();
});

test('a scheduled post can be postponed, and published at once', async () => {
  const keeper = await begin('Calm', 'Short');
  const now = utils.currentSeconds();
  for (const time of [now + 86_400, now + 2 * 86_400, now]) {
    expect(await keeper.publish(time)).toBe(true);
    const {data} = await selvarUserPosts({page: 1});
    const [{active, date}] = (data as {posts: OwnPost[]}).posts;
    // The server's date is a string and is converted first, so that both sides are compared in
    // seconds.
    expect([active, utils.serverDateToTimestamp(date), keeper.get().date]).toEqual([true, time, time]);
  }
  await keeper.close();
});

test('of a post that is out, nobody reads half a sentence', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.publish(utils.currentSeconds());
  const {uid} = keeper.get().blocks[1];
  await keeper.collect(true);
  keeper.typed(uid, () => ({value: 'Half a sen'}));
  await keeper.save();
  // Saving has put the unfinished preview into the file alone; readers still get "Short" until the
  // keeper closes.
  expect((await onServer())[0].preview).toBe('Short');
  const {blocks} = await utils.getSetDraft({set: false, uid: keeper.get().uid!});
  expect(blocks[1].value).toBe('Half a sen');
  keeper.typed(uid, () => ({value: 'Half a sentence more'}));
  await keeper.close();
  expect((await onServer())[0].preview).toBe('Half a sentence more');
});

test('a scheduled post goes up while it is being written: what is there at its time comes out', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.publish(utils.currentSeconds() + 3600);
  await keeper.collect(true);
  keeper.typed(keeper.get().blocks[1].uid, () => ({value: 'Longer'}));
  await keeper.save();
  // Active is true for a scheduled post as well, but its time is an hour away, so the save may
  // send the text.
  expect(await onServer()).toEqual([{title: 'Calm', preview: 'Longer', active: true}]);
  await keeper.close();
});

test('a scheduled post keeps its time when the server writes it in another zone', async () => {
  const keeper = await begin('Calm', 'Short');
  const chosen = utils.currentSeconds() + 2.5 * 3600;
  await keeper.publish(chosen);
  const {data} = await selvarUserPosts({page: 1});
  const [post] = (data as {posts: OwnPost[]}).posts;
  // Three hours before the chosen time is half an hour ago. A keeper that took this date over
  // would turn a scheduled post into one that is already out.
  const elsewhere = {...post, date: dayjs.unix(chosen - 3 * 3600).format('DD.MM.YYYY HH:mm:ss')};
  setNextAnswer(server.served.world, {path: '/account/posts/', body: {posts: [elsewhere]}});
  await keeper.catchUp();
  expect(keeper.get().date).toBe(chosen);
  await keeper.close();
});

test('a draft that is deleted while the server makes it goes there, too', async () => {
  const keeper = openPost({});
  await keeper.read();
  // Not awaited, so that remove comes while the server is still making the draft.
  const written = write(keeper, 'title', 'Never mind');
  await keeper.remove();
  await written;
  await keeper.close();
  // Leaves time for requests that may go on after closing.
  await new Promise(done => setTimeout(done, 50));
  expect([await files(), await onServer()]).toEqual([[], []]);
});

test('a file that can not be read stays as it is', async () => {
  await documents.write('selvar_drafts/broken.json', '{"id":');
  const keeper = openPost({uid: 'broken'});
  await keeper.read();
  expect(keeper.get().blocks).toEqual([]);
  await keeper.change([{uid: 'x', type: 'title', value: 'Anew'}]);
  await keeper.close();
  // The broken file keeps its cut-off content, and the new title is stored in a file of its own.
  expect(await documents.read('selvar_drafts/broken.json')).toBe('{"id":');
  expect((await files()).map(({title}) => title)).toEqual(['Anew']);
});

test('drafts that were written without a connection are sent later, beside others of the same title', async () => {
  const review = await begin('Weekly review');
  await review.close();
  store.dispatch({type: 'OFFLINE'});
  const keeper = await begin('Weekly review', 'No net');
  await keeper.close();
  expect(await onServer()).toEqual([{title: 'Weekly review', preview: null, active: false}]);
  store.dispatch({type: 'ONLINE'});
  await sendDrafts();
  // Two posts of one title must stay two: the offline draft may not be taken for the one sent
  // before.
  expect(await onServer()).toHaveLength(2);
  expect(await onServer()).toContainEqual({title: 'Weekly review', preview: 'No net', active: false});
});
