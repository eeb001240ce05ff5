/*
 * Keeps the portfolios of each account in the world's data, in lists by user id. The store is
 * filled with samples for user 1 when it is made; later changes replace a whole list through
 * setFolios or edit a stored portfolio in place.
 */
import type {ApiFolio, ApiTransaction, WireTransaction} from '#/types/folio';
import {Refusal} from '../../refusal';
import type {World} from '../../world';
import {sampleFolios} from './samples';

/** An account portfolio as it is kept. Times are unix seconds. */
export type StoredFolio = Required<Pick<ApiFolio, 'id' | 'main' | 'name'>> & {
  createdAt: number;
  updatedAt: number;
  transactions: ApiTransaction[];
};

/**
 * Portfolios and transactions share this one counter. It starts at 1000, so the first sample
 * portfolio is 1001 and its first transaction 1002.
 */
type Kept = {lastId: number; byUser: Map<number, StoredFolio[]>};

function makeKept(world: World): Kept {
  const kept: Kept = {lastId: 1000, byUser: new Map()};
  const folios = sampleFolios(world).map(({name, createdAt, transactions}, at) => ({
    id: ++kept.lastId,
    main: at === 0,
    name,
    createdAt,
    updatedAt: Math.max(...transactions.map(({date}) => date)),
    transactions: transactions.map(transaction => ({...transaction, id: ++kept.lastId})),
  }));
  kept.byUser.set(1, folios);
  return kept;
}

export const nextId = (world: World) => ++world.data(makeKept).lastId;

export const foliosOf = (world: World, userId: number) => world.data(makeKept).byUser.get(userId) ?? [];

/** Stores the account's list; exactly one portfolio is the main one. */
export function setFolios(world: World, userId: number, folios: StoredFolio[]) {
  // The first one marked as main wins, or the first of the list if none is. An empty list is
  // stored as it is.
  const main = folios.find(folio => folio.main) ?? folios[0];
  folios.forEach(folio => {
    folio.main = folio === main;
  });
  world.data(makeKept).byUser.set(userId, folios);
}

export function folioOf(world: World, userId: number, id: number) {
  const folio = foliosOf(world, userId).find(each => each.id === id);
  if (!folio) throw new Refusal(404, 'error.not_found');
  return folio;
}

export function addFolio(world: World, userId: number, name: string) {
  const [id, now] = [nextId(world), world.seconds()];
  const folio: StoredFolio = {id, main: false, name, createdAt: now, updatedAt: now, transactions: []};
  setFolios(world, userId, [...foliosOf(world, userId), folio]);
  return folio;
}

/** What is left of a coin; nobody can sell more than that. */
function checkHolding({transactions}: StoredFolio, coinId: number) {
  const held = transactions
    .filter(transaction => transaction.coinId === coinId)
    .reduce((sum, {sale, quantity}) => sum + (sale ? -quantity : quantity), 0);
  // The small tolerance absorbs rounding: 0.3 - 0.1 - 0.2 comes out slightly below zero.
  if (held < -1e-9) throw new Refusal(400, 'error.quantity');
}

/** Puts other transactions in the place of a portfolio's, unless more would be sold than bought. */
export function changeTransactions(
  world: World,
  folio: StoredFolio,
  transactions: ApiTransaction[],
  checked: number[] = [],
) {
  // Checks come before any assignment, so a refusal leaves the portfolio unchanged. Only the coins
  // named in checked are tested.
  checked.forEach(coinId => checkHolding({...folio, transactions}, coinId));
  folio.transactions = transactions;
  folio.updatedAt = world.seconds();
}

export function readTransaction(sent: WireTransaction): WireTransaction {
  const {name = '', sale = false, currency = 'USD'} = sent;
  const [price, quantity, date] = [sent.price, sent.quantity, sent.date].map(Number);
  // A missing number becomes NaN and is refused. A price of zero passes, a quantity of zero does
  // not.
  if (![price, quantity, date].every(Number.isFinite) || quantity <= 0 || price < 0)
    throw new Refusal(400, 'error.quantity');
  // Only these fields are copied, so callers add id and coinId themselves.
  return {name, sale: Boolean(sale), currency, price, quantity, date};
}
