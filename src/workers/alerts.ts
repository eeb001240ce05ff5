/*
 * Connects the alert requests of the store with the calls of the alerts API and hands the outcomes
 * back as actions. Coin alerts are stored in two forms from one answer, grouped by coin and as the
 * plain list. Simple requests go through plain, while actions on an existing alert have workers of
 * their own because a deletion is also told to the user.
 */
import {put} from 'typed-redux-saga';
import * as api from '#/api/alerts';
import * as alerts from '#/store/slices/alerts';
import type {AlertAction, CoinAlert} from '#/types/alerts';
import {utils} from '#/utils';
import {ask, plain, worker} from './worker';

/** The alerts of each coin, in the order of the list. */
export function alertsByCoin(list: CoinAlert[]) {
  const groups: Record<number, CoinAlert[]> = {};
  // The first alert of a coin opens its group: alerts a, b and c of coins 1, 2 and 1 give 1: a, c
  // and 2: b.
  for (const alert of list) (groups[alert.coin.id] ??= []).push(alert);
  return groups;
}

const coinsList = worker(
  alerts.alertsCoinsListRequestAction,
  alerts.alertsCoinsListErrorAction,
  function* () {
    const data = yield* ask(api.alertsCoinsList);
    // The groups are put before the success action is returned, so they are in place once the
    // request counts as done.
    yield* put(alerts.alertsByCoinSuccessAction(alertsByCoin(data)));
    return alerts.alertsCoinsListSuccessAction(data);
  },
);

export const tellDeleted = (action: AlertAction | 'edit') => {
  if (action === 'delete')
    utils.informUser({type: 'success', message: utils.translate('alerts.successDelete')});
};

const changeCoinAlert = worker(
  alerts.alertsCoinsActionsRequestAction,
  alerts.alertsCoinsActionsErrorAction,
  function* (asked) {
    yield* ask(api.alertsCoinsActions, asked);
    tellDeleted(asked.action);
    return alerts.alertsCoinsActionsSuccessAction();
  },
);

const changeGlobalAlert = worker(
  alerts.alertsGlobalActionsRequestAction,
  alerts.alertsGlobalActionsErrorAction,
  function* (asked) {
    yield* ask(api.alertsGlobalActions, asked);
    tellDeleted(asked.action);
    return alerts.alertsGlobalActionsSuccessAction();
  },
);

export const latest = [
  coinsList,
  plain(alerts, 'alertsCoinsCreate', api.alertsCoinsCreate),
  plain(alerts, 'alertsCoinsEdit', api.alertsCoinsEdit),
  plain(alerts, 'alertsGetGlobal', api.alertsGetGlobal),
  plain(alerts, 'alertsGlobalList', api.alertsGlobalList),
  plain(alerts, 'alertsGlobalCreate', api.alertsGlobalCreate),
  plain(alerts, 'alertsGlobalEdit', api.alertsGlobalEdit),
];

export const every = [changeCoinAlert, changeGlobalAlert];
