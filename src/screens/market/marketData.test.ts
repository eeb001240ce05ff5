/*
 * Checks the pure rules behind the market list: which coins are shown in which order, how a sort
 * becomes a request, when a list must be asked for anew, and what a drag does to the pins. No
 * store or screen is involved; the cases are small tables of plain values.
 */
import type {CoinItem, HeldCoins} from '#/types/coins';
import type {MarketSort} from '#/types/settings';
import {marketRequest, rearrangedPins, renewalAfter, shownCoins, type MarketMoment} from './marketData';

/**
 * The cast lets a case name only the fields it needs.
 */
const coin = (id: number, more = {}) => ({id, ...more}) as CoinItem;
/**
 * Agrees with what marketData assumes of a held list without details: market cap, descending, US
 * dollars.
 */
const sort: MarketSort = {
  order: 'desc',
  sort_modal_period: 'hr24',
  sort_modal_currency: 'USD',
  sort_modal_sort: 'sort_mkap',
};

// Coin 9 is found only in the details and still comes first. Coin 8 has no record anywhere, so it
// is dropped and 2 leads.
test.each([
  ['nothing pinned', [], [1, 2, 3]],
  ['pinned in the list', [3, 1], [3, 1, 2]],
  ['pinned outside the list', [9], [9, 1, 2, 3]],
  ['pinned without a record', [8, 2], [2, 1, 3]],
])('shown coins: %s', (_, pinned, expected) => {
  const shown = shownCoins(
    pinned,
    [1, 2, 3].map(id => coin(id)),
    {9: coin(9), 3: coin(3, {name: 'old'})},
  );
  expect(shown.map(({id}) => id)).toEqual(expected);
  // Coin 3 has a record in both places; the one from the list must win over the one from the
  // details.
  expect(shown.some(({name}) => name === 'old')).toBe(false);
});

// The field for a sort by change depends on the period as well, and an unknown sort is sent as a
// dash.
test.each([
  [{}, 'marketCap'],
  [{sort_modal_sort: 'sort_diff'}, 'percentChange24h'],
  [{sort_modal_sort: 'sort_diff', sort_modal_period: 'year'}, 'percentChange1y'],
  [{sort_modal_sort: 'unknown'}, '-'],
])('%j is asked as %s', (change, sort_by) => {
  expect(marketRequest({...sort, ...change}).list_data).toMatchObject({sort_by, page: 1, sort_dir: 'desc'});
});

test('dragging swaps visible pins and loses none', () => {
  // Coins 4, 1 and 3 share out the first, third and fourth places in their new order. Coin 2 was
  // not visible and keeps the second.
  expect(rearrangedPins([1, 2, 3, 4], [4, 1, 3])).toEqual([4, 2, 1, 3]);
});

const items = [coin(1)];
/**
 * A moment that calls for nothing; each row below changes only what matters to it.
 */
const calm: MarketMoment = {isActive: true, isStarting: false, sort, held: {items}};
const byPrice = {...sort, sort_modal_sort: 'sort_price'};
const byChange = {...sort, sort_modal_sort: 'sort_diff'};
/**
 * Fits a sort by change over 24 hours. With the period set to a year the field becomes
 * percentChange1y, so the same list is outdated, yet its dollar prices still serve: 'list'.
 */
const changeList: HeldCoins = {items, sort_by: 'percentChange24h'};
const inEuro = {...sort, sort_modal_currency: 'EUR'};
/**
 * Serves euros and dollars alike, so it is the changed sort and not a missing price that gives
 * 'all' when dollars are picked.
 */
const euroList: HeldCoins = {items, currency: 'EUR'};

type Change = Partial<MarketMoment>;
test.each<[string, Change | null, Change, ReturnType<typeof renewalAfter>]>([
  ['the tab opens', null, {}, null],
  ['the start request has failed', {isStarting: true, held: {}}, {held: {}}, null],
  ['another sort is picked', {}, {sort: byPrice}, 'all'],
  ['another currency is picked', {}, {sort: inEuro}, 'all'],
  ['dollars are picked, which every list has', {sort: inEuro}, {held: euroList}, 'all'],
  ['only the period changes', {}, {sort: {...sort, sort_modal_period: 'year'}}, null],
  [
    'the period changes while the list is sorted by change',
    {sort: byChange, held: changeList},
    {sort: {...byChange, sort_modal_period: 'year'}, held: changeList},
    'list',
  ],
  [
    'the start brings another order than the chosen one',
    {isStarting: true, sort: byPrice, held: {}},
    {sort: byPrice},
    'list',
  ],
  ['the request for that order has failed', {sort: byPrice}, {sort: byPrice}, null],
  ['only newer figures come after that', {sort: byPrice}, {sort: byPrice, held: {items: [coin(1)]}}, null],
  ['imported settings wait behind another screen', {}, {isActive: false, sort: inEuro}, null],
  ['the tab is back with them', {isActive: false}, {sort: inEuro}, 'all'],
  ['the tab opens with a list in another currency', null, {sort: inEuro}, 'all'],
  ['the tab opens without a list', null, {sort: inEuro, held: {}}, null],
  ['the tab opens with a list in its currency', null, {sort: inEuro, held: euroList}, null],
])('%s', (_, before, now, expected) => {
  // A null must stay null, as it stands for the opening of the tab; spreading it over calm would
  // turn it into an ordinary earlier moment.
  expect(renewalAfter(before && {...calm, ...before}, {...calm, ...now})).toBe(expected);
});
