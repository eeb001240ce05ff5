/*
 * Runs actions through `AppReducer` and compares the fields that they touch. `after` lays a few
 * given fields over the defaults and applies the actions in order. The table covers lists with
 * rules on doubles, order and length; the tests below it cover a failed start, the key under which
 * a portfolio's sort is stored, and changes to portfolios.
 */
import type {Folio} from '#/types/folio';
import type {NewsItem} from '#/types/news';
import * as app from './app';
import type {AppState} from './app';

/**
 * An action that no handler knows yields the default state.
 */
const initial = app.AppReducer(undefined, {type: ''});
const after = (state: Partial<AppState>, ...actions: {type: string}[]) =>
  actions.reduce(app.AppReducer, {...initial, ...state});

const article = (id: number, title = '') => ({id, title}) as NewsItem;
/**
 * Exactly as many ids as `news_seen` may hold, so one more pushes out the last: -1 goes in front
 * and 999 drops out.
 */
const many = Array.from({length: 1000}, (_, id) => id);

test.each<[string, keyof AppState, unknown, {type: string}[], unknown]>([
  ['a source is picked once', 'sources_picked', [1, 3], [app.newsSourceAction(3)], [1, 3]],
  ['a source is dropped', 'sources_picked', [1, 3], [app.newsSourceAction(1, true)], [3]],
  ['picking all toggles each', 'sources_picked', [1, 3], [app.newsSourcePickAllAction([3, 4])], [1, 4]],
  ['picking none clears', 'sources_picked', [1, 3], [app.newsSourcePickAllAction([])], []],
  [
    'the oldest seen article gives way',
    'news_seen',
    many,
    [app.newsSeenSetAction(-1)],
    [-1, ...many.slice(0, 999)],
  ],
  ['a seen article moves to the front', 'news_seen', [1, 2, 3], [app.newsSeenSetAction(3)], [3, 1, 2]],
  [
    'an announcement keeps its place',
    'announcement_seen_list',
    [5, 6],
    [app.appAnnoSeenSetAction(5)],
    [5, 6],
  ],
  [
    'a newer bookmark takes the place of the old one',
    'cached_bookmarks',
    [article(1), article(2, 'old')],
    [app.newsCachedBookmarksSetAction(article(2, 'new'))],
    [article(2, 'new'), article(1)],
  ],
  ['a coin is pinned at the end', 'pinned_coins', [1], [app.coinsPinCoinAction({id: 2})], [1, 2]],
  ['and unpinned', 'pinned_coins', [1, 2], [app.coinsPinCoinAction({id: 1})], [2]],
])('%s', (_, field, before, actions, expected) => {
  expect(after({[field]: before}, ...actions)[field]).toEqual(expected);
});

test('a failed start keeps what an earlier one brought', () => {
  const state = after(
    {init_response_data: {postingLimit: 5}},
    app.appStartRequestAction({}),
    app.appStartErrorAction(),
  );
  expect(state).toMatchObject({
    init_fetching: false,
    init_error: true,
    init_response_data: {postingLimit: 5},
  });
});

test("a portfolio's sort is kept under the shown portfolio, else under the main one", () => {
  const sort = {
    sort_modal_currency: 'EUR',
    sort_modal_period: 'hr1',
    sort_modal_sort: 'x',
    order: 'asc',
  } as const;
  // The main portfolio's id is 'm'. Without a `folio_active_id` the sort lands there; with 8 it
  // lands under 8, though the list has no such portfolio.
  const folio_all = [{id: 'm', main: true} as Folio];
  const set = app.folioSetSortAction(sort);
  expect(after({folio_all}, set).folio_active_sort).toEqual({m: sort});
  expect(after({folio_all, folio_active_id: 8}, set).folio_active_sort).toEqual({8: sort});
});

test('portfolio changes go through the list updater', () => {
  const folio_all = [{id: 1, main: true, folio_coins: {}} as Folio];
  const deal = {uid: 'a'} as never;
  const added = after({folio_all}, app.folioUpdateAction({folioId: 1, coinId: 30, transactions: [deal]}));
  expect(added.folio_all[0].folio_coins[30].purchases).toEqual([deal]);
  const removed = app.AppReducer(added, app.folioCoinRemoveAction({folioId: 1, coinRemoveId: 30}));
  expect(removed.folio_all[0].folio_coins).toEqual({});
  // The list given at the start must still be as it was: the updater may not write into the state
  // that it gets.
  expect(folio_all[0].folio_coins).toEqual({});
});
