import isEqual from 'fast-deep-equal';
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/coins';
import {listOf} from '#/store/fields';
import {selectors} from '#/store/selectors';
import * as coins from '#/store/slices/coins';
import * as picker from '#/store/slices/portfolio';
import type {RootState} from '#/store/store';
import type {CandlePoint, ChartData, CoinItem, LinePoint} from '#/types/coins';
import {utils} from '#/utils';
import {withCoins, withLoadedPart, withNewerCoins, withOwnCoins, withCoinPage} from './coinPages';
import {filledOf, recordOf, recordsOf} from './recordOf';
import {ask, plain, worker} from './worker';

const market = ({coins}: RootState) => coins;
const marketCurrency = ({app}: RootState) => app.active_sort.sort_modal_currency;
const picked = ({portfolio}: RootState) => portfolio;

/** Prices from the market are the portfolios', too, so that both show the newest ones that the device holds. */
function* tellPortfolios(coins: CoinItem[] | undefined) {
  const {info_payload} = yield* select(picked);
  const value = withOwnCoins(info_payload, coins);
  if (value !== info_payload) yield* put(picker.portfolioReducerSetParam({key: 'info_payload', value}));
}

/** Newer prices are the market list's, too. */
function* tellMarket(newer: CoinItem[] | undefined) {
  const {coins_list_payload} = yield* select(market);
  const listed = withNewerCoins(coins_list_payload, recordsOf(newer));
  if (listed !== coins_list_payload) yield* put(coins.coinsListRenewedAction(listed));
}

// Lists are read after the answer: other pages may have arrived meanwhile.

const list = worker(coins.coinsListRequestAction, coins.coinsListErrorAction, function* (query) {
  const data = yield* ask(api.getCoinsList, query);
  const {coins_list_payload} = yield* select(market);
  yield* tellPortfolios(data.items);
  const {page = 1, page_size, sort_by, sort_dir} = query;
  const held = page_size
    ? withLoadedPart(coins_list_payload, data)
    : withCoinPage(coins_list_payload, data, page);
  const loaded_at = page > 1 ? coins_list_payload.loaded_at : Date.now();
  return coins.coinsListSuccessAction({...held, sort_by, sort_dir, loaded_at});
});

const details = worker(coins.coinsInfoRequestAction, coins.coinsInfoErrorAction, function* (query) {
  const data = yield* ask(api.getCoinInfo, query);
  yield* tellMarket(data);
  yield* tellPortfolios(data);
  const {info_payload} = yield* select(market);
  return coins.coinsInfoSuccessAction(withCoins(info_payload, data));
});

const currencies = worker(
  coins.coinsCurrenciesRequestAction,
  coins.coinsCurrenciesErrorAction,
  function* (query) {
    const data = yield* ask(api.getCurrencies, query);
    const rated = recordsOf(recordOf(data).items).filter(({priceUsd}) => priceUsd > 0);
    if (!rated.length) return coins.coinsCurrenciesErrorAction();
    // One that comes without its rate, or not at all, keeps the last: every amount in it would be 0.
    const known = yield* select(selectors.currencies);
    const items = [...new Map([...known, ...rated].map(item => [item.name, item])).values()];
    return coins.coinsCurrenciesSuccessAction({...data, items});
  },
);

const search = worker(coins.coinsSearchRequestAction, coins.coinsSearchErrorAction, function* (query) {
  const data = yield* ask(api.searchCoins, query);
  yield* tellPortfolios(data);
  return coins.coinsSearchSuccessAction(recordsOf(data));
});

// Charts and exchange prices go to files. One that can't be written ends in the error action, like any other fault.

const chart = worker(coins.coinsChartRequestAction, coins.coinsChartErrorAction, function* (query) {
  const data = yield* ask(api.getCoinChart, query);
  const values = recordsOf<LinePoint | CandlePoint>(data.values) as ChartData;
  yield* call(utils.cacheChart, {...query, values});
  return coins.coinsChartSuccessAction({});
});

const exchanges = worker(
  coins.coinsExchangePricesRequestAction,
  coins.coinsExchangePricesErrorAction,
  function* (query) {
    const data = yield* ask(api.getCoinExchangeStats, query);
    yield* call(utils.cacheExchanges, {...query, values: recordsOf(data)});
    return coins.coinsExchangePricesSuccessAction({});
  },
);

const pickerList = worker(
  picker.folioCoinsListRequestAction,
  picker.folioCoinsListErrorAction,
  function* (query) {
    const data = yield* ask(api.getCoinsList, query);
    yield* tellPortfolios(data.items);
    const {folio_coins_list_payload} = yield* select(picked);
    return picker.folioCoinsListSuccessAction(withCoinPage(folio_coins_list_payload, data, query.page));
  },
);

const pickerDetails = worker(
  picker.folioCoinsInfoRequestAction,
  picker.folioCoinsInfoErrorAction,
  function* (query) {
    const data = yield* ask(api.getCoinInfo, query);
    // In another currency the market would go on showing the old price, and take it for the newest.
    if (query.currency === (yield* select(marketCurrency))) yield* tellMarket(data);
    const {info_payload, unlisted_coins} = yield* select(picked);
    const records = withCoins(info_payload, data);
    const asked = [...new Set([...listOf(unlisted_coins), ...query.ids])];
    const value = asked.filter(id => !(id in records));
    if (Array.isArray(data) && !isEqual(value, unlisted_coins))
      yield* put(picker.portfolioReducerSetParam({key: 'unlisted_coins', value}));
    return picker.folioCoinsInfoSuccessAction(records);
  },
);

export const latest = [
  list,
  exchanges,
  plain(coins, 'coinsGlobal', api.getCoinsGlobal, filledOf),
  currencies,
  search,
  chart,
  pickerList,
];

// Each answer may be about other coins.
export const every = [details, pickerDetails, plain(coins, 'coinsExchangeClick', api.onGoToExchange)];
