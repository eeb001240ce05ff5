import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/coins';
import * as coins from '#/store/slices/coins';
import * as picker from '#/store/slices/portfolio';
import type {RootState} from '#/store/store';
import {utils} from '#/utils';
import {withCoins, withNewerCoins, withPage} from './coinPages';
import {recordOf, recordsOf} from './recordOf';
import {plain, worker} from './worker';

const market = ({coins}: RootState) => coins;
const picked = ({portfolio}: RootState) => portfolio;

// Lists are read after the answer: other pages may have arrived meanwhile.

const list = worker(coins.coinsListRequestAction, coins.coinsListErrorAction, function* (query) {
  const answer = yield* call(api.getCoinsList, query);
  if (!answer.ok) return coins.coinsListErrorAction();
  const {coins_list_payload} = yield* select(market);
  const {sort_by, sort_dir} = query;
  const held = withPage(coins_list_payload, answer.data, query.page);
  return coins.coinsListSuccessAction({...held, sort_by, sort_dir});
});

const details = worker(coins.coinsInfoRequestAction, coins.coinsInfoErrorAction, function* (query) {
  const answer = yield* call(api.getCoinInfo, query);
  if (!answer.ok) return coins.coinsInfoErrorAction();
  const {coins_list_payload, info_payload} = yield* select(market);
  const listed = withNewerCoins(coins_list_payload, answer.data);
  if (listed !== coins_list_payload) yield* put(coins.coinsListSuccessAction(listed));
  return coins.coinsInfoSuccessAction(withCoins(info_payload, answer.data));
});

const currencies = worker(
  coins.coinsCurrenciesRequestAction,
  coins.coinsCurrenciesErrorAction,
  function* (query) {
    const answer = yield* call(api.getCurrencies, query);
    if (!answer.ok) return coins.coinsCurrenciesErrorAction();
    const items = recordsOf(recordOf(answer.data).items);
    // Without rates every amount would be 0.
    return items.length
      ? coins.coinsCurrenciesSuccessAction({...answer.data, items})
      : coins.coinsCurrenciesErrorAction();
  },
);

// Charts and exchange prices go to files. One that can't be written ends in the error action, like any other fault.

const chart = worker(coins.coinsChartRequestAction, coins.coinsChartErrorAction, function* (query) {
  const answer = yield* call(api.getCoinChart, query);
  if (!answer.ok) return coins.coinsChartErrorAction();
  yield* call(utils.cacheChart, {...query, values: answer.data.values});
  return coins.coinsChartSuccessAction({});
});

const exchanges = worker(
  coins.coinsExchangePricesRequestAction,
  coins.coinsExchangePricesErrorAction,
  function* (query) {
    const answer = yield* call(api.getCoinExchangeStats, query);
    if (!answer.ok) return coins.coinsExchangePricesErrorAction();
    yield* call(utils.cacheExchanges, {...query, values: answer.data});
    return coins.coinsExchangePricesSuccessAction({});
  },
);

const pickerList = worker(
  picker.folioCoinsListRequestAction,
  picker.folioCoinsListErrorAction,
  function* (query) {
    const answer = yield* call(api.getCoinsList, query);
    if (!answer.ok) return picker.folioCoinsListErrorAction();
    const {folio_coins_list_payload} = yield* select(picked);
    return picker.folioCoinsListSuccessAction(withPage(folio_coins_list_payload, answer.data, query.page));
  },
);

const pickerDetails = worker(
  picker.folioCoinsInfoRequestAction,
  picker.folioCoinsInfoErrorAction,
  function* (query) {
    const answer = yield* call(api.getCoinInfo, query);
    if (!answer.ok) return picker.folioCoinsInfoErrorAction();
    const {info_payload} = yield* select(picked);
    return picker.folioCoinsInfoSuccessAction(withCoins(info_payload, answer.data));
  },
);

export const latest = [
  list,
  exchanges,
  plain(coins, 'coinsGlobal', api.getCoinsGlobal),
  currencies,
  plain(coins, 'coinsSearch', api.searchCoins),
  chart,
  pickerList,
  pickerDetails,
];

export const every = [details, plain(coins, 'coinsExchangeClick', api.onGoToExchange)];
