import type {
  Folio,
  FolioCoin,
  FolioCoins,
  FolioId,
  FolioTransaction,
  TransactionsUpdate,
} from '#/types/folio';
import {sameId} from './ids';

/** The ids of all coins in these portfolios, one of several portfolios more than once. */
export const coinIdsIn = (folios: Pick<Folio, 'folio_coins'>[]) =>
  folios.flatMap(({folio_coins}) => Object.keys(folio_coins));

// Changes of the coins that a portfolio holds. Each gives new records and leaves the given ones alone.

export const withoutCoin = (coins: FolioCoins, coinId: number): FolioCoins => {
  const {[coinId]: _, ...rest} = coins;
  return rest;
};

/** The coins with other transactions of one; a coin without any is gone. */
export const withPurchases = (coins: FolioCoins, coinId: number, coin: FolioCoin): FolioCoins =>
  coin.purchases.length ? {...coins, [coinId]: coin} : withoutCoin(coins, coinId);

/** The transactions followed by the added ones, without those whose id is there already. No id is like no other. */
function joined(purchases: FolioTransaction[], added: FolioTransaction[]) {
  const ids = new Set(purchases.map(({uid}) => String(uid)));
  const all = [...purchases];
  for (const transaction of added) {
    const uid = String(transaction.uid);
    if (transaction.uid == null || !ids.has(uid)) all.push(transaction);
    ids.add(uid);
  }
  return all;
}

/** The coins with more transactions of one, which came into the portfolio at `now` if it is new there. */
export function addTransactions(coins: FolioCoins, update: TransactionsUpdate, now: number): FolioCoins {
  const {coinId, transactions = [], created = now} = update;
  if (!transactions.length) return coins;
  const held = coins[coinId] ?? {created, purchases: []};
  const added = transactions.map(
    ({folioId: _, ...transaction}: FolioTransaction & {folioId?: FolioId}) => transaction,
  );
  return {...coins, [coinId]: {...held, purchases: joined(held.purchases, added)}};
}

export function deleteTransaction(coins: FolioCoins, {coinId, uid}: TransactionsUpdate): FolioCoins {
  const held = coins[coinId];
  if (!held) return coins;
  const rest = held.purchases.filter(transaction => !sameId(transaction.uid, uid));
  return withPurchases(coins, coinId, {...held, purchases: joined([], rest)});
}

export type TransactionEdit = {
  coinId: number;
  uid: FolioTransaction['uid'];
  editedTransaction: FolioTransaction;
};

/** The coins with one transaction replaced; the very same record when it isn't there. */
export function editTransaction(coins: FolioCoins, {coinId, uid, editedTransaction}: TransactionEdit) {
  const held = coins[coinId];
  const edited = held?.purchases.find(transaction => sameId(transaction.uid, uid));
  if (!edited) return coins;
  const purchases = held.purchases.map(each => (each === edited ? editedTransaction : each));
  return {...coins, [coinId]: {...held, purchases}};
}
