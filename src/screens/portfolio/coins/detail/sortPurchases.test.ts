/*
 * Checks the order sortPurchases gives for each sort key in both directions, and the types ofType
 * lets through. All cases share four deals, whose uids are joined into a string such as 'adbC' for
 * comparison.
 */
import {computeProfits} from '#/model/purchases';
import type {FolioTransaction} from '#/types/folio';
import {ofType, sortPurchases} from './sortPurchases';

/**
 * Makes deals in different currencies comparable: the 0.01 BTC of deal a count as 500 USD, above
 * the 300 of C.
 */
const rates = {USD: 1, BTC: 50_000};
const deal = (
  uid: string,
  price: number,
  quantity: number,
  currency: string,
  createDate: number,
  sale = false,
): FolioTransaction => ({uid, name: uid, price, quantity, currency, createDate, sale});
const purchases = [
  deal('b', 100, 9, 'USD', 2),
  deal('a', 0.01, 1, 'BTC', 3),
  deal('C', 300, 4, 'USD', 1, true),
  deal('d', 100, 1, 'USD', 2),
];
const profits = computeProfits({purchases, priceUsd: 200}, rates);
const order = (sort_by: string, way: 'asc' | 'desc') =>
  sortPurchases(profits, {sort_by, order: way}, rates)
    .map(({item}) => item.uid)
    .join('');

// By value the deals are b 900, a 500, C 1200 and d 100, hence 'dabC' ascending. By price b and d
// tie at 100 and keep their input order both ways. An unknown key leaves the input order.
test.each([
  // "asc" shows the newest first.
  {by: 'date', asc: 'adbC', desc: 'Cdba'},
  {by: 'purchase_name', asc: 'Cabd', desc: 'dbaC'},
  {by: 'quantity', asc: 'adCb', desc: 'bCad'},
  {by: 'price', asc: 'bdCa', desc: 'aCbd'},
  {by: 'value', asc: 'dabC', desc: 'Cbad'},
  {by: 'profit', asc: 'adCb', desc: 'bCda'},
  {by: 'unknown', asc: 'baCd', desc: 'baCd'},
])('by $by', ({by, asc, desc}) => {
  expect([order(by, 'asc'), order(by, 'desc')]).toEqual([asc, desc]);
});

test('"sell" lists the purchases, "buy" the sales', () => {
  const shown = sortPurchases(profits, {sort_by: 'date', order: 'asc'}, rates);
  const count = (type: string) => ofType(shown, type).length;
  expect(['all', 'sell', 'buy', ''].map(count)).toEqual([4, 3, 1, 4]);
});
