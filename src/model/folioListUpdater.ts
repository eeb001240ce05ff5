/*
 * Applies one named action to a list of portfolios and gives the resulting list, keeping no state
 * of its own. The action is looked up in a table of functions, and whatever they return is then
 * put in order, so none of them has to settle which portfolio is the main one. They must hand on
 * untouched portfolios as the same objects, because the final comparison goes by identity. The
 * clock and the maker of ids can be passed in, which makes results repeatable. Data of the account
 * is only converted and skips all these steps.
 */
import type {
  CoinRemoval,
  Folio,
  FolioCoins,
  FolioId,
  FolioTransaction,
  TransactionsUpdate,
} from '#/types/folio';
import {transformApiData} from './apiFolio';
import {holdsCoins, holdsFolios} from './backupForm';
import {
  addTransactions,
  deleteTransaction,
  editTransaction,
  withoutCoin,
  withPurchases,
  type TransactionEdit,
} from './folioCoins';
import {generateUID} from '#/platform/running/generateUID';
import {sameId} from './ids';
import {transferCheck} from './purchases';
import {withUidsOf} from './transactionIds';

/** A new portfolio without coins. */
export const generateFolioParams = (main = true, now = Date.now(), id: FolioId = generateUID()): Folio => ({
  main,
  id,
  name: 'Trevano 1',
  createdAt: now,
  updatedAt: now,
  folio_coins: {},
});

type Payload = {
  folio_all?: Folio[];
  name?: string;
  coinId?: number;
  /**
   * For `edit`, null or a missing id asks for a new portfolio; an id that is not in the list
   * changes nothing.
   */
  folioId?: FolioId | null;
  recieverFolioId?: FolioId;
  apiFolioData?: Parameters<typeof transformApiData>[0];
  /**
   * The type is only a claim, since a file may hold anything: `apply_backup` checks the form
   * before it uses the data.
   */
  backupData?: Folio[] | FolioCoins | null;
  coinRemoveData?: Pick<CoinRemoval, 'coinRemoveId'>;
  transactionsEditData?: TransactionEdit;
  transactionsUpdateData?: TransactionsUpdate;
  transactionTransferId?: FolioTransaction['uid'];
};

/** What a change takes from outside the list. */
type Surroundings = {now: number; newId: () => FolioId};

/**
 * A change must neither write to the list nor to its records, and should return the same record
 * for a portfolio that it leaves alone.
 */
type Change = (list: Folio[], payload: Payload, surroundings: Surroundings) => Folio[];

/** The list with one portfolio changed; a portfolio that isn't there changes nothing. */
const changed = (list: Folio[], id: FolioId | null | undefined, change: (folio: Folio) => Folio) =>
  list.map(folio => (sameId(folio.id, id) ? change(folio) : folio));

const withCoins = (folio: Folio, folio_coins: FolioCoins, updatedAt: number): Folio => ({
  ...folio,
  folio_coins,
  updatedAt,
});

/** The list with this portfolio as the only main one. */
const withMain = (list: Folio[], chosen: Folio | undefined) =>
  list.map(folio => {
    const main = folio === chosen;
    // A record without `main` gets a real false here. Otherwise `byRank` would reckon with NaN and
    // fall through to the age, and an older portfolio could come before the main one.
    return folio.main === main ? folio : {...folio, main};
  });

/** The two portfolios of a transfer; nothing when it can't be made. */
function transferPartners(list: Folio[], {folioId, recieverFolioId, coinId}: Payload) {
  const source = list.find(({id}) => sameId(id, folioId));
  const receiver = list.find(({id}) => sameId(id, recieverFolioId));
  const coin = coinId !== undefined && source?.folio_coins[coinId];
  // The records are compared, not the ids, so 1 and '1' count as the same portfolio and nothing is
  // moved.
  return source && receiver && source !== receiver && coin ? {source, receiver, coin, coinId} : null;
}

const transferCoin: Change = (list, payload, {now}) => {
  const partners = transferPartners(list, payload);
  if (!partners) return list;
  const {source, receiver, coin, coinId} = partners;
  const held = receiver.folio_coins[coinId];
  // The receiver's coin keeps its own `created` and gets the moved transactions after its own.
  // Without any there, the source's coin is taken over whole, with its `created`.
  const joined = held?.purchases.length ? {...held, purchases: [...held.purchases, ...coin.purchases]} : coin;
  return list.map(folio => {
    if (folio === source) return withCoins(folio, withoutCoin(folio.folio_coins, coinId), now);
    return folio === receiver ? withCoins(folio, {...folio.folio_coins, [coinId]: joined}, now) : folio;
  });
};

const transferTransaction: Change = (list, payload, {now}) => {
  const partners = transferPartners(list, payload);
  const {transactionTransferId} = payload;
  if (!partners || transactionTransferId === undefined) return list;
  const {source, receiver, coin, coinId} = partners;
  const moved = transferCheck({
    folio_all: list,
    coinId,
    folioId: source.id,
    recieverFolioId: receiver.id,
    transactionTransferId,
  });
  // A refused move returns the list as it is, so no portfolio gets a new time of change.
  if (!moved) return list;
  const left = {...coin, purchases: moved.newSourceTransactions};
  const purchases = moved.newDestTransactions;
  // A single transaction is the moved one itself: the coin is new to the receiver and dates from
  // now. With more, the receiver held the coin before and its time stays.
  const created = purchases.length === 1 ? now : receiver.folio_coins[coinId].created;
  return list.map(folio => {
    // `withPurchases` drops the coin from the source when its last transaction has left.
    if (folio === source) return withCoins(folio, withPurchases(folio.folio_coins, coinId, left), now);
    return folio === receiver
      ? withCoins(folio, {...folio.folio_coins, [coinId]: {created, purchases}}, now)
      : folio;
  });
};

/**
 * The keys are the names of the actions: `FolioAction` is derived from them, so a new entry here
 * can be called at once.
 */
const changes = {
  erase: (list, {folioId}) => list.filter(({id}) => !sameId(id, folioId)),
  // An unknown id falls back to the first portfolio, so there is still a main one.
  main: (list, {folioId}) => withMain(list, list.find(({id}) => sameId(id, folioId)) ?? list[0]),
  wipe: (list, {folioId}, {now}) => changed(list, folioId, folio => withCoins(folio, {}, now)),
  // The new portfolio is not marked as main; if the list was empty, `normalised` marks it.
  edit: (list, {folioId, name = ''}, {now, newId}) =>
    folioId == null
      ? [...list, {...generateFolioParams(false, now, newId()), name}]
      : changed(list, folioId, folio => ({...folio, name, updatedAt: now})),
  transfer: transferCoin,
  transaction_transfer: transferTransaction,
  update_transactions: (list, {folioId, transactionsUpdateData: update}, {now}) => {
    if (!update) return list;
    const change = update.deleteTransaction ? deleteTransaction : addTransactions;
    // The time of change is set even if the coins come back the same, for example when there was
    // nothing to add.
    return changed(list, folioId, folio => withCoins(folio, change(folio.folio_coins, update, now), now));
  },
  edit_transaction: (list, {folioId, transactionsEditData: edit}, {now}) =>
    changed(list, folioId, folio => {
      const coins = edit ? editTransaction(folio.folio_coins, edit) : folio.folio_coins;
      // `editTransaction` returns the very same coins when it doesn't find the transaction.
      // Keeping the portfolio then keeps its time and lets the updater see that nothing changed.
      return coins === folio.folio_coins ? folio : withCoins(folio, coins, now);
    }),
  remove_coin: (list, {folioId, coinRemoveData: removal}, {now}) =>
    removal
      ? changed(list, folioId, folio =>
          withCoins(folio, withoutCoin(folio.folio_coins, removal.coinRemoveId), now),
        )
      : list,
  apply_backup: (list, {backupData, folioId}, {now, newId}) => {
    // Whole portfolios take the place of the entire list, whichever `folioId` was given.
    if (holdsFolios(backupData)) return backupData;
    if (!holdsCoins(backupData)) return list;
    // What was there already stays the same one: the account must know it again.
    const restored = (folio: Folio) => withUidsOf([folio], [{...folio, folio_coins: backupData}])[0];
    // Coins alone replace those of the named portfolio. If it isn't there, they come in a new one
    // that has to stand first: when the old main one is marked too, `normalised` takes the first
    // in the list.
    return list.some(({id}) => sameId(id, folioId))
      ? changed(list, folioId, folio => withCoins(folio, restored(folio).folio_coins, now))
      : [{...generateFolioParams(true, now, newId()), folio_coins: backupData}, ...list];
  },
  /** Only what follows every change: exactly one main portfolio, in order. */
  ensure_has_main: list => list,
} satisfies Record<string, Change>;

export type FolioAction = keyof typeof changes | 'transform_api_data';

/**
 * The main one has 1 against 0 and comes first; at equal marks the smaller `createdAt`, the older
 * portfolio, goes ahead.
 */
const byRank = (a: Folio, b: Folio) => Number(b.main) - Number(a.main) || a.createdAt - b.createdAt;

/** Exactly one main portfolio, which comes first; the others by their age. */
function normalised(list: Folio[]) {
  const marked = list.filter(({main}) => main);
  // `withMain` has made a new array, so sorting in place can't reorder the caller's list.
  return withMain(list, marked.length === 1 ? marked[0] : list[0]).sort(byRank);
}

type Update = {action: FolioAction; payload: Payload} & Partial<Surroundings>;

/**
 * The one way to change the portfolios. Gives new records for what changes and leaves the given ones alone; when
 * nothing changes, the list is the very same one.
 */
export function folioListUpdater({action, payload, now = Date.now(), newId = generateUID}: Update): Folio[] {
  if (action === 'transform_api_data') return transformApiData(payload.apiFolioData);
  const {folio_all = []} = payload;
  const change: Change = changes[action];
  const list = normalised(change(folio_all, payload, {now, newId}));
  // Compares record by record at the same place, so a mere change of order counts as a change as
  // well.
  const isSame = list.length === folio_all.length && list.every((folio, index) => folio === folio_all[index]);
  return isSame ? folio_all : list;
}
