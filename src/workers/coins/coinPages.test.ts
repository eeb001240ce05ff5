/*
 * Checks the pure functions that merge answers into held lists and records of coins. Small records
 * stand for coins, and their lastUpdated decides which of two is newer. Where a test uses toBe,
 * the same object has to come back: the workers compare by identity to see whether there is
 * anything to put.
 */
import type {CoinItem} from '#/types/coins';
import {withCoins, withNewerCoins, withOwnCoins, withCoinPage, withStartCoins} from './coinPages';

const coin = (id: number, lastUpdated = 1, more = {}) => ({id, lastUpdated, ...more}) as CoinItem;
const idsOf = (items: CoinItem[] = []) => items.map(({id}) => id);

// The columns are the page, the ids answered and the ids expected, each time onto a held list of 1
// and 2.
test.each([
  ['page 1 replaces', 1, [7, 8], [7, 8]],
  ['page 2 appends', 2, [3, 4], [1, 2, 3, 4]],
  ['a repeated coin keeps its first place', 2, [2, 5, 1], [1, 2, 5]],
])('%s', (_, page, answered, expected) => {
  const held = {items: [coin(1), coin(2)], page: 1, more: true};
  const list = withCoinPage(held, {items: answered.map(id => coin(id)), page}, page);
  expect(idsOf(list.items)).toEqual(expected);
  // The answer says nothing of more, so the held value must survive the spread, while page is
  // taken from the answer.
  expect(list).toMatchObject({page, more: true});
});

test('a late page leaves no gap in a list that has begun anew', () => {
  const held = {items: [coin(1)], page: 1};
  // Only page 1 is held, so page 4 would leave out 2 and 3. Not even its page number may be taken
  // over.
  expect(withCoinPage(held, {items: [coin(9)], page: 4}, 4)).toBe(held);
});

test('a refresh gives new records to the coins that changed, and to no other', () => {
  const held = {items: [coin(1, 5, {priceUsd: 3}), coin(2, 5, {priceUsd: 3})]};
  // Without a page the answer takes the list's place, so coin 2 now stands first. Coin 1 comes as
  // a new object with equal content, yet the held one is kept.
  const {items = []} = withCoinPage(held, {items: [coin(2, 6, {priceUsd: 4}), coin(1, 5, {priceUsd: 3})]});
  expect(items[0].priceUsd).toBe(4);
  expect(items[1]).toBe(held.items[0]);
});

test('an answer without coins counts as empty, and leaves the list as it is', () => {
  expect(withCoinPage({}, {page: 1}, 1).items).toEqual([]);
  const items = [coin(1)];
  expect(withCoinPage({items}, {}, 2).items).toBe(items);
});

test('a damaged row takes no other with it', () => {
  const items = [coin(1), null, coin(2)] as CoinItem[];
  expect(idsOf(withCoinPage({}, {items}).items)).toEqual([1, 2]);
});

test('only newer figures change a row, and fields that only the row has stay', () => {
  const held = {items: [coin(1, 5, {priceEur: 3}), coin(2, 5)]};
  // Coin 1 is of the same age, which isn't newer, and coin 9 has no row.
  expect(withNewerCoins(held, [coin(1, 5), coin(9, 9)])).toBe(held);
  const list = withNewerCoins(held, [coin(1, 6, {priceUsd: 0})]);
  expect(list.items?.[0]).toEqual({id: 1, lastUpdated: 6, priceEur: 3, priceUsd: 0});
  expect(list.items?.[1]).toBe(held.items[1]);
});

test.each([
  [
    'a newer answer in another currency',
    coin(1, 6, {priceEur: 3}),
    {lastUpdated: 6, priceUsd: 2, priceEur: 3},
  ],
  ['a late one', coin(1, 4, {priceUsd: 1, priceEur: 3}), {lastUpdated: 5, priceUsd: 2, priceEur: 3}],
  ['one that lacks it', coin(1, 6, {priceUsd: null}), {lastUpdated: 5, priceUsd: 2}],
])('%s leaves a coin the price that it has', (_, answered, expected) => {
  // The held price is 2 at time 5. The late answer of time 4 only adds its EUR price, and the one
  // without a price is refused whole, so even the time stays 5.
  expect(withCoins({1: coin(1, 5, {priceUsd: 2})}, [answered])[1]).toEqual({id: 1, ...expected});
});

test.each([
  ['of the largest coins gives way', {page: 3}, [3, 1]],
  ['in an order of the user stays', {page: 1, sort_by: 'usd'} as const, [1, 2]],
])('at a start a market list %s', (_, held, expected) => {
  const items = [coin(1), coin(2)];
  // The first case is in the default order and is replaced despite its 3 pages; the second differs
  // in sort_by alone and comes back untouched.
  const list = withStartCoins({...held, items}, {items: [coin(3), coin(1, 2)]}, 'EUR');
  expect(idsOf(list.items)).toEqual(expected);
});

test('portfolios take newer records of their coins, and of money', () => {
  const held = {4: coin(4, 5)};
  const bitcoin = coin(1, 1, {name: 'Bitcoin', symbol: 'BTC'});
  const namesake = coin(9, 9, {name: 'Bit Coin', symbol: 'BTC'});
  // The namesake shares the symbol BTC but isn't money, so it stays out like coin 5, which nobody
  // holds. Bitcoin itself enters below without being held.
  expect(withOwnCoins(held, [coin(4, 5), coin(5, 9), namesake])).toBe(held);
  expect(withOwnCoins(held, [coin(4, 6), bitcoin])).toEqual({1: bitcoin, 4: coin(4, 6)});
});
