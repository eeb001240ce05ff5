import type {Action} from 'redux';
import {all, call, put, takeEvery, takeLatest} from 'typed-redux-saga';
import {connectClients} from '#/api/client/services';
import {utils} from '#/utils';
import * as coins from './coins';

connectClients(utils);

type Workers = Record<`${string}_REQUEST`, (action: any) => Generator>;

/** Loading and searching: a newer request takes the place of a running one, whose answer is then not used. */
const latest: Workers = {
  COINS_LIST_REQUEST: coins.coinsList,
  COINS_EXCHANGE_PRICES_REQUEST: coins.coinsExchangePrices,
  COINS_GLOBAL_REQUEST: coins.coinsGlobal,
  COINS_CURRENCIES_REQUEST: coins.coinsCurrencies,
  COINS_SEARCH_REQUEST: coins.coinsSearch,
  COINS_CHART_REQUEST: coins.coinsChart,
  FOLIO_COINS_LIST_REQUEST: coins.folioCoinsList,
  FOLIO_COINS_INFO_REQUEST: coins.folioCoinsInfo,
};

/** What runs to its end whatever is asked after it: details that load side by side, and all that a user did. */
const every: Workers = {
  COINS_INFO_REQUEST: coins.coinsInfo,
  COINS_EXCHANGE_CLICK_REQUEST: coins.coinsExchangeClick,
};

/** An unexpected fault ends in the error action too, so that no request seems to run for ever. */
const guarded = (worker: Workers[`${string}_REQUEST`]) =>
  function* (action: Action<string>) {
    try {
      yield* call(worker, action);
    } catch (error) {
      utils.metricaReportError('APP', `${action.type}; ${error}`);
      yield* put({type: action.type.replace(/REQUEST$/, 'ERROR')});
    }
  };

/** Hands each request action to its worker, for the whole run. */
export function* rootWorker() {
  yield* all([
    ...Object.entries(latest).map(([type, worker]) => takeLatest(type, guarded(worker))),
    ...Object.entries(every).map(([type, worker]) => takeEvery(type, guarded(worker))),
  ]);
}
