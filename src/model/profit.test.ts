import type {CoinItem} from '#/types/coins';
import type {Folio, FolioTransaction} from '#/types/folio';
import {averageBuyPrice, calculateQuantity, computedCoin, computedCoins, periodValues} from './profit';

const rates = {USD: 1, EUR: 1.25, BTC: 50_000};
type Deal = ['buy' | 'sell', quantity: number, price: number, day: number, currency?: string];
const deals = (...list: Deal[]) =>
  list.map(
    ([kind, quantity, price, createDate, currency = 'USD'], uid) =>
      ({uid, sale: kind === 'sell', quantity, price, createDate, currency}) as FolioTransaction,
  );
const coin = {id: 7, priceUsd: 200, volume24hUsd: 1000, marketCapUsd: 5000} as CoinItem;

test.each<[string, Deal[], number, number]>([
  [
    'quantities do not weigh',
    [
      ['buy', 1, 100, 1],
      ['buy', 3, 200, 2],
    ],
    4,
    150,
  ],
  [
    'a sale that empties the holding starts afresh',
    [
      ['buy', 1, 100, 1],
      ['buy', 1, 200, 2],
      ['sell', 2, 300, 3],
      ['buy', 1, 400, 4],
    ],
    1,
    400,
  ],
  [
    'also in tenths',
    [
      ['buy', 0.1, 100, 1],
      ['buy', 0.2, 200, 2],
      ['sell', 0.3, 300, 3],
      ['buy', 1, 50, 4],
    ],
    1,
    50,
  ],
  [
    'dates count, not the order of entry',
    [
      ['buy', 1, 400, 4],
      ['sell', 1, 300, 2],
      ['buy', 1, 100, 1],
    ],
    1,
    400,
  ],
  [
    'buys below an early sale are forgotten',
    [
      ['sell', 2, 300, 1],
      ['buy', 2, 100, 2],
      ['buy', 1, 80, 3],
    ],
    1,
    80,
  ],
  [
    'other currencies',
    [
      ['buy', 1, 80, 1, 'EUR'],
      ['buy', 1, 0.01, 2, 'BTC'],
    ],
    2,
    300,
  ],
  ['nothing', [], 0, 0],
])('mean buy price: %s', (_, list, quantity, mean) => {
  expect(calculateQuantity(deals(...list))).toBe(quantity);
  expect(averageBuyPrice(deals(...list), rates)).toBe(mean);
});

test('a holding in another currency', () => {
  const figures = computedCoin(coin, deals(['buy', 2, 100, 1], ['sell', 1, 300, 2]), 'EUR', rates);
  expect(figures).toMatchObject({
    computedQuantity: 1,
    computedBalance: 160,
    computedAvgPrice: 80,
    computedCurrencyProfit: 80,
    computedPercentProfit: 100,
    computedPrice: 160,
  });
  expect(figures.profits).toMatchObject({
    profits: [{inUsd: 200}, {inUsd: 100}],
    currencyProfitTotal: 300,
  });
});

test.each<[string, Deal[], string, object]>([
  [
    'all sold',
    [
      ['buy', 1, 100, 1],
      ['sell', 1, 150, 2],
    ],
    'USD',
    {computedBalance: 0, computedPercentProfit: 0},
  ],
  ['a gift', [['buy', 1, 0, 1]], 'USD', {computedBalance: 200, computedPercentProfit: 100}],
  [
    'a currency without a rate',
    [['buy', 1, 100, 1]],
    'XYZ',
    {computedBalance: 0, computedPrice: 0, computedAvgPrice: 0},
  ],
])('no figure is infinite: %s', (_, list, currency, expected) => {
  const figures = computedCoin(coin, deals(...list), currency, rates);
  expect(figures).toMatchObject(expected);
  expect(Object.values(figures.periodValues).flatMap(Object.values).every(Number.isFinite)).toBe(true);
});

test.each<[string, Partial<CoinItem>, number, number]>([
  ['a known start price', {percentChange24h: 3, price24hUsd: 100}, 200, 100],
  ['a small change without one', {percentChange24h: 10}, 40, 11.11],
  ['a doubling without one', {percentChange24h: 100}, 200, 100],
])('gain over a period: %s', (_, figures, total, percent) => {
  const {hr24} = periodValues({...coin, ...figures}, 2, 'USD', rates);
  expect(hr24.computedProfitTotal).toBeCloseTo(total);
  expect(hr24.computedPercentProfit).toBeCloseTo(percent, 2);
});

test('a coin without its record is left out', () => {
  const held = {created: 5, purchases: deals(['buy', 1, 100, 1])};
  const folio = {folio_coins: {9: held, 7: held}} as unknown as Folio;
  expect(computedCoins(folio, {7: coin}, 'USD', rates)).toMatchObject([{id: 7, folioAddDate: 5}]);
});
