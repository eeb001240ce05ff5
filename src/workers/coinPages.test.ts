/*
 * Pins down how lists and tables of coins take in new records: by page, by refresh, by newer
 * figures and at a start. Three rules recur: an older record doesn't replace newer figures, a
 * price known in one currency survives an answer in another, and what hasn't changed stays the
 * same object. The last is checked with toBe, as callers can then tell by identity that nothing is
 * new.
 */
import type {CoinItem} from '#/types/coins';
import {
  withCoins,
  withLoadedPart,
  withNewerCoins,
  withNewerPrices,
  withOwnCoins,
  withCoinPage,
  withStartCoins,
} from './coinPages';

/**
 * Coins have the same age unless a test says otherwise, so lastUpdated is given where age matters.
 */
const coin = (id: number, lastUpdated = 1, more = {}) => ({id, lastUpdated, ...more}) as CoinItem;
const idsOf = (items: CoinItem[] = []) => items.map(({id}) => id);

// In the third row 2 and 1 are held already, so of [2, 5, 1] only 5 is added at the end.
test.each([
  ['page 1 replaces', 1, [7, 8], [7, 8]],
  ['page 2 appends', 2, [3, 4], [1, 2, 3, 4]],
  ['a repeated coin keeps its first place', 2, [2, 5, 1], [1, 2, 5]],
])('%s', (_, page, answered, expected) => {
  const held = {items: [coin(1), coin(2)], page: 1, more: true};
  const list = withCoinPage(held, {items: answered.map(id => coin(id)), page}, page);
  expect(idsOf(list.items)).toEqual(expected);
  // The answer doesn't say whether there is more, so the held value must remain.
  expect(list).toMatchObject({page, more: true});
});

test('a refresh gives new records to the coins that changed, and to no other', () => {
  const held = {items: [coin(1, 5, {priceUsd: 3}), coin(2, 5, {priceUsd: 3})]};
  // Without a page number the answer sets the order. Coin 2 is newer and gets a new record; coin 1
  // is as old as before and stays the very same object.
  const {items = []} = withCoinPage(held, {items: [coin(2, 6, {priceUsd: 4}), coin(1, 5, {priceUsd: 3})]});
  expect(items[0].priceUsd).toBe(4);
  expect(items[1]).toBe(held.items[0]);
});

test('an answer without coins counts as empty', () => {
  expect(withCoinPage({}, {page: 1}, 1).items).toEqual([]);
  expect(idsOf(withCoinPage({items: [coin(1)]}, {}, 2).items)).toEqual([1]);
});

test('only newer figures change a row, and fields that only the row has stay', () => {
  const held = {items: [coin(1, 5, {priceEur: 3}), coin(2, 5)]};
  // Neither coin counts: 1 is no newer than the held one, and 9 isn't in the list and must not be
  // added.
  expect(withNewerCoins(held, [coin(1, 5), coin(9, 9)])).toBe(held);
  const list = withNewerCoins(held, [coin(1, 6, {priceUsd: 4})]);
  expect(list.items[0]).toEqual({id: 1, lastUpdated: 6, priceEur: 3, priceUsd: 4});
  expect(list.items[1]).toBe(held.items[1]);
});

// A list must not mix currencies. In the first row coin 2 would remain without euros, so coin 1
// gets none either; in the third the list has euros already, and a single coin may change from 3
// to 7.
test.each([
  ['in dollars still, gets no euros for one coin alone', [{}, {}], [1], [undefined, undefined]],
  ['in dollars still, gets euros for all', [{}, {}], [1, 2], [7, 7]],
  ['in euros gets the newer ones', [{priceEur: 3}, {priceEur: 3}], [1], [7, 3]],
])('a market list %s', (_, [first, second], newer, expected) => {
  const held = {items: [coin(1, 5, first), coin(2, 5, second)]};
  const renewed = newer.map(id => coin(id, 6, {priceEur: 7}));
  expect(withNewerPrices(held, renewed, 'EUR').items?.map(({priceEur}) => priceEur)).toEqual(expected);
});

// Even a late answer can add something: at 4 against 5 it leaves the time and the dollars alone
// but brings the missing euros. In the last row the price is null, and the held time of 5 stays
// with the held price.
test.each([
  [
    'a newer answer in another currency',
    coin(1, 6, {priceEur: 3}),
    {lastUpdated: 6, priceUsd: 2, priceEur: 3},
  ],
  ['a late one', coin(1, 4, {priceUsd: 1, priceEur: 3}), {lastUpdated: 5, priceUsd: 2, priceEur: 3}],
  ['one that lacks it', coin(1, 6, {priceUsd: null}), {lastUpdated: 5, priceUsd: 2}],
])('%s leaves a coin the price that it has', (_, answered, expected) => {
  expect(withCoins({1: coin(1, 5, {priceUsd: 2})}, [answered])[1]).toEqual({id: 1, ...expected});
});

// The list has four coins before and after. If the answer is [4, 3], the held 1 and 2 follow in
// their old order; if it has four, coin 2 drops out for 5. Page and more stay as held, not as
// answered.
test.each([
  ['in its new order', [4, 3, 5, 1], [4, 3, 5, 1]],
  ['of which the server gives less', [4, 3], [4, 3, 1, 2]],
])('the loaded part anew, %s, keeps its length and its place in the pages', (_, answered, expected) => {
  const held = {items: [1, 2, 3, 4].map(id => coin(id)), page: 2, more: true};
  const list = withLoadedPart(held, {items: answered.map(id => coin(id, 2)), page: 1, more: false});
  expect(idsOf(list.items)).toEqual(expected);
  expect(list).toMatchObject({page: 2, more: true});
});

// The start's order is taken over only for a first page that the user hasn't sorted: coin 3 comes
// in and 2 goes. Otherwise the rows stay in place, but coin 1 still gets its newer record.
test.each([
  ['as it was', {page: 1}, [3, 1]],
  ['read further down', {page: 2}, [1, 2]],
  ['in an order of the user', {page: 1, sort_by: 'usd'} as const, [1, 2]],
])('the coins of a start and a market list %s', (_, held, expected) => {
  const items = [coin(1, 1, {priceUsd: 1}), coin(2)];
  const list = withStartCoins({...held, items}, {items: [coin(3), coin(1, 2)]}, 'USD');
  expect(idsOf(list.items)).toEqual(expected);
  expect(list.items?.find(({id}) => id === 1)?.lastUpdated).toBe(2);
});

test('portfolios take newer records of their coins, and of money', () => {
  const held = {4: coin(4, 5)};
  const bitcoin = coin(1, 1, {name: 'Bitcoin', symbol: 'BTC'});
  const namesake = coin(9, 9, {name: 'Bit Coin', symbol: 'BTC'});
  // Coin 4 is no newer, coin 5 isn't held, and the third shares its symbol with Bitcoin but not
  // the name, so the table stays the same object.
  expect(withOwnCoins(held, [coin(4, 5), coin(5, 9), namesake])).toBe(held);
  // Bitcoin is added although the table lacked it, while other coins have to be held already.
  expect(withOwnCoins(held, [coin(4, 6), bitcoin])).toEqual({1: bitcoin, 4: coin(4, 6)});
});
