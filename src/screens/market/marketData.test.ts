import type {CoinItem} from '#/types/coins';
import type {MarketSort} from '#/types/settings';
import {
  fullRefresh,
  lacksCurrency,
  marketRequest,
  nextPageRequest,
  rearrangedPins,
  requestsAfter,
  shownCoins,
  type MarketMoment,
} from './marketData';

const coin = (id: number, more = {}) => ({id, ...more}) as CoinItem;
const sort: MarketSort = {
  order: 'desc',
  sort_modal_period: 'hr24',
  sort_modal_currency: 'USD',
  sort_modal_sort: 'sort_mkap',
};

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
  expect(shown.some(({name}) => name === 'old')).toBe(false);
});

test.each([
  [{}, 'marketCap'],
  [{sort_modal_sort: 'sort_diff'}, 'percentChange24h'],
  [{sort_modal_sort: 'sort_diff', sort_modal_period: 'year'}, 'percentChange1y'],
  [{sort_modal_sort: 'unknown'}, '-'],
])('%j is asked as %s', (change, sort_by) => {
  expect(marketRequest({...sort, ...change}).list_data).toMatchObject({sort_by, page: 1, sort_dir: 'desc'});
});

test('the next page is asked only when there is one', () => {
  expect(nextPageRequest(sort, {more: true, page: 2})?.list_data.page).toBe(3);
  expect(nextPageRequest(sort, {more: false, page: 2})).toBeNull();
});

test('a full refresh asks for pinned coins only when there are any', () => {
  expect(fullRefresh(sort, []).map(({type}) => type)).not.toContain('COINS_INFO_REQUEST');
  expect(fullRefresh(sort, [7])[0]).toMatchObject({info_data: {ids: [7], currency: 'USD'}});
});

test.each([
  ['EUR', true],
  ['USD', false],
])('records in dollars shown in %s', (currency, expected) => {
  expect(lacksCurrency([coin(1, {priceUsd: 0}), coin(2, {priceEur: null})], currency)).toBe(expected);
  expect(lacksCurrency([], currency)).toBe(false);
});

test('dragging swaps visible pins and loses none', () => {
  expect(rearrangedPins([1, 2, 3, 4], [4, 1, 3])).toEqual([4, 2, 1, 3]);
});

const listed = (more = {}) => ({items: [coin(1, {priceUsd: 1})], page: 1, more: true, ...more});
const calm: MarketMoment = {isActive: true, isStarting: false, sort, pinned: [], held: listed()};
const byPrice = {...sort, sort_modal_sort: 'sort_price'};
const byChange = {...sort, sort_modal_sort: 'sort_diff'};
const changeList = listed({sort_by: 'percentChange24h', sort_dir: 'desc'});
const old = listed({loaded_at: 0});
const secondPage = listed({items: [coin(1, {priceUsd: 1}), coin(2, {priceUsd: 1})], page: 2});
const inEuro = {...sort, sort_modal_currency: 'EUR'};
const manyPins = Array.from({length: 21}, (_, id) => id);
const FULL = ['COINS_LIST', 'NOTIFS_UNREAD', 'COINS_CURRENCIES', 'COINS_GLOBAL'];

type Change = Partial<MarketMoment>;
test.each<[string, Change | null, Change, string[]]>([
  ['the tab opens', null, {}, ['ALERTS_COINS_LIST', 'COINS_GLOBAL']],
  ['it opens while the start request runs', null, {isStarting: true}, []],
  ['the start request has failed', {isStarting: true, held: {}}, {held: {}}, ['ALERTS_COINS_LIST', ...FULL]],
  ['another sort is picked', {}, {sort: byPrice}, FULL],
  ['another currency is picked', {}, {sort: inEuro}, FULL],
  ['only the period changes', {}, {sort: {...sort, sort_modal_period: 'year'}}, []],
  [
    'the period changes while the list is sorted by change',
    {sort: byChange, held: changeList},
    {sort: {...byChange, sort_modal_period: 'year'}, held: changeList},
    ['COINS_LIST'],
  ],
  [
    'the start answer brings another order than the chosen one',
    {isStarting: true, sort: byPrice, held: {}},
    {sort: byPrice},
    ['COINS_LIST'],
  ],
  [
    'the request for that order has failed',
    {sort: byPrice, held: calm.held},
    {sort: byPrice, held: calm.held},
    [],
  ],
  ['only newer figures come after that', {sort: byPrice}, {sort: byPrice, held: listed()}, []],
  ['imported settings wait behind another screen', {}, {isActive: false, sort: inEuro}, []],
  ['the tab is back with them', {isActive: false}, {sort: inEuro}, FULL],
  [
    'the list is back in a currency without prices',
    {isActive: false, sort: inEuro},
    {sort: inEuro},
    ['COINS_LIST'],
  ],
  [
    'only the pinned coins have prices in the new currency',
    {isActive: false, sort: inEuro},
    {sort: inEuro, pinned: [2], held: listed({items: [coin(1, {priceUsd: 1}), coin(2, {priceEur: 1})]})},
    ['COINS_LIST'],
  ],
  [
    'the tab is back with a list that has grown old',
    {isActive: false, held: old},
    {held: old, pinned: manyPins},
    ['COINS_LIST'],
  ],
  ['newer figures come for it meanwhile', {held: old}, {held: {...old}}, []],
  [
    'its reader has scrolled on before it was renewed',
    {held: old},
    {held: {...old, page: 2}},
    ['COINS_LIST'],
  ],
  ['the first page holds little else than pins', {held: {}}, {pinned: manyPins}, ['COINS_LIST']],
  ['the start has brought it', {isStarting: true}, {pinned: manyPins}, ['COINS_LIST']],
  ['newer figures come for it', {}, {pinned: manyPins, held: listed()}, []],
  ['it is not there yet', {held: {}}, {pinned: manyPins, held: {}}, []],
  ['a further page holds pins only', {}, {pinned: [2], held: secondPage}, ['COINS_LIST']],
  ['it holds another coin, too', {}, {pinned: [3], held: secondPage}, []],
  ['it holds nothing new', {}, {held: listed({page: 2})}, []],
  ['it was the last one', {}, {pinned: [2], held: {...secondPage, more: false}}, []],
])('%s', (_, before, now, expected) => {
  const requests = requestsAfter(before && {...calm, ...before}, {...calm, ...now});
  expect(requests.map(({type}) => type.replace('_REQUEST', ''))).toEqual(expected);
});
