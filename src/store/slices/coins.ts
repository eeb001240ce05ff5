/*
 * Keeps what the server tells about the coin market, together with the progress of each request
 * for it. A request runs through three actions, REQUEST, SUCCESS and ERROR, and the reducer turns
 * these into the fetching and error fields and the payload of that request. The names tie it
 * together: the prefix given to `idle` is the one given to `kind`, and a success carries its
 * payload under the name of the state field. A purge takes everything back to the start.
 */
import type {
  ChartQuery,
  CoinInfoQuery,
  CoinItem,
  CoinsById,
  CoinSearchQuery,
  CoinsQuery,
  CurrencyList,
  ExchangesQuery,
  GlobalFigures,
  HeldCoins,
} from '#/types/coins';
import type {Nothing} from '../core/fields';
import {queued} from '../core/queued';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

/**
 * The second argument names the field in which the payload travels: `coinsListSuccessAction(page)`
 * gives `{type: 'COINS_LIST_SUCCESS', coins_list_payload: page}`. Renaming it in a success means
 * renaming the state field too.
 */
export const coinsListRequestAction = action('COINS_LIST_REQUEST', 'list_data')<CoinsQuery>();
export const coinsListSuccessAction = action('COINS_LIST_SUCCESS', 'coins_list_payload')<HeldCoins>();
export const coinsListErrorAction = signal('COINS_LIST_ERROR');

export const coinsGlobalRequestAction = action('COINS_GLOBAL_REQUEST', 'global_data')<{currency: string}>();
export const coinsGlobalSuccessAction = action('COINS_GLOBAL_SUCCESS', 'global_payload')<GlobalFigures>();
export const coinsGlobalErrorAction = signal('COINS_GLOBAL_ERROR');

export const coinsCurrenciesRequestAction = action('COINS_CURRENCIES_REQUEST', 'currencies_data')<{
  update?: number;
}>();
export const coinsCurrenciesSuccessAction = action(
  'COINS_CURRENCIES_SUCCESS',
  'currencies_payload',
)<CurrencyList>();
export const coinsCurrenciesErrorAction = signal('COINS_CURRENCIES_ERROR');

export const coinsSearchRequestAction = action('COINS_SEARCH_REQUEST', 'search_data')<CoinSearchQuery>();
/**
 * An empty object is accepted beside a list, so whoever reads `search_payload` can't rely on array
 * methods without converting it first.
 */
export const coinsSearchSuccessAction = action('COINS_SEARCH_SUCCESS', 'search_payload')<
  CoinItem[] | Nothing
>();
export const coinsSearchErrorAction = signal('COINS_SEARCH_ERROR');

export const coinsInfoRequestAction = action('COINS_INFO_REQUEST', 'info_data')<CoinInfoQuery>();
export const coinsInfoSuccessAction = action('COINS_INFO_SUCCESS', 'info_payload')<CoinsById>();
export const coinsInfoErrorAction = signal('COINS_INFO_ERROR');

// Charts and exchange prices go to files; their successes only say that the file is written.

export const coinsExchangePricesRequestAction = action(
  'COINS_EXCHANGE_PRICES_REQUEST',
  'exchange_data',
)<ExchangesQuery>();
export const coinsExchangePricesSuccessAction = action(
  'COINS_EXCHANGE_PRICES_SUCCESS',
  'exchange_prices_payload',
)<Nothing>();
export const coinsExchangePricesErrorAction = signal('COINS_EXCHANGE_PRICES_ERROR');

export const coinsChartRequestAction = action('COINS_CHART_REQUEST', 'chart_data')<ChartQuery>();
export const coinsChartSuccessAction = action('COINS_CHART_SUCCESS', 'chart_payload')<Nothing>();
export const coinsChartErrorAction = signal('COINS_CHART_ERROR');

/**
 * `queued` adds `meta: {queueIfOffline: true}` to the action and leaves its type and data as they
 * are. It is the one action of this slice that is marked so.
 */
export const coinsExchangeClickRequestAction = queued(
  action('COINS_EXCHANGE_CLICK_REQUEST', 'exchange_click_data')<{coin_id: number; exchange_id: number}>(),
);
export const coinsExchangeClickSuccessAction = signal('COINS_EXCHANGE_CLICK_SUCCESS');
export const coinsExchangeClickErrorAction = signal('COINS_EXCHANGE_CLICK_ERROR');

/** Also empties the other slices that keep what the server can send again. */
export const coinsPurge = signal('PURGE');

/**
 * Most payloads begin as an empty object, not as null, so a check for null doesn't tell whether
 * anything has been loaded. Only the currencies begin as null.
 */
const initialState = {
  ...idle('coins_list'),
  coins_list_payload: {} as HeldCoins,
  ...idle('exchange_prices'),
  exchange_prices_payload: {} as Nothing,
  ...idle('global'),
  global_payload: {} as GlobalFigures,
  ...idle('currencies'),
  /** Until it is loaded, the currencies of the start data hold. */
  currencies_payload: null as CurrencyList | null,
  ...idle('search'),
  search_payload: {} as CoinItem[] | Nothing,
  ...idle('info'),
  info_payload: {} as CoinsById,
  ...idle('chart'),
  chart_payload: {} as Nothing,
  ...idle('exchange_click'),
};
export type CoinsState = typeof initialState;

/**
 * The state type is given in a call of its own, so that TypeScript can still infer the rest from
 * the arguments of each `kind(...)` below.
 */
const kind = requestKind<CoinsState>();

export const CoinsReducer = reducer(initialState, {
  ...kind(coinsListSuccessAction, 'coins_list'),
  ...kind(coinsExchangePricesSuccessAction, 'exchange_prices'),
  ...kind(coinsGlobalSuccessAction, 'global'),
  ...kind(coinsCurrenciesSuccessAction, 'currencies'),
  ...kind(coinsSearchSuccessAction, 'search'),
  ...kind(coinsInfoSuccessAction, 'info'),
  ...kind(coinsChartSuccessAction, 'chart'),
  ...kind(coinsExchangeClickSuccessAction, 'exchange_click'),
  // The copy is shallow: the empty payloads are the same objects as in `initialState`. Changing
  // one in place would spoil later purges, so payloads have to be replaced. The fetching and error
  // fields go back to idle as well.
  PURGE: () => ({...initialState}),
});
