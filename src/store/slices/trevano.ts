/*
 * Tracks the requests about the account's portfolios, their coins, transactions and alerts. Each
 * kind has a request action with its data, a success and an error; the reducer turns them into a
 * fetching and an error flag per kind. Only two answers are kept, the portfolios and the alerts.
 * The other successes are bare signals, so an edit changes no portfolio in this state until
 * `folioSuccessAction` brings new ones. Nothing is sent from here: the actions only describe what
 * is asked for.
 */
import type {SentAlert} from '#/types/alerts';
import type {ApiFolio, Folio, FolioId, FolioTransaction} from '#/types/folio';
import type {FolioAlert} from '#/types/init';
import type {Nothing} from '../core/fields';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

type AlertsByFolio = Record<string, FolioAlert[]>;
/**
 * As `jsonData` is unknown, a reader has to check its shape before the compiler lets it use a
 * field.
 */
export type FolioRestore = {jsonData: unknown; type: 'new' | 'old'; recreate?: boolean};

/** "sync" leaves the device's list alone; "store" puts the account's version of its portfolios into it. */
type FolioQuery = {action_type: 'sync' | 'store'} | {name: string};
/**
 * Not exported: the wrapper below gives it a default, so that `folioRequestAction()` asks for a
 * sync. `type` and `field` are copied over because a plain arrow function wouldn't have them.
 */
const folioRequest = action('FOLIO_REQUEST', 'folio_data')<FolioQuery>();
/** Loads the account's portfolios or, with a name, creates one. */
export const folioRequestAction = Object.assign(
  (asked: FolioQuery = {action_type: 'sync'}) => folioRequest(asked),
  {type: folioRequest.type, field: folioRequest.field},
);
export const folioSuccessAction = action('FOLIO_SUCCESS', 'folio_payload')<ApiFolio | ApiFolio[] | Nothing>();
export const folioErrorAction = signal('FOLIO_ERROR');

export const folioEditRequestAction = action('FOLIO_EDIT_REQUEST', 'edit_data')<{
  folioId: FolioId;
  action_type: 'main' | 'wipe' | 'erase' | 'edit';
  name?: string;
}>();
export const folioEditSuccessAction = signal('FOLIO_EDIT_SUCCESS');
export const folioEditErrorAction = signal('FOLIO_EDIT_ERROR');

/**
 * The type allows any mix of `action_type` and the optional fields, so the compiler won't notice a
 * transfer without its receiver.
 */
export const folioCoinEditRequestAction = action('FOLIO_COIN_EDIT_REQUEST', 'coin_action_data')<{
  folioId: FolioId;
  coinId: number;
  action_type: 'remove_coin' | 'transfer' | 'update_transactions';
  recieverFolioId?: FolioId;
  transactionsParams?: FolioTransaction[];
}>();
export const folioCoinEditSuccessAction = signal('FOLIO_COIN_EDIT_SUCCESS');
export const folioCoinEditErrorAction = signal('FOLIO_COIN_EDIT_ERROR');

export const folioTransactionRequestAction = action('FOLIO_TRANSACTION_REQUEST', 'transaction_data')<{
  folioId: FolioId;
  coinId: number;
  transactionId: FolioTransaction['uid'];
  /** "update_transactions" deletes the transaction. */
  action_type: 'update_transactions' | 'edit_transaction' | 'transaction_transfer';
  /**
   * One transaction here, but a list in `folioCoinEditRequestAction`.
   */
  transactionsParams?: FolioTransaction;
  recieverFolioId?: FolioId;
}>();
export const folioTransactionSuccessAction = signal('FOLIO_TRANSACTION_SUCCESS');
export const folioTransactionErrorAction = signal('FOLIO_TRANSACTION_ERROR');

/** Lists a portfolio's alerts or, with `params`, creates one. */
export const folioAlertsListRequestAction = action('FOLIO_ALERTS_LIST_REQUEST', 'alerts_list_data')<{
  folioId?: FolioId;
  params?: SentAlert | null;
}>();
export const folioAlertsListSuccessAction = action(
  'FOLIO_ALERTS_LIST_SUCCESS',
  'alerts_payload',
)<AlertsByFolio>();
export const folioAlertsListErrorAction = signal('FOLIO_ALERTS_LIST_ERROR');

export const folioAlertsEditRequestAction = action('FOLIO_ALERTS_EDIT_REQUEST', 'alerts_edit_data')<{
  folioId: FolioId;
  params: {
    alertId: number;
    action_type: 'edit' | 'enable' | 'disable' | 'delete';
    alertsParams?: SentAlert;
  };
}>();
export const folioAlertsEditSuccessAction = signal('FOLIO_ALERTS_EDIT_SUCCESS');
export const folioAlertsEditErrorAction = signal('FOLIO_ALERTS_EDIT_ERROR');

/**
 * Shares the field name `restore_data` with the migration below; the action's type and
 * `isMigration` tell the two apart.
 */
export const folioRestoreRequestAction = action('FOLIO_RESTORE_REQUEST', 'restore_data')<FolioRestore>();
export const folioRestoreSuccessAction = signal('FOLIO_RESTORE_SUCCESS');
export const folioRestoreErrorAction = signal('FOLIO_RESTORE_ERROR');

/** Brings portfolios of the device into the account, beside those that it holds by then. */
export const folioMigrationRequestAction = action('FOLIO_MIGRATION_REQUEST', 'restore_data')<{
  type: 'new';
  isMigration: true;
  jsonData: Folio[];
  /**
   * The account's portfolios that the user gave up, as they were shown. Without it nobody was asked, and only that goes
   * up which loses nothing.
   */
  givenUp?: Folio[];
}>();
export const folioMigrationSuccessAction = signal('FOLIO_MIGRATION_SUCCESS');
export const folioMigrationErrorAction = signal('FOLIO_MIGRATION_ERROR');

/**
 * `idle` adds a pair of flags by stem, such as `folio_edit_fetching` and `folio_edit_error`. The
 * stem can differ from the action's name: FOLIO_COIN_EDIT moves `folio_coin_action`, and
 * FOLIO_ALERTS_LIST moves `alerts_list`.
 */
const initialState = {
  ...idle('folio'),
  /** The account's portfolios as the server sent them; a record, not a list, while none were loaded. */
  folio_payload: {} as ApiFolio | ApiFolio[] | Nothing,
  ...idle('folio_edit'),
  ...idle('folio_coin_action'),
  ...idle('folio_transaction'),
  ...idle('alerts_list'),
  alerts_payload: {} as AlertsByFolio,
  ...idle('alerts_edit'),
  ...idle('folio_restore'),
  ...idle('folio_migration'),
};
export type TrevanoState = typeof initialState;

/**
 * From the success creator alone it makes the handlers of all three actions of a kind.
 */
const kind = requestKind<TrevanoState>();
const alertsList = kind(folioAlertsListSuccessAction, 'alerts_list');

export const TrevanoReducer = reducer(initialState, {
  ...kind(folioSuccessAction, 'folio'),
  ...kind(folioEditSuccessAction, 'folio_edit'),
  ...kind(folioCoinEditSuccessAction, 'folio_coin_action'),
  ...kind(folioTransactionSuccessAction, 'folio_transaction'),
  ...alertsList,
  // Must follow the spread of `alertsList`, whose own success handler it replaces. The generated
  // handler goes by the stem `alerts_list`, while this answer lies in `alerts_payload` and so has
  // to be stored by hand. The new record replaces the old one whole: a portfolio missing from it
  // has no alerts in the state afterwards.
  FOLIO_ALERTS_LIST_SUCCESS: (state, success: ReturnType<typeof folioAlertsListSuccessAction>) => ({
    ...alertsList.FOLIO_ALERTS_LIST_SUCCESS(state, success),
    alerts_payload: success.alerts_payload,
  }),
  ...kind(folioAlertsEditSuccessAction, 'alerts_edit'),
  ...kind(folioRestoreSuccessAction, 'folio_restore'),
  ...kind(folioMigrationSuccessAction, 'folio_migration'),
});
