import {toUsd, type Rates} from '#/model/currencies';
import type {ComputedCoin} from '#/model/profit';
import type {FolioTransaction} from '#/types/folio';
import type {RowSort} from '#/types/settings';

export type ShownTransaction = {
  item: FolioTransaction;
  /** What it has gained since, in its own currency. */
  profit: number;
  /** Its place among the coin's transactions, from 1. */
  number: number;
};

type Key = (transaction: ShownTransaction, rates: Rates) => number | string;

/** What each sort compares. Amounts of several currencies are compared in US dollars. */
const keys: Record<string, Key | undefined> = {
  date: ({item}) => item.createDate,
  purchase_name: ({item}) => item.name,
  quantity: ({item}) => item.quantity,
  price: ({item}, rates) => toUsd(item.price, item.currency, rates),
  value: ({item}, rates) => toUsd(item.quantity * item.price, item.currency, rates),
  profit: ({item, profit}, rates) => toUsd(profit, item.currency, rates),
};

/** The transactions of a coin in the order that the user has chosen. */
export function sortPurchases(
  {purchases, profits}: ComputedCoin['profits'],
  {sort_by, order}: RowSort,
  rates: Rates,
): ShownTransaction[] {
  const shown = purchases.map((item, index) => ({
    item,
    profit: profits[index].inCurrency,
    number: index + 1,
  }));
  const key = keys[sort_by];
  if (!key) return shown;
  const way = order === 'desc' ? -1 : 1;
  const sorted = shown
    .map(transaction => ({transaction, value: key(transaction, rates)}))
    .sort((a, b) => (a.value < b.value ? -way : a.value > b.value ? way : 0))
    .map(({transaction}) => transaction);
  // "asc" is labelled "New ones first".
  return sort_by === 'date' ? sorted.reverse() : sorted;
}

/** What the type filter leaves. Stored settings call the purchases "sell" and the sales "buy". */
export function ofType(transactions: ShownTransaction[], type: string) {
  if (type !== 'sell' && type !== 'buy') return transactions;
  return transactions.filter(({item}) => Boolean(item.sale) === (type === 'buy'));
}
