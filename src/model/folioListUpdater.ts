import type {
  ApiFolio,
  CoinRemoval,
  Folio,
  FolioCoin,
  FolioCoins,
  FolioId,
  FolioTransaction,
  TransactionsUpdate,
} from '#/types/folio';
import {transformApiData} from './apiFolio';
import {generateUID} from './generateUID';
import {sameId} from './ids';
import {transferCheck} from './transferCheck';

/** A new portfolio without coins. */
export function generateFolioParams(main = true): Folio {
  const now = Date.now();
  return {main, id: generateUID(), name: 'Trevano 1', createdAt: now, updatedAt: now, folio_coins: {}};
}

type TransactionEdit = {coinId: number; uid: FolioTransaction['uid']; editedTransaction: FolioTransaction};

type Payload = {
  folio_all?: Folio[];
  name?: string;
  coinId?: number;
  folioId?: FolioId | null;
  recieverFolioId?: FolioId;
  apiFolioData?: Parameters<typeof transformApiData>[0];
  backupData?: Folio[] | FolioCoins | null;
  coinRemoveData?: CoinRemoval;
  transactionsEditData?: TransactionEdit;
  transactionsUpdateData?: TransactionsUpdate;
  transactionTransferId?: FolioTransaction['uid'];
};

type Change = (list: Folio[], payload: Payload) => Folio[];

/** The list with one portfolio changed; a portfolio that isn't there changes nothing. */
const changed = (list: Folio[], id: FolioId | null | undefined, change: (folio: Folio) => Folio) =>
  list.map(folio => (sameId(folio.id, id) ? change(folio) : folio));

/** The portfolio with other coins, as of now. */
const withCoins = (folio: Folio, folio_coins: FolioCoins): Folio => ({
  ...folio,
  folio_coins,
  updatedAt: Date.now(),
});

const withoutCoin = (coins: FolioCoins, coinId: number): FolioCoins => {
  const {[coinId]: _, ...rest} = coins;
  return rest;
};

/** The coins with other transactions of one; a coin without any is gone. */
const withPurchases = (coins: FolioCoins, coinId: number, coin: FolioCoin): FolioCoins =>
  coin.purchases.length ? {...coins, [coinId]: coin} : withoutCoin(coins, coinId);

const uniqueByUid = (purchases: FolioTransaction[]) =>
  purchases.filter(({uid}, index) => purchases.findIndex(other => sameId(other.uid, uid)) === index);

function addTransactions(coins: FolioCoins, {coinId, transactions = [], created}: TransactionsUpdate) {
  if (!transactions.length) return coins;
  const held = coins[coinId] ?? {created: created ?? Date.now(), purchases: []};
  const added = transactions.map(
    ({folioId: _, ...transaction}: FolioTransaction & {folioId?: FolioId}) => transaction,
  );
  return {...coins, [coinId]: {...held, purchases: uniqueByUid([...held.purchases, ...added])}};
}

function deleteTransaction(coins: FolioCoins, {coinId, uid}: TransactionsUpdate) {
  const held = coins[coinId];
  if (!held) return coins;
  const purchases = uniqueByUid(held.purchases.filter(transaction => !sameId(transaction.uid, uid)));
  return withPurchases(coins, coinId, {...held, purchases});
}

function editTransaction(list: Folio[], folioId: Payload['folioId'], edit: TransactionEdit) {
  return changed(list, folioId, folio => {
    const held = folio.folio_coins[edit.coinId];
    const index = held?.purchases.findIndex(({uid}) => sameId(uid, edit.uid)) ?? -1;
    if (index < 0) return folio;
    const purchases = [...held.purchases];
    purchases[index] = edit.editedTransaction;
    return withCoins(folio, {...folio.folio_coins, [edit.coinId]: {...held, purchases}});
  });
}

/** The two portfolios of a transfer; nothing when it can't be made. */
function transferPartners(list: Folio[], {folioId, recieverFolioId, coinId}: Payload) {
  const source = list.find(({id}) => sameId(id, folioId));
  const receiver = list.find(({id}) => sameId(id, recieverFolioId));
  const coin = coinId !== undefined && source?.folio_coins[coinId];
  return source && receiver && source !== receiver && coin ? {source, receiver, coin, coinId} : null;
}

const transferCoin: Change = (list, payload) => {
  const partners = transferPartners(list, payload);
  if (!partners) return list;
  const {source, receiver, coin, coinId} = partners;
  const held = receiver.folio_coins[coinId];
  const joined = held?.purchases.length ? {...held, purchases: [...held.purchases, ...coin.purchases]} : coin;
  return list.map(folio => {
    if (folio === source) return withCoins(folio, withoutCoin(folio.folio_coins, coinId));
    return folio === receiver ? withCoins(folio, {...folio.folio_coins, [coinId]: joined}) : folio;
  });
};

const transferTransaction: Change = (list, payload) => {
  const partners = transferPartners(list, payload);
  const {folioId, recieverFolioId, transactionTransferId} = payload;
  if (!partners || folioId == null || recieverFolioId === undefined || transactionTransferId === undefined) {
    return list;
  }
  const {source, receiver, coin, coinId} = partners;
  const moved = transferCheck({folio_all: list, coinId, folioId, recieverFolioId, transactionTransferId});
  if (!moved) return list;
  const {newSourceTransactions, newDestTransactions} = moved;
  const isNew = newDestTransactions.length === 1;
  const created = isNew ? Date.now() : receiver.folio_coins[coinId].created;
  return list.map(folio => {
    const coins = folio.folio_coins;
    if (folio === source) {
      return withCoins(folio, withPurchases(coins, coinId, {...coin, purchases: newSourceTransactions}));
    }
    if (folio !== receiver) return folio;
    return withCoins(folio, {...coins, [coinId]: {created, purchases: newDestTransactions}});
  });
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const areCoins = (value: unknown): value is FolioCoins =>
  isRecord(value) && Object.values(value).every(coin => isRecord(coin) && Array.isArray(coin.purchases));
const isFolio = (value: unknown): value is Folio =>
  isRecord(value) && value.id != null && typeof value.name === 'string' && areCoins(value.folio_coins);

// A file may hold anything: only what has the form of portfolios takes their place.
const applyBackup: Change = (list, {backupData, folioId}) => {
  if (Array.isArray(backupData)) return backupData.length && backupData.every(isFolio) ? backupData : list;
  if (!areCoins(backupData) || !Object.keys(backupData).length) return list;
  return list.some(({id}) => sameId(id, folioId))
    ? changed(list, folioId, folio => withCoins(folio, backupData))
    : [{...generateFolioParams(), folio_coins: backupData}];
};

const changes = {
  erase: (list, {folioId}) => list.filter(({id}) => !sameId(id, folioId)),
  main: (list, {folioId}) =>
    list.map(folio => {
      const main = sameId(folio.id, folioId);
      return folio.main === main ? folio : {...folio, main};
    }),
  wipe: (list, {folioId}) => changed(list, folioId, folio => withCoins(folio, {})),
  edit: (list, {folioId, name = ''}) =>
    folioId == null
      ? [...list, {...generateFolioParams(false), name}]
      : changed(list, folioId, folio => ({...folio, name, updatedAt: Date.now()})),
  transfer: transferCoin,
  transaction_transfer: transferTransaction,
  update_transactions: (list, {folioId, transactionsUpdateData: update}) =>
    update
      ? changed(list, folioId, folio =>
          withCoins(
            folio,
            (update.deleteTransaction ? deleteTransaction : addTransactions)(folio.folio_coins, update),
          ),
        )
      : list,
  edit_transaction: (list, {folioId, transactionsEditData}) =>
    transactionsEditData ? editTransaction(list, folioId, transactionsEditData) : list,
  remove_coin: (list, {folioId, coinRemoveData}) =>
    coinRemoveData
      ? changed(list, folioId, folio =>
          withCoins(folio, withoutCoin(folio.folio_coins, coinRemoveData.coinRemoveId)),
        )
      : list,
  apply_backup: applyBackup,
  /** Only what follows every change: exactly one main portfolio, in order. */
  ensure_has_main: list => list,
} satisfies Record<string, Change>;

export type FolioAction = keyof typeof changes | 'transform_api_data';

const isBefore = (a: Folio, b: Folio) => Number(b.main) - Number(a.main) || a.createdAt - b.createdAt;

/** Exactly one main portfolio, which comes first; the others by their age. The very same list when it is so. */
function normalised(list: Folio[]) {
  const hasOneMain = list.filter(({main}) => main).length === 1;
  const marked = hasOneMain ? list : list.map((folio, index) => ({...folio, main: index === 0}));
  const sorted = [...marked].sort(isBefore);
  return sorted.every((folio, index) => folio === list[index]) ? list : sorted;
}

const hasChanged = (before: Folio[], after: Folio[]) =>
  before.length !== after.length || after.some((folio, index) => folio !== before[index]);

/** The one way to change the portfolios. Gives new records for what changes and leaves the given ones alone. */
export function folioListUpdater({action, payload}: {action: FolioAction; payload: Payload}): Folio[] {
  if (action === 'transform_api_data') return transformApiData(payload.apiFolioData as ApiFolio[]);
  const {folio_all = []} = payload;
  const change: Change = changes[action];
  const list = change(folio_all, payload);
  return normalised(hasChanged(folio_all, list) ? list : folio_all);
}
