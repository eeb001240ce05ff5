import type {CoinInfoQuery, CoinPage, CoinsById, CoinsQuery} from '#/types/coins';
import {setParam, type Param} from '../core/fields';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

type CoinList = Partial<CoinPage>;

export const folioCoinsListRequestAction = action(
  'FOLIO_COINS_LIST_REQUEST',
  'folio_list_data',
)<CoinsQuery>();
export const folioCoinsListSuccessAction = action(
  'FOLIO_COINS_LIST_SUCCESS',
  'folio_coins_list_payload',
)<CoinList>();
export const folioCoinsListErrorAction = signal('FOLIO_COINS_LIST_ERROR');

export const folioCoinsInfoRequestAction = action('FOLIO_COINS_INFO_REQUEST', 'info_data')<CoinInfoQuery>();
export const folioCoinsInfoSuccessAction = action('FOLIO_COINS_INFO_SUCCESS', 'info_payload')<CoinsById>();
export const folioCoinsInfoErrorAction = signal('FOLIO_COINS_INFO_ERROR');

export const portfolioReducerSetParam = action('PORTFOLIO_REDUCER_SET_PARAM', 'reducer_params')<
  Param<PortfolioState>
>();

export const folioPurge = signal('PURGE');

export type PortfolioState = {
  folio_coins_list_fetching: boolean;
  folio_coins_list_error: boolean;
  /** What the picker of new coins offers: the pages loaded so far as one. */
  folio_coins_list_payload: CoinList;
  /** The coins held in portfolios; kept over restarts, so that they are there before the server answers. */
  info_payload: CoinsById;
  /** Coins that the market didn't know when it was last asked: nobody waits for their records. */
  unlisted_coins: number[];
  // absent until the first request
  info_fetching?: boolean;
  info_error?: boolean;
};

const initialState: PortfolioState = {
  ...idle('folio_coins_list'),
  folio_coins_list_payload: {},
  info_payload: {},
  unlisted_coins: [],
};

const kind = requestKind<PortfolioState>();
const list = kind(folioCoinsListSuccessAction, 'folio_coins_list');

export const PortfolioReducer = reducer(initialState, {
  ...list,
  FOLIO_COINS_LIST_ERROR: (state, error) => ({
    ...list.FOLIO_COINS_LIST_ERROR(state, error),
    folio_coins_list_payload: {},
  }),
  ...kind(folioCoinsInfoSuccessAction, 'info'),
  PORTFOLIO_REDUCER_SET_PARAM: setParam<PortfolioState>(),
  PURGE: () => ({...initialState}),
});
