/*
 * Answers coin requests by calling the API and merging what comes back into the market and
 * portfolio slices. A worker asks first, selects the held state afterwards and returns a success
 * action with both joined. Details for the market also renew rows of its list, whereas the
 * picker's workers write to the portfolio slice alone. Charts and exchange prices end up in files.
 */
import isEqual from 'fast-deep-equal';
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/coins';
import {listOf} from '#/store/core/fields';
import {selectors} from '#/store/selectors';
import * as coins from '#/store/slices/coins';
import * as picker from '#/store/slices/portfolio';
import type {RootState} from '#/store/store';
import type {CandlePoint, ChartData, LinePoint} from '#/types/coins';
import {utils} from '#/utils';
import {filledOf, recordOf, recordsOf} from '../checks/recordOf';
import {ask, plain, worker} from '../worker';
import {ratedOf, withCoinPage, withCoins, withNewerCoins, withRates} from './coinPages';

const market = ({coins}: RootState) => coins;
const picked = ({portfolio}: RootState) => portfolio;

// Lists are read after the answer: other pages may have arrived meanwhile.

const list = worker(coins.coinsListRequestAction, coins.coinsListErrorAction, function* (query) {
  // Spreading null gives an empty object without complaint, so the answer goes through filledOf
  // before it is spread below.
  const data = filledOf(yield* ask(api.getCoinsList, query));
  const {currency, page, sort_by, sort_dir} = query;
  const {coins_list_payload} = yield* select(market);
  // Currency and order come after the data and so win over it: the list states what was asked for,
  // and withStartCoins relies on that order to decide whether the list may be replaced.
  const answer = {...data, currency, sort_by, sort_dir};
  // A page that no longer fits is dropped here. If the list has begun anew and holds page 1, a
  // late page 4 gives back the held list itself.
  return coins.coinsListSuccessAction(withCoinPage(coins_list_payload, answer, page));
});

const details = worker(coins.coinsInfoRequestAction, coins.coinsInfoErrorAction, function* (query) {
  const data = yield* ask(api.getCoinInfo, query);
  const {coins_list_payload, info_payload} = yield* select(market);
  const listed = withNewerCoins(coins_list_payload, recordsOf(data));
  // Put only when a row has really changed, as withNewerCoins returns the same object otherwise.
  // Coins without a row don't enter the list.
  if (listed !== coins_list_payload) yield* put(coins.coinsListSuccessAction(listed));
  // Unlike the list, the records also take coins that weren't held: with 1 held, an answer about 2
  // leaves both.
  return coins.coinsInfoSuccessAction(withCoins(info_payload, data));
});

const currencies = worker(
  coins.coinsCurrenciesRequestAction,
  coins.coinsCurrenciesErrorAction,
  function* (query) {
    const data = yield* ask(api.getCurrencies, query);
    const {items} = recordOf(data);
    // Rates must be above 0 to count, so a list of names with null rates ends as an error and
    // never reaches the merge.
    if (!ratedOf(items).length) return coins.coinsCurrenciesErrorAction();
    const known = yield* select(selectors.currencies);
    // Only the items are merged with the known ones; other fields are the answer's.
    return coins.coinsCurrenciesSuccessAction({...data, items: withRates(known, items)});
  },
);

const search = worker(coins.coinsSearchRequestAction, coins.coinsSearchErrorAction, function* (query) {
  const data = yield* ask(api.searchCoins, query);
  return coins.coinsSearchSuccessAction(recordsOf(data));
});

// Charts and exchange prices go to files. One that can't be written ends in the error action, like any other fault.

const chart = worker(coins.coinsChartRequestAction, coins.coinsChartErrorAction, function* (query) {
  const data = yield* ask(api.getCoinChart, query);
  const values = recordsOf<LinePoint | CandlePoint>(data.values) as ChartData;
  // The values have to be written before the success action, which carries nothing and merely
  // tells that they can be read.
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
    const data = filledOf(yield* ask(api.getCoinsList, query));
    const {folio_coins_list_payload} = yield* select(picked);
    // The picker's list takes neither order nor currency from the query, only the page, which
    // decides whether the answer is appended or replaces the list.
    return picker.folioCoinsListSuccessAction(withCoinPage(folio_coins_list_payload, data, query.page));
  },
);

const pickerDetails = worker(
  picker.folioCoinsInfoRequestAction,
  picker.folioCoinsInfoErrorAction,
  function* (query) {
    const data = yield* ask(api.getCoinInfo, query);
    const {info_payload, unlisted_coins} = yield* select(picked);
    const records = withCoins(info_payload, data);
    const asked = [...new Set([...listOf(unlisted_coins), ...query.ids])];
    // A coin is unlisted as long as no record of it is held, so an older record keeps it off the
    // note even if this answer lacks it.
    const value = asked.filter(id => !(id in records));
    // An odd body must not mark every asked coin as missing, and an equal list isn't put again.
    if (Array.isArray(data) && !isEqual(value, unlisted_coins))
      yield* put(picker.portfolioReducerSetParam({key: 'unlisted_coins', value}));
    return picker.folioCoinsInfoSuccessAction(records);
  },
);

/**
 * These follow the newest request: of two for the market list, the later one counts even if the
 * earlier answer comes last.
 */
export const latest = [
  list,
  exchanges,
  plain(coins, 'coinsGlobal', api.getCoinsGlobal, filledOf),
  currencies,
  search,
  chart,
  pickerList,
  plain(coins, 'coinsExchangeClick', api.onGoToExchange),
];

// Each answer may be about other coins.
export const every = [details, pickerDetails];
