/*
 * Lets two devices write the same post: a keeper plays this one, writeElsewhere the other, and the
 * server can be handed prepared answers for chosen paths. A test usually begins a post, changes it
 * on both sides, then saves, closes, catches up or publishes, which is when the two versions meet.
 * The outcome is read in three places: the posts on the server, the draft files kept here and the
 * warnings shown to the author. Texts changed on one side are joined, and clashing ones end as two
 * posts.
 */
import {selvarUserPosts} from '#/api/selvarPosts';
import {showMessage} from '#/platform/exchange/messages';
import {selvarUserPostsRequestAction} from '#/store/slices/selvar';
import type {OwnPost, PostBlock} from '#/types/selvar';
import {utils} from '#/utils';
import {serverDateToTimestamp} from '#/utils/posts/postModel';
import {endOf} from '#/workers/forTests';
import {sendDrafts} from '../own/ownDrafts';
import {begin, files, loseAnswers, onServer, withAuthor, write, writeElsewhere} from './forTests';
import {openPost, type PostKeeper} from './postKeeper';

// Gives a fresh id at each call, so that drafts made within one test can't fall together under one
// uid.
jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));
jest.mock('#/platform/exchange/messages', () => ({showMessage: jest.fn()}));

const server = withAuthor();
const told = jest.mocked(showMessage);
// The mock is shared by the whole file. Without this, a warning from an earlier test would satisfy
// a later toHaveBeenCalledWith, or break a not.toHaveBeenCalledWith.
beforeEach(() => told.mockClear());

/**
 * Takes the way through the store instead of a keeper, so a stored draft can learn what the server
 * holds while no editor is open.
 */
const sync = () => endOf(selvarUserPostsRequestAction({page: 1}));
const text = (value: string) => ({type: 'text', value}) as const;
/**
 * Hands over the whole list, because change replaces the blocks instead of adding to them. The uid
 * is chosen by the test, which can look for that block later.
 */
const add = (keeper: PostKeeper, uid: string, value: string) =>
  keeper.change([...keeper.get().blocks, {uid, ...text(value)}]);
/**
 * Leaves out uid and type. A keeper's blocks begin with title and preview, while text.blocks on
 * the server holds the body alone: the same post reads ['Calm', 'Short', 'One'] here and ['One']
 * there.
 */
const bodyOf = (blocks: Pick<PostBlock, 'value'>[]) => blocks.map(({value}) => value);
const postsOnServer = async () => {
  const {data} = await selvarUserPosts({page: 1});
  return (data as {posts: OwnPost[]}).posts;
};
/**
 * Sorted, so that a test doesn't depend on the order in which the server lists posts.
 */
const bodiesOnServer = async () => (await postsOnServer()).map(post => bodyOf(post.text.blocks)).sort();

// Both sides started from ['One']. Here that block became 'One more', elsewhere it got neighbours,
// so the two changes don't touch each other and the second save can send both.
test('a word that is changed here leaves the chapters that were written elsewhere', async () => {
  const keeper = await begin('Calm', 'Short');
  await add(keeper, 'first', 'One');
  await keeper.save();
  await writeElsewhere(keeper, {blocks: [text('Before'), text('One'), text('After')]});
  await write(keeper, 'text', 'One more');
  await keeper.save();
  expect(await bodiesOnServer()).toEqual([['Before', 'One more', 'After']]);
  // The open block stays open: it is known by what it says.
  expect(keeper.get().blocks[3]).toMatchObject({uid: 'first', value: 'One more'});
  // The join succeeded, so there is nothing the author must be told.
  expect(told).not.toHaveBeenCalledWith(expect.objectContaining({type: 'warning'}));
  await keeper.close();
});

// Covers two ways in: catchUp while the editor is open, then the list request after it was closed,
// which has to update the stored draft.
test('what was written elsewhere shows when the author is back, also in a draft that has only got its title here', async () => {
  const keeper = await begin('Calm');
  await writeElsewhere(keeper, {announcement: 'Short', blocks: [text('One')]});
  await keeper.catchUp();
  expect(bodyOf(keeper.get().blocks)).toEqual(['Calm', 'Short', 'One']);
  await keeper.close();
  await writeElsewhere(keeper, {blocks: [text('One'), text('Two')]});
  await sync();
  // With set: false the stored draft is read, not written. The closed keeper still knows its uid.
  const {blocks} = await utils.getSetDraft({set: false, uid: keeper.get().uid!});
  expect(bodyOf(blocks)).toEqual(['Calm', 'Short', 'One', 'Two']);
});

// Both sides replace the same 'One', which can't be joined. In the first case the open editor
// finds out, in the second the clash is left to the list request and sendDrafts.
test.each([
  ['in an open editor', true],
  ['while no editor has it', false],
])('a text that both have changed becomes a draft of its own, %s', async (_, isOpen) => {
  const keeper = await begin('Calm', 'Short');
  await add(keeper, 'first', 'One');
  await keeper.save();
  await writeElsewhere(keeper, {blocks: [text('Theirs')]});
  // This refusal keeps the closing editor from settling the clash with the server, so that 'Mine'
  // waits in its file.
  if (!isOpen) server.served.next({path: '/posts/', status: 500});
  await write(keeper, 'text', 'Mine');
  await keeper.close();
  if (!isOpen) await sync();
  await sendDrafts();
  // Neither text wins: 'One' is gone, and both of its successors have a post and a file.
  expect(await bodiesOnServer()).toEqual([['Mine'], ['Theirs']]);
  expect(await files()).toHaveLength(2);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({type: 'warning'}));
});

test('the server copy is found on whichever page it stands', async () => {
  const keeper = await begin('Calm');
  const [post] = await postsOnServer();
  // Page 1 has a foreign post and says that there are more, so the search must go on. The title
  // 'Found' exists in the prepared page 2 alone, which proves that the copy was taken from there.
  server.served.next({path: '?page=1', body: {posts: [{id: 1}], more: true}});
  server.served.next({path: '?page=2', body: {posts: [{...post, text: {...post.text, title: 'Found'}}]}});
  await keeper.catchUp();
  expect(keeper.get().blocks[0].value).toBe('Found');
  await keeper.close();
});

// A failed request and an answer without a list of posts must count the same: what the server
// holds is unknown, and sending could overwrite words from elsewhere.
test.each([
  ['without an answer to what the server holds', {status: 500}],
  ['after one that makes no sense', {body: {}}],
])('%s, nothing is sent', async (_, answer) => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  await write(keeper, 'preview', 'Longer');
  // The prepared answer serves one request. The save therefore leaves 'Short' on the server, and
  // close, which gets a real answer, sends 'Longer'.
  server.served.next({path: '/account/posts/', ...answer});
  await keeper.save();
  expect((await onServer())[0].preview).toBe('Short');
  await keeper.close();
  expect((await onServer())[0].preview).toBe('Longer');
});

test('a title that grows while its draft can not be made stays one post', async () => {
  const keeper = openPost({});
  await keeper.read();
  // The first attempt to make the draft fails while the title is still being typed. The later
  // titles must go on with the same draft, or 'Weekly' and 'Weekly review' would be left behind as
  // posts.
  server.served.next({path: '/posts/', status: 500});
  await write(keeper, 'title', 'Weekly');
  await write(keeper, 'title', 'Weekly review');
  await write(keeper, 'title', 'Weekly review, May');
  await write(keeper, 'preview', 'Short');
  await keeper.close();
  expect(await onServer()).toEqual([{title: 'Weekly review, May', preview: 'Short', active: false}]);
  expect(await files()).toHaveLength(1);
});

test('a post of many is read where it last stood, and found when it moves to the front meanwhile', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  const [post] = await postsOnServer();
  const page = (at: number, posts: object[], more: boolean) =>
    server.served.next({path: `/account/posts/?page=${at}`, body: {posts, more}});
  // Gives the page numbers in the order of the requests: '/account/posts/?page=3' becomes '3'.
  const asked = () => server.asked('/account/posts/').map(({url}) => url.split('=')[1]);
  page(1, [{id: 1}], true);
  page(2, [{id: 2}], true);
  page(3, [post], false);
  // Forgets the requests made by begin and save, so that asked() counts from here.
  server.served.calls.length = 0;
  await keeper.catchUp();
  page(3, [post], false);
  await keeper.catchUp();
  // The first catchUp walks through 1, 2 and 3. The second starts at 3, where the post was found,
  // and needs one request.
  expect(asked()).toEqual(['1', '2', '3', '3']);
  // The other device saves it while the pages are read.
  await writeElsewhere(keeper, {blocks: [text('Theirs')]});
  // None of these three pages has the post, as happens when it moves to the front between two
  // requests. It must not be taken for deleted: a single post with 'Theirs' has to remain, without
  // a second one made from here.
  page(3, [{id: 3}], false);
  page(1, [{id: 1}], true);
  page(2, [{id: 2}], false);
  await write(keeper, 'preview', 'Longer');
  await keeper.close();
  expect(await bodiesOnServer()).toEqual([['Theirs']]);
});

test('what was written elsewhere is joined, and the publication goes on', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  await writeElsewhere(keeper, {blocks: [text('Theirs')]});
  await add(keeper, 'first', 'Mine');
  // True means that the post went out. Its body was empty at the last save and each side added a
  // block, so both can stay.
  expect(await keeper.publish(utils.currentSeconds())).toBe(true);
  const [{active, text: out}] = await postsOnServer();
  // The order of the joined blocks is left open, hence the sort.
  expect([active, bodyOf(out.blocks).sort()]).toEqual([true, ['Mine', 'Theirs']]);
  await keeper.close();
});

test('what can not be joined is not published, and its author hears why', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  await writeElsewhere(keeper, {announcement: 'Theirs'});
  // The preview was changed on both sides, so there is no joined version that could go public
  // without dropping someone's words.
  await write(keeper, 'preview', 'Mine');
  expect(await keeper.publish(utils.currentSeconds())).toBe(false);
  expect((await onServer()).map(({active}) => active)).toEqual([false]);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({type: 'warning'}));
  await keeper.close();
});

test('a post that was scheduled elsewhere comes out at its time, with the words from here', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  const tomorrow = utils.currentSeconds() + 86_400;
  // The third argument is the time of publication, here one day of 86,400 seconds ahead. This
  // keeper still takes the post for a draft, and sending its preview must not undo the schedule.
  await writeElsewhere(keeper, {}, tomorrow);
  await write(keeper, 'preview', 'Longer');
  await keeper.close();
  const [{date, active, text: sent}] = await postsOnServer();
  expect([serverDateToTimestamp(date), active, sent.announcement]).toEqual([tomorrow, true, 'Longer']);
});

test('what is written after a publication whose answer was lost does not go public', async () => {
  const keeper = await begin('Calm', 'Short');
  const getWell = loseAnswers('/publish/');
  await keeper.save();
  // The first look at the server's posts goes through and the second fails. After the lost answer
  // the keeper thus can't find out whether the post is public, and publish returns false although
  // the server did publish.
  server.served.next({path: '/account/posts/'});
  server.served.next({path: '/account/posts/', status: 500});
  expect(await keeper.publish(utils.currentSeconds())).toBe(false);
  getWell();
  // Unfinished words, typed while the state of the post is in doubt. They must end in a new draft,
  // since readers already see the post.
  await add(keeper, 'first', 'Half a sen');
  await keeper.close();
  const posts = (await postsOnServer()).map(post => [post.active, bodyOf(post.text.blocks)]);
  // The default sort compares the pairs as strings, so 'false,Half a sen' comes before 'true,'.
  expect(posts.sort()).toEqual([
    [false, ['Half a sen']],
    [true, []],
  ]);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({type: 'warning'}));
});

test('a post whose publication was not answered comes out at the time that was chosen last', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.save();
  const getWell = loseAnswers('/publish/');
  server.served.next({path: '/account/posts/'});
  server.served.next({path: '/account/posts/', status: 500});
  const now = utils.currentSeconds();
  // The server may already have this first time, one hour ahead. The second call has to replace it
  // instead of taking the post as done.
  expect(await keeper.publish(now + 3600)).toBe(false);
  getWell();
  const tomorrow = now + 86_400;
  expect(await keeper.publish(tomorrow)).toBe(true);
  expect(serverDateToTimestamp((await postsOnServer())[0].date)).toBe(tomorrow);
  expect(keeper.get().active).toBe(true);
  await keeper.close();
});

describe('a published post', () => {
  // Publishes with a time in the past, so that the post is already age seconds old when the test
  // begins.
  const published = async (age: number) => {
    const keeper = await begin('Calm', 'Short');
    await keeper.publish(utils.currentSeconds() - age);
    return keeper;
  };

  test('shows what readers see when a correction has come too late, which is a draft of its own', async () => {
    const keeper = await published(3000);
    // Typed text is merely noted, and close takes it over. The clock can therefore move between
    // the typing and the sending.
    keeper.typed(keeper.get().blocks[1].uid, () => ({value: 'Too late'}));
    // Adds 1,000 seconds to the 3,000 since publication: at closing the post is 4,000 seconds old,
    // too old to be corrected.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1_000_000);
    await keeper.close();
    jest.restoreAllMocks();
    // Puts the public post first: Number(true) - Number(false) is 1.
    expect((await onServer()).sort((a, b) => Number(b.active) - Number(a.active))).toEqual([
      {title: 'Calm', preview: 'Short', active: true},
      {title: 'Calm', preview: 'Too late', active: false},
    ]);
    const drafts = await utils.getSelvarLocalDrafts();
    expect(drafts.map(({active}) => active).sort()).toEqual([false, true]);
  });
});

test('what a guest writes belongs to the first account that signs in', async () => {
  await server.signOut();
  const keeper = await begin('Before the sign-in', 'Still here');
  await keeper.close();
  // Without an account the draft stays on the device.
  expect(server.asked('/posts/')).toEqual([]);
  await server.signIn(2);
  // Gives the guest's draft to account 2. From then on it is neither listed nor sent for a guest
  // or for account 3, and waits until account 2 is back.
  await utils.claimDrafts();
  await server.signOut();
  expect(await files()).toEqual([]);
  await server.signIn(3);
  await sendDrafts();
  expect([await files(), await onServer()]).toEqual([[], []]);
  await server.signIn(2);
  await sendDrafts();
  expect(await onServer()).toEqual([{title: 'Before the sign-in', preview: 'Still here', active: false}]);
});
