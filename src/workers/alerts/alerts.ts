/*
 * Carries alert requests to the API and puts cleaned answers into the store. Changes are noted
 * with ownChanges and the lists are read through settled, so a list asked for during a change
 * shows its result. Coin alerts and global alerts are tracked separately. Actions on an existing
 * alert also take turns, so that quick taps on the same alert arrive in order.
 */
import {put} from 'typed-redux-saga';
import * as api from '#/api/alerts';
import * as alerts from '#/store/slices/alerts';
import type {AlertAction, CoinAlert} from '#/types/alerts';
import {partOf, recordsOf} from '../checks/recordOf';
import {oneByOne} from '../oneByOne';
import {ownChanges} from '../ownChanges';
import {tellSuccess, tellingFailure} from '../tellUser';
import {ask, plain, worker} from '../worker';

const {coinAlerts, globalAlerts} = ownChanges;

/** The alerts of an answer. One that names no coin can be shown nowhere. */
export const coinAlertsOf = (list: CoinAlert[] | null | undefined) =>
  recordsOf(list).filter(({coin}) => partOf(coin).id !== undefined);

/** The alerts of each coin, in the order of the list. */
function alertsByCoin(list: CoinAlert[]) {
  const groups: Record<number, CoinAlert[]> = {};
  // Reads the coin's id unchecked, so the list must have passed coinAlertsOf first; an alert
  // without a coin would throw here.
  for (const alert of list) (groups[alert.coin.id] ??= []).push(alert);
  return groups;
}

const listCoinAlerts = coinAlerts.settled(api.alertsCoinsList);
const coinsList = worker(
  alerts.alertsCoinsListRequestAction,
  alerts.alertsCoinsListErrorAction,
  function* () {
    const data = coinAlertsOf(yield* ask(listCoinAlerts));
    yield* put(alerts.alertsByCoinSuccessAction(alertsByCoin(data)));
    return alerts.alertsCoinsListSuccessAction(data);
  },
);

export const tellDeleted = (action: AlertAction | 'edit') => {
  if (action === 'delete') tellSuccess('alerts.successDelete');
};

/**
 * Built once, outside the worker, because oneByOne keeps its turns in a map of its own: a new one
 * per request would put nothing in order. Two actions on alert 7 follow each other, while one on
 * alert 8 has its own turn. As noting is outermost, an action still waiting for its turn is
 * covered too.
 */
const actOnCoinAlert = coinAlerts.noting(oneByOne(tellingFailure(api.alertsCoinsActions), ({id}) => id));
const changeCoinAlert = worker(
  alerts.alertsCoinsActionsRequestAction,
  alerts.alertsCoinsActionsErrorAction,
  function* (asked) {
    yield* ask(actOnCoinAlert, asked);
    tellDeleted(asked.action);
    return alerts.alertsCoinsActionsSuccessAction();
  },
);

/**
 * Has its own map of turns, so a global alert and a coin alert with the same id don't wait for
 * each other.
 */
const actOnGlobalAlert = globalAlerts.noting(oneByOne(tellingFailure(api.alertsGlobalActions), ({id}) => id));
const changeGlobalAlert = worker(
  alerts.alertsGlobalActionsRequestAction,
  alerts.alertsGlobalActionsErrorAction,
  function* (asked) {
    yield* ask(actOnGlobalAlert, asked);
    tellDeleted(asked.action);
    return alerts.alertsGlobalActionsSuccessAction();
  },
);

/**
 * Creations and edits tell their failure from within the request, since a newer request can drop
 * the outcome of an earlier one.
 */
export const latest = [
  coinsList,
  plain(alerts, 'alertsCoinsCreate', tellingFailure(coinAlerts.noting(api.alertsCoinsCreate))),
  plain(alerts, 'alertsCoinsEdit', tellingFailure(coinAlerts.noting(api.alertsCoinsEdit))),
  plain(alerts, 'alertsGetGlobal', api.alertsGetGlobal, recordsOf),
  plain(alerts, 'alertsGlobalList', globalAlerts.settled(api.alertsGlobalList), recordsOf),
  plain(alerts, 'alertsGlobalCreate', tellingFailure(globalAlerts.noting(api.alertsGlobalCreate))),
  plain(alerts, 'alertsGlobalEdit', tellingFailure(globalAlerts.noting(api.alertsGlobalEdit))),
];

export const every = [changeCoinAlert, changeGlobalAlert];
