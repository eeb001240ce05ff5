/*
 * Runs the coins and portfolio reducers side by side on plain actions, without a store or a
 * server. What matters is where the two slices differ on a failed request and where they agree on
 * a purge. One more test fixes the form of an action that may be held back while offline.
 */
import type {CoinItem} from '#/types/coins';
import {listOf} from '../core/fields';
import {
  coinsExchangeClickRequestAction,
  coinsListErrorAction,
  coinsListSuccessAction,
  coinsPurge,
  CoinsReducer,
  coinsSearchSuccessAction,
} from './coins';
import {
  folioCoinsListErrorAction,
  folioCoinsListSuccessAction,
  PortfolioReducer,
  portfolioReducerSetParam,
} from './portfolio';

const bitcoin = {id: 1, name: 'Bitcoin'} as CoinItem;
const page = {items: [bitcoin], page: 1, more: true};

test('a failed request keeps the market list, but empties what the coin picker offers', () => {
  const market = CoinsReducer(CoinsReducer(undefined, coinsListSuccessAction(page)), coinsListErrorAction());
  const picker = PortfolioReducer(
    PortfolioReducer(undefined, folioCoinsListSuccessAction(page)),
    folioCoinsListErrorAction(),
  );
  // `toBe` asks for the very same object, so a failure that copied the page would fail here too.
  expect(market.coins_list_payload).toBe(page);
  expect(picker.folio_coins_list_payload).toEqual({});
});

// The state may hold an empty object instead of a list, and `listOf` has to make `[]` of it, so
// that callers can iterate either way.
test.each([
  ['a record', {}, []],
  ['an empty list', [], []],
  ['coins', [bitcoin], [bitcoin]],
])('a search that holds %s finds as much', (_, stored, found) => {
  expect(listOf(CoinsReducer(undefined, coinsSearchSuccessAction(stored)).search_payload)).toEqual(found);
});

test('a purge empties both slices', () => {
  const market = CoinsReducer(undefined, coinsListSuccessAction(page));
  const held = PortfolioReducer(
    undefined,
    portfolioReducerSetParam({key: 'info_payload', value: {1: bitcoin}}),
  );
  expect(CoinsReducer(market, coinsPurge()).coins_list_payload).toEqual({});
  // The purge comes from the coins slice, yet the portfolio reducer has to answer to its type as
  // well.
  expect(PortfolioReducer(held, coinsPurge()).info_payload).toEqual({});
});

test('a tap on an exchange waits for the connection', () => {
  expect(coinsExchangeClickRequestAction({coin_id: 1, exchange_id: 2})).toEqual({
    type: 'COINS_EXCHANGE_CLICK_REQUEST',
    exchange_click_data: {coin_id: 1, exchange_id: 2},
    meta: {queueIfOffline: true},
  });
});
