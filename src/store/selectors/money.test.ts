/*
 * Checks that a held coin's price replaces the listed rate only when it is usable, and that
 * unchanged inputs give the same objects back.
 */
import type {CoinItem} from '#/types/coins';
import type {RootState} from '../store';
import {currencies, rates} from './money';

const listed = [
  {name: 'EUR', symbol: '€', priceUsd: 1.08},
  {name: 'BTC', symbol: '₿', priceUsd: 100_000},
];
/**
 * Each coin bears the symbol that prices are matched by, so only the filter before the matching
 * can keep the namesake's 0.01 out.
 */
const coin = (id: number, name: string, priceUsd: number | null) =>
  ({id, name, symbol: 'BTC', priceUsd}) as CoinItem;
const stateWith = (...coins: CoinItem[]) =>
  ({
    coins: {currencies_payload: {items: listed}},
    portfolio: {info_payload: Object.fromEntries(coins.map(each => [each.id, each]))},
  }) as unknown as RootState;

test.each([
  ['its price', [coin(1, 'Bitcoin', 105_000)], 105_000],
  ['the listed one without a record', [], 100_000],
  ['the listed one without a price', [coin(1, 'Bitcoin', null)], 100_000],
  ['never that of a namesake', [coin(9, 'Bitcoin Again', 0.01)], 100_000],
])('the rate of bitcoin: %s', (_, coins, BTC) => {
  expect(rates(stateWith(...coins))).toEqual({EUR: 1.08, BTC});
});

test('the rates stay the same object while nothing has changed', () => {
  const state = stateWith(coin(1, 'Bitcoin', 105_000));
  // The copy is a new state around the same slices, so caching by the state object itself would
  // fail here.
  expect(rates({...state})).toBe(rates(state));
  expect(currencies({...state})).toBe(currencies(state));
});
