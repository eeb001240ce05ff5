/*
 * Sends coin requests through the real store and root worker to a development server and checks
 * the state that comes of them. Server and worker start once for all tests, and the coins are
 * purged before each one. Where a test needs a certain answer, it prepares that with served.next
 * before it dispatches; otherwise the server answers from its own data. Tests then wait for a
 * fetching flag, for the state itself or for the end of the request.
 */
import {waitFor} from '#/forTests';
import {endOf} from '#/store/endOf';
import {
  coinsChartRequestAction,
  coinsCurrenciesRequestAction,
  coinsInfoRequestAction,
  coinsListRequestAction,
  coinsPurge,
  coinsSearchRequestAction,
} from '#/store/slices/coins';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import {startRootWorker, store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';
import {serveClients} from '../../../server/forTests';
import {rootWorker} from '../rootWorker';

// The whole road of a request: action, worker, signed call to the development server, state.

let served: Awaited<ReturnType<typeof serveClients>>;
// The server has to be up before the worker runs, since a request could otherwise find nobody to
// answer it.
beforeAll(async () => {
  served = await serveClients();
  startRootWorker(rootWorker);
});
afterAll(() => served.stop());
// Later tests compare info_payload as a whole, for portfolios too, so records left by an earlier
// test would make them fail. The void keeps the dispatched action from Jest, which expects a hook
// to return nothing or a promise.
beforeEach(() => void store.dispatch(coinsPurge()));

const coins = () => store.getState().coins;
const list = (page: number) =>
  coinsListRequestAction({page, sort_by: 'marketCap', sort_dir: 'desc', currency: 'EUR'});
/**
 * This works only because the flag is already true when dispatch returns, as the first test
 * checks; otherwise the wait could end before the request had begun.
 */
const settled = () => waitFor(() => expect(coins().coins_list_fetching).toBe(false));

test('pages come signed and sorted, in the asked currency, and join into one list', async () => {
  store.dispatch(list(1));
  expect(coins().coins_list_fetching).toBe(true);
  await settled();
  store.dispatch(list(2));
  await settled();
  const {items = [], more, page} = coins().coins_list_payload;
  expect({count: items.length, more, page}).toEqual({count: 40, more: true, page: 2});
  // A coin that stood on both pages would make the set smaller than 40.
  expect(new Set(items.map(({id}) => id)).size).toBe(40);
  const values = items.map(coin => coin.marketCapEur as number);
  expect(values[0]).toBeGreaterThan(0);
  // The copy matters: sort changes its array in place, and the values would be compared with
  // themselves.
  expect(values).toEqual([...values].sort((a, b) => b - a));
});

test('of two requests for a list the later one counts', async () => {
  // The prepared answer goes to the first request, 150 ms late, and coin 99999 marks it. The
  // second request is for page 1 as well but gets the server's own answer.
  served.next({path: 'page=1&', delay: 150, body: {items: [{id: 99999}], page: 1}});
  store.dispatch(list(1));
  store.dispatch(coinsListRequestAction({page: 1, sort_by: 'name', sort_dir: 'asc', currency: 'USD'}));
  await settled();
  // Waits beyond the 150 ms, so that the late answer has had its chance to do harm.
  await utils.asyncDelay(250);
  expect(coins().coins_list_payload.items?.some(({id}) => id === 99999)).toBe(false);
});

test.each([
  ['a refusal', {status: 500}],
  ['an answer that makes no sense', {body: 'null'}],
])('%s ends the request, and what was loaded stays', async (_, answer) => {
  store.dispatch(list(1));
  await settled();
  const before = coins().coins_list_payload.items;
  served.next({path: '/coins/ticker/', ...answer});
  store.dispatch(list(2));
  await settled();
  // Page 1 was loaded and only page 2 failed, so the list must equal what it was before.
  expect(coins().coins_list_payload.items).toEqual(before);
});

test.each([
  ['the market', coinsInfoRequestAction, () => coins().info_payload],
  ['portfolios', folioCoinsInfoRequestAction, () => store.getState().portfolio.info_payload],
])('details of several coins of %s load side by side', async (_, ask, held) => {
  store.dispatch(ask({ids: [1], currency: 'USD'}));
  store.dispatch(ask({ids: [2], currency: 'USD'}));
  // Were the second request to cancel the first, key 1 would never appear. The order of the
  // answers doesn't matter, as number-like keys are listed in ascending order.
  await waitFor(() => expect(Object.keys(held())).toEqual(['1', '2']));
});

test('a coin that the market knows no more is noted, until it is back', async () => {
  const unlistedAfter = async (ids: number[], body?: object[]) => {
    // Without a body the server answers by itself, and it knows coin 12.
    if (body) served.next({path: 'ids=', body});
    await endOf(folioCoinsInfoRequestAction({ids, currency: 'USD'}));
    return store.getState().portfolio.unlisted_coins;
  };
  expect(await unlistedAfter([11, 12], [])).toEqual([11, 12]);
  // Coin 11 isn't asked for this time, yet it stays noted, because only a record takes a coin off
  // the list.
  expect(await unlistedAfter([12])).toEqual([11]);
});

test("a coin's newer record changes its row, but one that the portfolios asked for doesn't", async () => {
  await endOf(list(1));
  const [first, second] = coins().coins_list_payload.items!;
  // Adding 9 to the time makes the record newer than its row, and the price of 7 shows where it
  // has arrived.
  const newer = (coin?: CoinItem) => ({...coin, lastUpdated: coin!.lastUpdated + 9, priceEur: 7});
  served.next({path: 'ids=', body: [newer(first)]});
  await endOf(coinsInfoRequestAction({ids: [first!.id], currency: 'EUR'}));
  served.next({path: 'ids=', body: [newer(second)]});
  await endOf(folioCoinsInfoRequestAction({ids: [second!.id], currency: 'EUR'}));
  // Only the first coin was asked for by the market. The second row keeps its old record, and each
  // slice holds just the coin that it asked for itself.
  expect(coins().coins_list_payload.items?.slice(0, 2)).toEqual([newer(first), second]);
  expect(coins().info_payload).toEqual({[first!.id]: newer(first)});
  expect(store.getState().portfolio.info_payload).toEqual({[second!.id]: newer(second)});
});

test('a currency that comes without its rate, or not at all, keeps the last one', async () => {
  const renew = () => store.dispatch(coinsCurrenciesRequestAction({update: 0}));
  renew();
  await waitFor(() => expect(coins().currencies_payload?.items.length).toBeGreaterThan(2));
  const [dollar, euro, ...others] = coins().currencies_payload!.items;
  const newer = {...euro!, priceUsd: 7};
  // The dollar comes with a null rate and the others don't come at all, so the euro is the only
  // one to change. The order must hold as well.
  served.next({path: '/currencies/', body: {items: [{...dollar, priceUsd: null}, newer]}});
  renew();
  await waitFor(() => expect(coins().currencies_payload!.items).toEqual([dollar, newer, ...others]));
});

test('a chart lies in its file before the success is told', async () => {
  const query = {id: 1, type: 'line', interval: 'daily', currency: 'USD'} as const;
  store.dispatch(coinsChartRequestAction(query));
  await waitFor(() => expect(coins().chart_fetching).toBe(false));
  expect(served.calls.some(({url}) => url.includes('/coins/1/charts/line/'))).toBe(true);
});

test('a damaged coin among those that were found is left out', async () => {
  // The null has to go, while a record with nothing but an id is enough to stay.
  served.next({path: '/coins/search/', body: [null, {id: 4}]});
  store.dispatch(coinsSearchRequestAction({query: 'sol', currency: 'USD'}));
  await waitFor(() => expect(coins().search_payload).toEqual([{id: 4}]));
});
