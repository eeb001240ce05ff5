import {waitFor} from '#/forTests';
import * as app from '#/store/slices/app';
import {commentsByArticleSetAction, reactionRequestAction} from '#/store/slices/interactions';
import * as news from '#/store/slices/news';
import {store} from '#/store/store';
import type {FullNewsItem} from '#/types/news';
import {utils} from '#/utils';
import {asking, testStart} from '../../../server/forTests';
import {endOf, withServer} from '../forTests';

let time = testStart;
const server = withServer({clock: () => time});
const state = () => store.getState();
const list = (rubric: number, page: number) => endOf(news.newsListRequestAction({rubric, page}));
const idsOf = (rubric: number) =>
  state()
    .news.list_payload[rubric]?.items.filter(({type}) => !type)
    .map(({id}) => id);

test('lists load side by side, pages join into one, and what is refused leaves them as they are', async () => {
  expect(await endOf(news.newsAllRequestAction())).toBe('accepted');
  expect(await Promise.all([list(-1, 2), list(0, 1)])).toEqual(['accepted', 'accepted']);
  const latest = idsOf(-1) ?? [];
  expect(latest.length).toBeGreaterThan(20);
  expect(new Set(latest).size).toBe(latest.length);
  expect(idsOf(0)?.length).toBeGreaterThan(0);

  server.served.next({path: '/rubrics/-1/', status: 500});
  expect(await list(-1, 3)).toBe('refused');
  expect(state().news.list_error).toEqual([-1]);
  expect(idsOf(-1)).toEqual(latest);
  server.served.next({path: '/rubrics/-1/', body: {}});
  expect(await list(-1, 1)).toBe('accepted');
  expect(idsOf(-1)).toEqual([]);
});

test('a list that begins anew takes in no page that was on its way before', async () => {
  for (const anew of [news.newsAllRequestAction(), news.newsListRequestAction({rubric: -1, page: 1})]) {
    await list(-1, 1);
    server.served.next({path: 'page=2', delay: 200});
    const late = list(-1, 2);
    await endOf(anew);
    const first = idsOf(-1);
    await late;
    await utils.asyncDelay(250);
    expect(idsOf(-1)).toEqual(first);
    expect(state().news.list_fetching).toEqual([]);
  }
});

test('a list that has not changed since leaves the counts alone that the app holds', async () => {
  await list(0, 1);
  const [id] = idsOf(0) ?? [];
  const comments = () => state().interactions.comments_by_article[id];
  store.dispatch(commentsByArticleSetAction({values: {[id]: 99_999}}));
  await list(0, 1);
  expect(comments()).toBe(99_999);
  time += 5000;
  await list(0, 1);
  expect(comments()).toBeLessThan(99_999);
});

test('a list that was asked for before a reaction does not take it back', async () => {
  await server.signIn(2);
  const [id] = idsOf(0) ?? [];
  const likes = () => state().interactions.reactions_by_article[id]?.like ?? 0;
  const before = likes();
  time += 5000;
  server.served.next({path: '/rubrics/0/', delay: 200, body: {items: [{id, reactions: {like: before}}]}});
  const late = list(0, 1);
  await endOf(reactionRequestAction({articleId: id, reaction_code: 'like', action_type: 'reaction'}));
  await late;
  expect(likes()).toBe(before + 1);
  await list(0, 1);
  await server.signOut();
});

test('a search text reaches the server whole', async () => {
  await endOf(news.newsSearchRequestAction({searchQuery: 'a&b=c d'}));
  expect(server.asked('/search/')[0].query).toMatchObject({
    searchQuery: 'a&b=c d',
    searchType: 'any',
    page: '1',
  });
});

test('a search whose results were cleared meanwhile leaves them so', async () => {
  const searched = endOf(news.newsSearchRequestAction({searchQuery: 'bitcoin'}));
  store.dispatch(news.newsSearchSuccessAction({}));
  await searched;
  expect(state().news.search_payload).toEqual({});
  await endOf(news.newsSearchRequestAction({searchQuery: 'bitcoin'}));
  expect(state().news.search_payload.items?.length).toBeGreaterThan(0);
});

test('a guest reads the picked sources of the interface language only', async () => {
  await endOf(news.newsSourcesRequestAction());
  const web = state().news.sources_payload.web ?? [];
  const english = web.find(({langCode}) => langCode === 'en')!.id;
  const german = web.find(({langCode}) => langCode === 'de')!.id;
  await endOf(news.newsCustomFeedRequestAction({sources_picked: [english, german, -5]}));
  expect(server.asked('/my-feed/').at(-1)?.query).toMatchObject({sourceIds: String(english)});
  expect(state().news.custom_feed_list.items?.length).toBeGreaterThan(0);
});

test('an article lies in its file before the success is told', async () => {
  const [id] = idsOf(0) ?? [];
  expect(await endOf(news.newsGetSingleRequestAction({article_id: id}))).toBe('accepted');
  expect((await utils.getCachedNews({article_id: id}))?.content).toContain('<p');
  server.served.next({path: `/articles/${id}/`, body: {id: '../x'} as unknown as FullNewsItem});
  expect(await endOf(news.newsGetSingleRequestAction({article_id: id}))).toBe('refused');
});

describe('bookmarks', () => {
  const loaded = async () => {
    await endOf(app.newsBookmarksListRequestAction());
    return state().app.bookmarks_list_payload;
  };
  const change = (article_id: number, action: number) =>
    endOf(news.newsBookmarkRequestAction({article_id, action}));

  test("a guest's stay on the device, a user's are the account's", async () => {
    const [first, second] = idsOf(0) ?? [];
    store.dispatch({type: 'ONLINE'});
    store.dispatch(app.newsBookmarksListSuccessAction([first]));
    expect(await loaded()).toEqual([first]);
    await server.signIn();
    await change(second, 1);
    expect(await loaded()).toEqual([second]);
    await server.signOut();
  });

  test("a guest's go into his account once its own have come, though the start has failed or lacks them", async () => {
    const [first] = idsOf(0) ?? [];
    store.dispatch({type: 'ONLINE'});
    await server.signIn(3);
    store.dispatch(app.appReducerMassImport({unsent_bookmarks: [first], bookmarks_list_payload: [first]}));
    for (const answer of [{status: 500}, {body: {postingLimit: 5, bookmarks: null}}]) {
      server.served.next({path: '/start/', ...answer});
      await endOf(app.appStartRequestAction({}));
      expect(server.asked(`/${first}/bookmark/`)).toEqual([]);
    }
    await loaded();
    expect(state().app.bookmarks_list_payload).toEqual([first]);
    await waitFor(() => expect(state().offline.queue).toEqual([]));
    expect(await loaded()).toEqual([first]);
    await change(first, 0);
    await server.signOut();
  });

  test.each([
    ['refuses is taken back', 404, [], []],
    ["can't accept now is sent again", 500, ['POST', 'POST'], [true]],
  ])('a bookmark that the server %s', async (_, status, sent, kept) => {
    const [, , third] = idsOf(0) ?? [];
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
    expect(server.asked(`/${third}/bookmark/`).slice(earlier + 1)).toHaveLength(sent.length ? 1 : 0);
    await server.signOut();
  });

  test('an article that another phone has taken off keeps its record', async () => {
    const [first] = idsOf(0) ?? [];
    await server.signIn(2);
    await change(first, 1);
    expect(await loaded()).toEqual([first]);
    store.dispatch(app.newsCachedBookmarksSetAction({id: first} as FullNewsItem));
    await asking(server.served.world, 2)(`DELETE articles/${first}/bookmark/`);
    expect(await loaded()).toEqual([]);
    expect(state().app.cached_bookmarks).toMatchObject([{id: first}]);
    await server.signOut();
  });

  test('a list that was on its way lacks what the user has changed since', async () => {
    const [first, second, third] = idsOf(0) ?? [];
    await server.signIn(2);
    await change(first, 1);
    server.served.next({path: '/bookmarks/', delay: 100, body: [first, String(second)]});
    const list = loaded();
    await change(third, 1);
    await change(first, 0);
    expect(await list).toEqual([second, third]);
    store.dispatch({type: 'OFFLINE'});
    store.dispatch(news.newsBookmarkRequestAction({article_id: third, action: 0}));
    expect(await loaded()).toEqual([]);
    store.dispatch({type: 'RESET_QUEUE'});
    await server.signOut();
  });

  test('of two quick taps on a slow line the later one counts', async () => {
    store.dispatch({type: 'ONLINE'});
    await server.signIn(2);
    const [first] = idsOf(0) ?? [];
    const earlier = server.asked('/bookmark/').length;
    server.served.next({path: '/bookmark/', delay: 100});
    await Promise.all([change(first, 1), change(first, 0)]);
    const methods = server.asked('/bookmark/').map(({method}) => method);
    expect(methods.slice(earlier)).toEqual(['POST', 'DELETE']);
    await server.signOut();
  });

  test('one that has waited for the connection goes before what is tapped after that', async () => {
    await server.signIn(2);
    const [first] = idsOf(0) ?? [];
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

  test('one that finds the session ended waits for its user', async () => {
    await server.signIn(2);
    const [first] = idsOf(0) ?? [];
    const body = {code: 'error.unauthorized'};
    server.served.next({path: '/bookmark/', status: 401, body});
    await change(first, 1);
    await waitFor(() => expect(state().app.absent_user?.queue).toHaveLength(1));
  });
});
