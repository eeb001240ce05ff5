/*
 * Drives the workers through the real store against a test server. Each test signs in, dispatches
 * request actions through `endOf`, which waits until a request is closed, and then reads what has
 * reached the slices. The helper `state` reads the store at every call, so a result kept in a
 * constant is a snapshot to compare with later ones.
 */
import {postSearch} from '#/api/selvarLists';
import * as selvar from '#/store/slices/selvar';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {endOf, withServer} from './forTests';

const server = withServer();
const state = () => store.getState().selvar;

beforeEach(async () => {
  server.served.world.reset();
  await server.signIn();
});
afterEach(() => server.signOut());

test('the start begins the lists anew, and the next page goes on from there', async () => {
  await endOf(selvar.selvarInitRequestAction());
  await endOf(selvar.selvarPostListRequestAction({page: 2}));
  const two = state().selvar_post_list_payload;
  expect(two.page).toBe(2);
  await endOf(selvar.selvarInitRequestAction());
  const one = state().selvar_post_list_payload;
  expect(one.page).toBe(1);
  // After page 2 the list holds the posts of both pages. A start that merged its first page into
  // them, and didn't replace them, would leave the list just as long.
  expect(one.posts!.length).toBeLessThan(two.posts!.length);
});

test('a search fills its own field and leaves the list of all posts alone', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  const before = state().selvar_post_list_payload;
  await endOf(selvar.selvarPostListRequestAction({page: 1, isSearch: true, query: 'e'}));
  // `toBe` compares identity: not even an equal copy may have taken the list's place.
  expect(state().selvar_post_list_payload).toBe(before);
  expect(state().selvar_post_search_payload.posts).toBeDefined();
});

test('two quick reactions on different posts both count', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  const posts = state().selvar_post_list_payload.posts!.slice(0, 2);
  const code = 'like';
  const counts = () => posts.map(({id}) => state().selvar_reactions_by_post[id][code] ?? 0);
  const before = counts();
  // Both requests are under way together. A worker that read the counts before its answer came
  // would write over the other's reaction.
  await Promise.all(
    posts.map(({id}) => endOf(selvar.selvarPostReactionRequestAction({post_id: id, code, action: 1}))),
  );
  expect(counts()).toEqual(before.map(count => count + 1));
});

test('whom one follows or blocks is there at once, and gone when taken back', async () => {
  await endOf(selvar.selvarInitRequestAction());
  const follow = (action: 1 | -1) =>
    endOf(selvar.selvarSubsActionRequestAction({type: 'authors', author_id: 4, action}));
  const block = (action: 1 | -1) => endOf(selvar.selvarDoBlacklistRequestAction({author_id: 5, action}));
  // Somebody is blocked beforehand, to show that 9 outlasts both changes.
  store.dispatch(userReducerSetParam({key: 'user_blacklist', value: [9]}));
  await Promise.all([follow(1), block(1)]);
  expect(state().user_subscriptions.authors).toContain(4);
  expect(store.getState().user.user_blacklist).toEqual([5, 9]);
  await Promise.all([follow(-1), block(-1)]);
  expect(state().user_subscriptions.authors).not.toContain(4);
  expect(store.getState().user.user_blacklist).toEqual([9]);
});

test('a full post lies in its file before the success is told', async () => {
  await endOf(selvar.selvarPostListRequestAction({page: 1}));
  const [{id, title}] = state().selvar_post_list_payload.posts!;
  await endOf(selvar.selvarSinglePostRequestAction({post_id: id}));
  // Nothing is awaited between the success and this reading, so a file written later would fail
  // the test.
  expect(await utils.getSetFullSelvarPost({set: false, data: {id}})).toMatchObject({id, title});
});

test.each([
  ['two words', {end_date: 9, authors: [{id: 1}, {id: 2}]}, '&q=two%20words&dateTo=9&authors=1,2'],
  ['', {hashtags: [{id: 3}], start_date: null}, '&hashtags=3'],
])('a search for "%s" with %j asks %s', (text, params, expected) => {
  // The first row shows the space encoded and two ids joined by a comma, the second that a null
  // date leaves no parameter.
  expect(postSearch(text, params)).toBe(expected);
});
