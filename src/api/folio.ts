/*
 * Keeps portfolios on the server, with their coins, transactions, alerts and backups. The address
 * helpers build on one another, from `folios()` through `folio(id)` to `coin(...)`, while alerts
 * have a root of their own. Every request sent here carries the result of `getAuthTokenHeader`.
 * Where one function covers several changes, `action_type` selects the HTTP method and the end of
 * the path.
 */
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getPath, notSent} from '#/client/requestParts';
import {apiTransactionFormat} from '#/model/apiFolio';
import type {folioEditRequestAction, FolioRestore} from '#/store/slices/trevano';
import type {SentAlert} from '#/types/alerts';
import type {ApiFolio, FolioId, FolioTransaction} from '#/types/folio';
import type {FolioAlert} from '#/types/init';

const folios = () => `/${getPath('folio')}`;
/**
 * Has no closing slash, so callers add either `/` or a deeper path. The id is encoded because it
 * need not be a whole number.
 */
const folio = (id: FolioId) => `${folios()}/${encodeURIComponent(id)}`;
const alerts = (id: FolioId) => `/${getPath('alerts')}/trevano/${encodeURIComponent(id)}`;

export const folioList = async () => api.get<ApiFolio[]>(`${folios()}/`, await getAuthTokenHeader());

export const folioCreate = async (name: string) =>
  api.post<ApiFolio | ApiFolio[]>(`${folios()}/`, {name}, await getAuthTokenHeader());

/**
 * Derived from the store's action, so a new `action_type` there also reaches the switch below.
 */
type Edit = ReturnType<typeof folioEditRequestAction>['edit_data'];
/**
 * The default name is used by `edit` alone; the other actions ignore `name`.
 */
export async function folioEdit({folioId, action_type, name = 'Trevano'}: Edit) {
  const user = await getAuthTokenHeader();
  const address = `${folio(folioId)}/`;
  switch (action_type) {
    case 'erase':
      return api.delete(address, user);
    case 'edit':
      return api.put(address, {name}, user);
    case 'main':
      return api.put(`${address}main/`, {}, user);
    case 'wipe':
      return api.put(`${address}reset/`, {}, user);
  }
}

const coin = (folioId: FolioId, coinId: number) => `${folio(folioId)}/coins/${coinId}/`;
type CoinPlace = {folioId: FolioId; coinId: number};

/**
 * Posts the whole list in one request to the coin's address. An omitted list is formatted as an
 * empty one.
 */
export const addTransactions = async ({
  folioId,
  coinId,
  transactionsParams = [],
}: CoinPlace & {transactionsParams?: FolioTransaction[]}) =>
  api.post<ApiFolio>(
    coin(folioId, coinId),
    apiTransactionFormat(transactionsParams),
    await getAuthTokenHeader(),
  );

export const removeCoin = async ({folioId, coinId}: CoinPlace) =>
  api.delete(coin(folioId, coinId), await getAuthTokenHeader());

/**
 * `folioId` in the path is the portfolio the coin leaves; the receiving one travels in the body as
 * `trevanoId`.
 */
export const transferCoin = async ({
  folioId,
  coinId,
  recieverFolioId,
}: CoinPlace & {recieverFolioId?: FolioId}) =>
  api.put(coin(folioId, coinId), {trevanoId: recieverFolioId}, await getAuthTokenHeader());

type TransactionChange = {
  folioId: FolioId;
  transactionId: FolioTransaction['uid'];
  action_type: 'update_transactions' | 'edit_transaction' | 'transaction_transfer';
  transactionsParams?: FolioTransaction;
  recieverFolioId?: FolioId;
};
export async function folioTransaction({
  folioId,
  transactionId,
  action_type,
  transactionsParams,
  recieverFolioId,
}: TransactionChange) {
  const user = await getAuthTokenHeader();
  const address = `${folio(folioId)}/transactions/${encodeURIComponent(transactionId)}/`;
  switch (action_type) {
    // This action removes the transaction: it sends a DELETE to the transaction's own address.
    case 'update_transactions':
      return api.delete(address, user);
    case 'edit_transaction':
      // The formatter returns a list even for a single transaction, but this address takes one
      // object, hence the first element.
      return api.put(address, apiTransactionFormat(transactionsParams)[0], user);
    case 'transaction_transfer':
      return api.put(`${address}transfer/`, {trevanoId: recieverFolioId}, user);
  }
}

/** Only portfolios of the account have alerts; the ids of those on the device are no whole numbers. */
export const folioAlertsList = async (folioId: FolioId) =>
  /^\d+$/.test(String(folioId))
    ? api.get<FolioAlert[]>(`${alerts(folioId)}/`, await getAuthTokenHeader())
    : notSent;

export const folioAlertCreate = async (folioId: FolioId, params: SentAlert) =>
  api.post(`${alerts(folioId)}/`, params, await getAuthTokenHeader());

type AlertChange = {
  alertId: number;
  action_type: 'edit' | 'enable' | 'disable' | 'delete';
  alertsParams?: SentAlert;
};
export async function folioAlertsEdit(folioId: FolioId, {alertId, action_type, alertsParams}: AlertChange) {
  const user = await getAuthTokenHeader();
  const address = `${alerts(folioId)}/${alertId}/`;
  switch (action_type) {
    case 'delete':
      return api.delete(address, user);
    case 'edit':
      // `active` comes after the spread and so wins over the same field in `alertsParams`: saving
      // an edit also switches the alert on.
      return api.put(address, {...alertsParams, active: true}, user);
    default:
      // Only `enable` and `disable` get here, and the action itself is the last path segment:
      // alert 7 with `enable` ends in `/7/enable/`. A new action in the type would land here too
      // unless it gets its own case.
      return api.put(`${address}${action_type}/`, {}, user);
  }
}

/** Replaces the account's portfolios by those of a backup or of the device. */
export async function folioRestore({jsonData, type, recreate}: FolioRestore) {
  // The old format wins over `recreate`, which is then ignored. Otherwise only an explicit `false`
  // leaves the flag out: `undefined` still sends `?recreate=true`, so a caller who wants no
  // recreation must say so.
  const way = type === 'old' ? 'old-format/' : recreate === false ? '' : '?recreate=true';
  return api.post<ApiFolio[]>(
    `${folios()}/backup/unpack/${way}`,
    jsonData as object,
    await getAuthTokenHeader(),
  );
}
