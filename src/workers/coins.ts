/*
 * Fetches coins, currencies, charts and exchange prices on request and folds each answer into what
 * the store already holds. A worker asks the API, then selects the state, merges the two with the
 * functions of coinPages and returns the success action. Answers that bring coin records also go
 * to the portfolios, and those of details, search and the picker run through tellAll, which renews
 * the market's list and pinned records as well. Charts and exchange prices are written to files
 * instead, and their success actions carry no data.
 */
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
import {
  pricedIn,
  ratedOf,
  withCoinPage,
  withCoins,
  withLoadedPart,
  withNewerPrices,
  withOwnCoins,
  withRates,
} from './coinPages';
import {filledOf, recordOf, recordsOf} from './recordOf';
import {ask, plain, worker} from './worker';

const market = ({coins}: RootState) => coins;
/** The currency that the market shows. */
export const marketCurrency = ({app}: RootState) => app.active_sort.sort_modal_currency || 'USD';
const picked = ({portfolio}: RootState) => portfolio;

/** Prices from the market are the portfolios', too, so that both show the newest ones that the device holds. */
function* tellPortfolios(coins: CoinItem[] | undefined) {
  // This info_payload belongs to the portfolio slice; the market slice has its own records under
  // the same name, which tellAll reads further down.
  const {info_payload} = yield* select(picked);
  const value = withOwnCoins(info_payload, coins);
  // withOwnCoins hands back the very same object when no coin is newer, so comparing identity is
  // enough to spare the store an action.
  if (value !== info_payload) yield* put(picker.portfolioReducerSetParam({key: 'info_payload', value}));
}

/** Newer prices are the portfolios' and the market list's, whoever has asked for them: a coin has one price. */
function* tellAll(newer: CoinItem[] | undefined) {
  yield* tellPortfolios(newer);
  // The answer may have been asked for in another currency than the market shows. A coin that came
  // with USD figures alone gets, for a market in EUR, its price, market cap and volume converted
  // by the rates, and one that still has no price after that is dropped.
  const currency = yield* select(marketCurrency);
  // The rates follow the prices that the portfolios have just got.
  const priced = pricedIn(currency, recordsOf(newer), yield* select(selectors.rates));
  const {coins_list_payload, info_payload} = yield* select(market);
  // The same object comes back when no row is older than its coin, and also when no row has a
  // price in this currency yet and the newer coins wouldn't price them all. With 40 unpriced rows
  // and one newer coin the list stays as it is.
  const listed = withNewerPrices(coins_list_payload, priced, currency);
  if (listed !== coins_list_payload) yield* put(coins.coinsListRenewedAction(listed));
  // Pinned coins may stand far down in the list.
  const held = priced.filter(({id}) => id in info_payload);
  // withOwnCoins takes in coins that are money even if they aren't held. The filter by id before
  // it keeps those out of the market's records, which should hold only what was asked for there.
  const details = withOwnCoins(info_payload, held);
  if (details !== info_payload) yield* put(coins.coinsInfoRenewedAction(details));
}

// Lists are read after the answer: other pages may have arrived meanwhile.

const list = worker(coins.coinsListRequestAction, coins.coinsListErrorAction, function* (query) {
  const data = yield* ask(api.getCoinsList, query);
  const {coins_list_payload} = yield* select(market);
  yield* tellPortfolios(data.items);
  const {page = 1, page_size, sort_by, sort_dir} = query;
  // A query with page_size renews all that is loaded in one answer. With 60 rows held and 40
  // answered, 5 of them new, the 25 held rows that weren't answered follow, and the 65 are cut to
  // 60.
  const held = page_size
    ? withLoadedPart(coins_list_payload, data)
    : withCoinPage(coins_list_payload, data, page);
  // A further page leaves the time alone, so it tells the age of the list's beginning and not of
  // its last page.
  const loaded_at = page > 1 ? coins_list_payload.loaded_at : Date.now();
  // The order is taken from the query, as withStartCoins later reads it to see whether the user
  // has chosen one of his own.
  return coins.coinsListSuccessAction({...held, sort_by, sort_dir, loaded_at});
});

const details = worker(coins.coinsInfoRequestAction, coins.coinsInfoErrorAction, function* (query) {
  const data = yield* ask(api.getCoinInfo, query);
  yield* tellAll(data);
  // Selected after tellAll, so that the records it has just put are merged and not overwritten.
  // Amounts that it converted survive, because an answer of the same age is spread over the held
  // record.
  const {info_payload} = yield* select(market);
  return coins.coinsInfoSuccessAction(withCoins(info_payload, data));
});

const currencies = worker(
  coins.coinsCurrenciesRequestAction,
  coins.coinsCurrenciesErrorAction,
  function* (query) {
    const data = yield* ask(api.getCurrencies, query);
    const {items} = recordOf(data);
    // A rate that is null or 0 doesn't count. An answer without a single usable one is treated as
    // a fault, though the request itself went through.
    if (!ratedOf(items).length) return coins.coinsCurrenciesErrorAction();
    const known = yield* select(selectors.currencies);
    // Currencies are matched by name and keep their places: USD and EUR held, with only EUR
    // answered, give the old USD first and the new EUR second.
    return coins.coinsCurrenciesSuccessAction({...data, items: withRates(known, items)});
  },
);

const search = worker(coins.coinsSearchRequestAction, coins.coinsSearchErrorAction, function* (query) {
  const data = yield* ask(api.searchCoins, query);
  yield* tellAll(data);
  return coins.coinsSearchSuccessAction(recordsOf(data));
});

// Charts and exchange prices go to files. One that can't be written ends in the error action, like any other fault.

const chart = worker(coins.coinsChartRequestAction, coins.coinsChartErrorAction, function* (query) {
  const data = yield* ask(api.getCoinChart, query);
  const values = recordsOf<LinePoint | CandlePoint>(data.values) as ChartData;
  // The query goes into the file's data too, and the success action waits until this call is done.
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
    yield* tellAll(data.items);
    const {folio_coins_list_payload} = yield* select(picked);
    return picker.folioCoinsListSuccessAction(withCoinPage(folio_coins_list_payload, data, query.page));
  },
);

const pickerDetails = worker(
  picker.folioCoinsInfoRequestAction,
  picker.folioCoinsInfoErrorAction,
  function* (query) {
    const data = yield* ask(api.getCoinInfo, query);
    yield* tellAll(data);
    const {info_payload, unlisted_coins} = yield* select(picked);
    const records = withCoins(info_payload, data);
    // Coins noted earlier are checked again along with the asked ones. If 11 and 12 were noted and
    // this answer brings 12, only 11 remains.
    const asked = [...new Set([...listOf(unlisted_coins), ...query.ids])];
    const value = asked.filter(id => !(id in records));
    // Only an array can show that a coin is missing; any other body leaves the note alone. The
    // value is a new array each time, so its content is compared, not its identity.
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
  plain(coins, 'coinsExchangeClick', api.onGoToExchange),
];

// Each answer may be about other coins.
export const every = [details, pickerDetails];
