/*
 * Runs the news workers through the store against a test server with a clock of its own, and looks
 * at the lists, the counts and the queries that were sent. Prepared answers with a delay or a
 * failing status bring about the overlaps that the workers must cope with. The tests share one
 * store and run in order: later ones take their articles from lists that earlier ones have loaded.
 */
import {commentsByArticleSetAction, reactionRequestAction} from '#/store/slices/interactions';
import * as news from '#/store/slices/news';
import {store} from '#/store/store';
import type {FullNewsItem} from '#/types/news';
import {utils} from '#/utils';
import {testStart} from '../../../server/forTests';
import {endOf, withServer} from '../forTests';

/**
 * The server's clock stands still unless a test moves it on, so a list can be asked for twice
 * without having changed.
 */
let time = testStart;
const server = withServer({clock: () => time});
const state = () => store.getState();
const list = (rubric: number, page: number) => endOf(news.newsListRequestAction({rubric, page}));
/**
 * Polls and advertisements carry a type and are left out; a rubric that isn't held gives
 * undefined.
 */
const idsOf = (rubric: number) =>
  state()
    .news.list_payload[rubric]?.items.filter(({type}) => !type)
    .map(({id}) => id);

test('lists load side by side, pages join into one, and what is refused leaves them as they are', async () => {
  expect(await endOf(news.newsAllRequestAction())).toBe('accepted');
  // Neither request may end the other, even though both are of the same action type.
  expect(await Promise.all([list(-1, 2), list(0, 1)])).toEqual(['accepted', 'accepted']);
  const latest = idsOf(-1) ?? [];
  expect(latest.length).toBeGreaterThan(20);
  // An article that stands on both pages must appear once.
  expect(new Set(latest).size).toBe(latest.length);
  expect(idsOf(0)?.length).toBeGreaterThan(0);

  server.served.next({path: '/rubrics/-1/', status: 500});
  expect(await list(-1, 3)).toBe('refused');
  expect(state().news.list_error).toEqual([-1]);
  expect(idsOf(-1)).toEqual(latest);
  // An accepted answer without entries is an empty first page, not a failure, so it replaces the
  // list.
  server.served.next({path: '/rubrics/-1/', body: {}});
  expect(await list(-1, 1)).toBe('accepted');
  expect(idsOf(-1)).toEqual([]);
});

test('a list that begins anew takes in no page that was on its way before', async () => {
  // Both ways to begin anew give the list another `loaded_at`, by which the worker knows that the
  // delayed page 2 no longer belongs to it.
  for (const anew of [news.newsAllRequestAction(), news.newsListRequestAction({rubric: -1, page: 1})]) {
    await list(-1, 1);
    server.served.next({path: 'page=2', delay: 200});
    const late = list(-1, 2);
    await endOf(anew);
    const first = idsOf(-1);
    await late;
    // Outlasts the delay of 200, so the late answer has come before the lists are compared. It
    // must also have ended its request, or the rubric would still count as being fetched.
    await utils.asyncDelay(250);
    expect(idsOf(-1)).toEqual(first);
    expect(state().news.list_fetching).toEqual([]);
  }
});

test('a list that has not changed since leaves the counts alone that the app holds', async () => {
  await list(0, 1);
  const [id] = idsOf(0) ?? [];
  const comments = () => state().interactions.comments_by_article[id];
  // A count that the server wouldn't give shows who has won: it stays while the list is no newer
  // and gives way once the clock has moved on.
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
  // The answer carries the count from before the reaction. Taken over, it would set `before + 1`
  // back to `before`.
  server.served.next({path: '/rubrics/0/', delay: 200, body: {items: [{id, reactions: {like: before}}]}});
  const late = list(0, 1);
  await endOf(reactionRequestAction({articleId: id, reaction_code: 'like', action_type: 'reaction'}));
  await late;
  expect(likes()).toBe(before + 1);
  // The prepared answer had left a single article in the list; this brings back a full one for the
  // tests below.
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
  // Stands for a user who empties the field: the request no longer counts as running, so the
  // worker returns the held, empty result.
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
  // The sources are loaded already, so the worker can pick by language at once. Of the three ids
  // only the English one is sent.
  await endOf(news.newsCustomFeedRequestAction({sources_picked: [english, german, -5]}));
  expect(server.asked('/my-feed/').at(-1)?.query).toMatchObject({sourceIds: String(english)});
  expect(state().news.custom_feed_list.items?.length).toBeGreaterThan(0);
});

test('an article lies in its file before the success is told', async () => {
  const [id] = idsOf(0) ?? [];
  expect(await endOf(news.newsGetSingleRequestAction({article_id: id}))).toBe('accepted');
  expect((await utils.getCachedNews({article_id: id}))?.content).toContain('<p');
  // An id that reads like a path must end in the error action, since articles are stored in files.
  server.served.next({path: `/articles/${id}/`, body: {id: '../x'} as unknown as FullNewsItem});
  expect(await endOf(news.newsGetSingleRequestAction({article_id: id}))).toBe('refused');
});
