/*
 * Checks the figures of a held coin, from purchases and market data to the display currency. Most
 * tests use the shared coin at 200 dollars, and the edge cases make sure that missing prices,
 * missing rates and divisions by 0 don't reach the figures.
 */
import type {CoinItem} from '#/types/coins';
import type {Folio} from '#/types/folio';
import {coin, deals, rates, type Deal} from './forTests';
import {calcCoin, calcPeriodValues, computedCoins} from './profit';

test('a holding in another currency', () => {
  const purchases = deals(['buy', 2, 100, 1], ['sell', 1, 300, 2]);
  const figures = calcCoin({coinInfo: coin, currency: 'EUR', purchases}, rates);
  // One of two coins is left, worth 200 dollars or 160 euros. It cost 100 dollars or 80 euros on
  // average, which leaves a gain of 80 euros or 100 percent.
  expect(figures).toMatchObject({
    computedQuantity: 1,
    computedBalance: 160,
    computedAvgPrice: 80,
    computedCurrencyProfit: 80,
    computedPercentProfit: 100,
    computedPrice: 160,
  });
  // These stay in dollars, as computeProfits isn't given the display currency.
  expect(figures.profits).toMatchObject({
    profits: [{inUsd: 200}, {inUsd: 100}],
    currencyProfitTotal: 300,
  });
});

// With all sold, balance and cost are both 0, and 0 / 0 must show as 0. For a gift 200 / 0 is
// infinite and counts as 100 percent.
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
  const figures = calcCoin({coinInfo: coin, currency, purchases: deals(...list)}, rates);
  expect(figures).toMatchObject(expected);
  expect(
    Object.values(figures.periodValues)
      .flatMap(period => Object.values(period))
      .every(Number.isFinite),
  ).toBe(true);
});

test('a coin without a price has neither gained nor lost', () => {
  // The start price is known on purpose: if the missing price counted as 0, the day would show a
  // loss of 200 dollars.
  const coinInfo = {...coin, priceUsd: null as unknown as number, price24hUsd: 100};
  const figures = calcCoin({coinInfo, currency: 'USD', purchases: deals(['buy', 2, 100, 1])}, rates);
  const nothing = {computedProfitTotal: 0, computedPercentProfit: 0};
  expect(figures).toMatchObject({...nothing, computedBalance: 0, periodValues: {hr24: nothing}});
  expect(figures.profits.currencyProfitTotal).toBe(0);
});

// Two coins are worth 400 now. After 10 percent the start price is taken as 200 * 0.9 = 180, so
// the gain is 400 - 360 = 40. At 100 percent that product would be 0, so 200 is divided by 2
// instead.
test.each<[string, Partial<CoinItem>, number, number]>([
  ['a known start price', {percentChange24h: 3, price24hUsd: 100}, 200, 100],
  ['a small change without one', {percentChange24h: 10}, 40, 11.11],
  ['a doubling without one', {percentChange24h: 100}, 200, 100],
])('gain over a period: %s', (_, figures, total, percent) => {
  const coinInfo = {...coin, ...figures};
  const {hr24} = calcPeriodValues(
    {coinInfo, currency: 'USD', computedQuantity: 2, computedBalanceUSD: 400},
    rates,
  );
  expect(hr24.computedProfitTotal).toBeCloseTo(total);
  expect(hr24.computedPercentProfit).toBeCloseTo(percent, 2);
});

test('a coin without its record is left out', () => {
  const held = {created: 5, purchases: deals(['buy', 1, 100, 1])};
  const folio = {folio_coins: {9: held, 7: held}} as unknown as Folio;
  // An array must match in length too, so this also proves that coin 9 is absent.
  expect(computedCoins(folio, {7: coin}, 'USD', rates)).toMatchObject([{id: 7, folioAddDate: 5}]);
});
