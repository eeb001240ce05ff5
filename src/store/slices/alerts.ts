/*
 * Keeps track of the requests about alerts and of what they brought. A request kind has one
 * creator for asking, one for success and one for failure; the first may carry data to send, the
 * second an answer under a field ending in `_payload`. The reducer ties the three to their flags
 * by a stem such as `global_list`. Alerts on the whole market and alerts on coins have kinds and
 * fields of their own.
 */
import type {AlertAction, CoinAlert, GlobalAlert, GlobalParameter, SentAlert} from '#/types/alerts';
import type {Nothing} from '../core/fields';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

/**
 * One action on an alert that exists. Market and coin alerts share this form, so only the creator
 * that is used tells which of them `id` belongs to.
 */
type Change = {id: number; action: AlertAction};

// On figures of the whole market

type NewGlobalAlert = SentAlert & {global_id: number};

export const alertsGetGlobalRequestAction = action('ALERTS_GET_GLOBAL_REQUEST', 'get_global_data')<Nothing>();
export const alertsGetGlobalSuccessAction = action('ALERTS_GET_GLOBAL_SUCCESS', 'get_global_payload')<
  GlobalParameter[]
>();
export const alertsGetGlobalErrorAction = signal('ALERTS_GET_GLOBAL_ERROR');

/** `generate` makes the server set up its usual alerts. */
export const alertsGlobalListRequestAction = action('ALERTS_GLOBAL_LIST_REQUEST', 'global_list_data')<{
  /**
   * Text, not a boolean: the string 'false' is truthy, so a plain truth test would take it for a
   * yes.
   */
  generate?: 'true' | 'false';
}>();
export const alertsGlobalListSuccessAction = action('ALERTS_GLOBAL_LIST_SUCCESS', 'global_list_payload')<
  GlobalAlert[]
>();
export const alertsGlobalListErrorAction = signal('ALERTS_GLOBAL_LIST_ERROR');

export const alertsGlobalCreateRequestAction = action(
  'ALERTS_GLOBAL_CREATE_REQUEST',
  'global_create_data',
)<NewGlobalAlert>();
/**
 * Success brings no alert along, so it can't add the new one to `global_list_payload`; that takes
 * an answer to the list request.
 */
export const alertsGlobalCreateSuccessAction = signal('ALERTS_GLOBAL_CREATE_SUCCESS');
export const alertsGlobalCreateErrorAction = signal('ALERTS_GLOBAL_CREATE_ERROR');

/**
 * An edit has the form of a new alert plus the `id` of the one to change; it isn't a partial
 * record.
 */
export const alertsGlobalEditRequestAction = action('ALERTS_GLOBAL_EDIT_REQUEST', 'global_edit_data')<
  NewGlobalAlert & {id: number}
>();
export const alertsGlobalEditSuccessAction = signal('ALERTS_GLOBAL_EDIT_SUCCESS');
export const alertsGlobalEditErrorAction = signal('ALERTS_GLOBAL_EDIT_ERROR');

export const alertsGlobalActionsRequestAction = action(
  'ALERTS_GLOBAL_ACTIONS_REQUEST',
  'global_action_data',
)<Change>();
export const alertsGlobalActionsSuccessAction = signal('ALERTS_GLOBAL_ACTIONS_SUCCESS');
export const alertsGlobalActionsErrorAction = signal('ALERTS_GLOBAL_ACTIONS_ERROR');

// On the price of a coin

export const alertsCoinsListRequestAction = signal('ALERTS_COINS_LIST_REQUEST');
export const alertsCoinsListSuccessAction = action('ALERTS_COINS_LIST_SUCCESS', 'coins_list_payload')<
  CoinAlert[]
>();
export const alertsCoinsListErrorAction = signal('ALERTS_COINS_LIST_ERROR');

export const alertsCoinsCreateRequestAction = action('ALERTS_COINS_CREATE_REQUEST', 'coins_create_data')<
  SentAlert & {coin_id: number}
>();
export const alertsCoinsCreateSuccessAction = signal('ALERTS_COINS_CREATE_SUCCESS');
export const alertsCoinsCreateErrorAction = signal('ALERTS_COINS_CREATE_ERROR');

export const alertsCoinsEditRequestAction = action('ALERTS_COINS_EDIT_REQUEST', 'coins_edit_data')<
  SentAlert & {id: number}
>();
export const alertsCoinsEditSuccessAction = signal('ALERTS_COINS_EDIT_SUCCESS');
export const alertsCoinsEditErrorAction = signal('ALERTS_COINS_EDIT_ERROR');

export const alertsCoinsActionsRequestAction = action(
  'ALERTS_COINS_ACTIONS_REQUEST',
  'coins_action_data',
)<Change>();
export const alertsCoinsActionsSuccessAction = signal('ALERTS_COINS_ACTIONS_SUCCESS');
export const alertsCoinsActionsErrorAction = signal('ALERTS_COINS_ACTIONS_ERROR');

/** The alerts of each coin, by its id. */
type AlertsByCoin = Record<number, CoinAlert[]>;

/**
 * Asks for one coin, yet the answer is a record by coin id, the form that `by_coin_payload` has.
 */
export const alertsByCoinRequestAction = action('ALERTS_BY_COIN_REQUEST', 'by_coin_data')<{
  coin_id: number;
}>();
export const alertsByCoinSuccessAction = action('ALERTS_BY_COIN_SUCCESS', 'by_coin_payload')<AlertsByCoin>();
export const alertsByCoinErrorAction = signal('ALERTS_BY_COIN_ERROR');

/**
 * Each stem needs its `idle` flags here, and a payload field if its success carries data.
 * `coins_list_payload` starts as `{}` and not as a list, so readers must tell the two apart first.
 */
const initialState = {
  ...idle('get_global'),
  get_global_payload: [] as GlobalParameter[],
  ...idle('global_list'),
  global_list_payload: [] as GlobalAlert[],
  ...idle('global_create'),
  ...idle('global_edit'),
  ...idle('global_action'),
  ...idle('coins_list'),
  coins_list_payload: {} as CoinAlert[] | Nothing,
  ...idle('coins_create'),
  ...idle('coins_edit'),
  ...idle('coins_action'),
  ...idle('by_coin'),
  by_coin_payload: {} as AlertsByCoin,
};
export type AlertsState = typeof initialState;

const kind = requestKind<AlertsState>();

/**
 * The stem follows the state's fields, not the action's name: ALERTS_GLOBAL_ACTIONS_SUCCESS goes
 * with `global_action`, without the s.
 */
export const AlertsReducer = reducer(initialState, {
  ...kind(alertsGetGlobalSuccessAction, 'get_global'),
  ...kind(alertsGlobalListSuccessAction, 'global_list'),
  ...kind(alertsGlobalCreateSuccessAction, 'global_create'),
  ...kind(alertsGlobalEditSuccessAction, 'global_edit'),
  ...kind(alertsGlobalActionsSuccessAction, 'global_action'),
  ...kind(alertsCoinsListSuccessAction, 'coins_list'),
  ...kind(alertsCoinsCreateSuccessAction, 'coins_create'),
  ...kind(alertsCoinsEditSuccessAction, 'coins_edit'),
  ...kind(alertsCoinsActionsSuccessAction, 'coins_action'),
  ...kind(alertsByCoinSuccessAction, 'by_coin'),
});
