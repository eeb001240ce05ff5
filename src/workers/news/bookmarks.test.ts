/*
 * Drives the bookmark workers through the store against a served world and compares the list in
 * the store, the offline queue and the requests that have reached the server. A test seeds the
 * store or the server's next answer, makes a change and then loads the list again, which for a
 * user gives the account's bookmarks with his waiting changes laid over them. Store and server are
 * shared by the tests, so several of them count requests from where they began.
 */
import {waitFor} from '#/forTests';
import * as app from '#/store/slices/app';
import * as news from '#/store/slices/news';
import {store} from '#/store/store';
import type {FullNewsItem} from '#/types/news';
import {utils} from '#/utils';
import {recentArticles} from '../../../server/data/news/articles';
import {asking} from '../../../server/forTests';
import {endOf, withServer} from '../forTests';

const server = withServer();
const state = () => store.getState();
const articles = () => recentArticles(server.served.world, ['en']).map(({id}) => id);
const loaded = async () => {
  await endOf(app.newsBookmarksListRequestAction());
  return state().app.bookmarks_list_payload;
};
/**
 * Action 1 adds the bookmark and 0 removes it. The result is 'refused' whenever the worker ends in
 * its error action, so also for a change that merely stays in the queue.
 */
const change = (article_id: number, action: number) =>
  endOf(news.newsBookmarkRequestAction({article_id, action}));

// For a guest the held list is joined to the answer. For a user no own list is passed on, so
// `first` is gone once the account's list has come.
test("a guest's stay on the device, a user's are the account's", async () => {
  const [first, second] = articles();
  store.dispatch({type: 'ONLINE'});
  store.dispatch(app.newsBookmarksListSuccessAction([first]));
  expect(await loaded()).toEqual([first]);
  await server.signIn();
  await change(second, 1);
  expect(await loaded()).toEqual([second]);
  await server.signOut();
});

test("a guest's go into his account once its own have come, though the start has failed or lacks them", async () => {
  const [first] = articles();
  store.dispatch({type: 'ONLINE'});
  await server.signIn(3);
  // The guest's bookmark stands in both fields. If it were compared before the account's list had
  // come, it would be found there, count as present and never be sent.
  store.dispatch(app.appReducerMassImport({unsent_bookmarks: [first], bookmarks_list_payload: [first]}));
  for (const answer of [{status: 500}, {body: {postingLimit: 5, bookmarks: null}}]) {
    server.served.next({path: '/start/', ...answer});
    await endOf(app.appStartRequestAction({}));
    expect(server.asked(`/${first}/bookmark/`)).toEqual([]);
  }
  // The account's list replaces the held one, and only then does `sendGuestBookmarks` find `first`
  // missing, send it and put it back into the list.
  await loaded();
  expect(state().app.bookmarks_list_payload).toEqual([first]);
  await waitFor(() => expect(state().offline.queue).toEqual([]));
  expect(await loaded()).toEqual([first]);
  await change(first, 0);
  await server.signOut();
});

// A 404 is a client error: the change leaves the queue and is undone in the list. A 500 decides
// nothing, so the change stays queued. Of `sent` and `kept` mainly the length matters: none or
// one.
test.each([
  ['refuses is taken back', 404, [], []],
  ["can't accept now is sent again", 500, ['POST', 'POST'], [true]],
])('a bookmark that the server %s', async (_, status, sent, kept) => {
  const [, , third] = articles();
  await server.signIn(3);
  store.dispatch(app.newsBookmarksListSuccessAction([third]));
  const earlier = server.asked(`/${third}/bookmark/`).length;
  server.served.next({path: '/bookmark/', status});
  expect(await change(third, 1)).toBe('refused');
  expect((await loaded()).length).toBe(kept.length);
  expect(state().offline.queue).toHaveLength(kept.length);

  store.dispatch({type: 'ONLINE'});
  await waitFor(() => expect(state().offline.queue).toEqual([]));
  expect(await loaded()).toEqual(kept.map(() => third));
  // The slice skips the request that was answered with the prepared status, so what remains is the
  // second sending.
  expect(server.asked(`/${third}/bookmark/`).slice(earlier + 1)).toHaveLength(sent.length ? 1 : 0);
  await server.signOut();
});

test('an article that another phone has taken off keeps its record', async () => {
  const [first] = articles();
  await server.signIn(2);
  await change(first, 1);
  expect(await loaded()).toEqual([first]);
  store.dispatch(app.newsCachedBookmarksSetAction({id: first} as FullNewsItem));
  // Sent past the store, as another device would do it, so the app learns of it only with the next
  // list.
  await asking(server.served.world, 2)(`DELETE articles/${first}/bookmark/`);
  expect(await loaded()).toEqual([]);
  expect(state().app.cached_bookmarks).toMatchObject([{id: first}]);
  await server.signOut();
});

test('a list that was on its way lacks what the user has changed since', async () => {
  const [first, second, third] = articles();
  await server.signIn(2);
  await change(first, 1);
  // The prepared list still has `first` and gives `second` as text. The result must have numbers,
  // lack `first` and contain `third`, since both changes come after the list was asked for.
  server.served.next({path: '/bookmarks/', delay: 100, body: [first, String(second)]});
  const list = loaded();
  await change(third, 1);
  await change(first, 0);
  expect(await list).toEqual([second, third]);
  store.dispatch({type: 'OFFLINE'});
  store.dispatch(news.newsBookmarkRequestAction({article_id: third, action: 0}));
  // `second` was only in the prepared answer, and the removal of `third` is waiting in the queue,
  // so nothing is left.
  expect(await loaded()).toEqual([]);
  store.dispatch({type: 'RESET_QUEUE'});
  await server.signOut();
});

test('of two quick taps on a slow line the later one counts', async () => {
  store.dispatch({type: 'ONLINE'});
  await server.signIn(2);
  const [first] = articles();
  const earlier = server.asked('/bookmark/').length;
  server.served.next({path: '/bookmark/', delay: 100});
  await Promise.all([change(first, 1), change(first, 0)]);
  const methods = server.asked('/bookmark/').map(({method}) => method);
  expect(methods.slice(earlier)).toEqual(['POST', 'DELETE']);
  await server.signOut();
});

test('one that has waited for the connection goes before what is tapped after that', async () => {
  await server.signIn(2);
  const [first] = articles();
  const earlier = server.asked('/bookmark/').length;
  store.dispatch({type: 'OFFLINE'});
  store.dispatch(news.newsBookmarkRequestAction({article_id: first, action: 1}));
  store.dispatch({type: 'ONLINE'});
  await change(first, 0);
  await waitFor(() => expect(server.asked('/bookmark/')).toHaveLength(earlier + 2));
  const methods = server.asked('/bookmark/').map(({method}) => method);
  expect(methods.slice(earlier)).toEqual(['POST', 'DELETE']);
  await server.signOut();
});

test('one that is sent again doesn’t come after a newer one', async () => {
  store.dispatch({type: 'ONLINE'});
  await server.signIn(2);
  const [first] = articles();
  server.served.next({path: '/bookmark/', status: 500});
  await change(first, 1);
  // The removal is still on its way when the queue is sent again. The older POST must then find it
  // among the newer changes and hold back; the removal's success takes both out of the queue.
  server.served.next({path: '/bookmark/', delay: 100});
  const removed = change(first, 0);
  store.dispatch({type: 'ONLINE'});
  await removed;
  await waitFor(() => expect(state().offline.queue).toEqual([]));
  // Leaves time for a late POST to arrive, which would bring the bookmark back.
  await utils.asyncDelay(100);
  expect(await loaded()).not.toContain(first);
  await server.signOut();
});

test('one that finds the session ended waits for its user', async () => {
  await server.signIn(2);
  const [first] = articles();
  // With this code a 401 isn't taken as a refusal the first time, so the change is kept, not
  // undone.
  const body = {code: 'error.unauthorized'};
  server.served.next({path: '/bookmark/', status: 401, body});
  await change(first, 1);
  await waitFor(() => expect(state().app.absent_user?.queue).toHaveLength(1));
});
