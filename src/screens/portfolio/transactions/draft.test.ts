/*
 * Pins down how the typed text of a draft is read as numbers, and when its price comes from the
 * market rather than from the user.
 */
import {deals} from '#/model/forTests';
import {isFilledIn, marketPrice, priced, totalOf, type Draft} from './draft';

const [bought] = deals(['buy', 1, 10, 1]);

// Only the number at the start of the text counts: '3.' is read as 3 and passes, while '' gives
// NaN and fails. A price of 0 will do, a quantity of 0 won't.
test.each([
  {quantity: null, price: 1, is: false},
  {quantity: '0.000', price: 1, is: false},
  {quantity: '0.5', price: '', is: false},
  {quantity: '0.5', price: '0', is: true},
  {quantity: '3.', price: '0.1', is: true},
])('$quantity for $price can be saved: $is', ({is, ...typed}) => {
  const draft: Draft = {...bought, ...typed};
  expect(isFilledIn([draft])).toBe(is);
  expect(Number.isFinite(totalOf(draft))).toBe(true);
});

test('a coin costs one of itself, although its price is newer than the rates', () =>
  expect(marketPrice({name: 'Bitcoin', symbol: 'BTC', priceUsd: 84_010}, 'BTC', {BTC: 84_000})).toBe(1));

test('a coin that only has the symbol of a currency has its own price', () =>
  expect(marketPrice({name: 'Unstable', symbol: 'USD', priceUsd: 0.5}, 'USD', {USD: 1})).toBe(0.5));

test("a price follows today's until somebody types one", () => {
  const draft: Draft = {...bought, price: null};
  expect([84_000, 85_000].map(priceUsd => priced(draft, {priceUsd}, {USD: 1}).price)).toEqual([
    84_000, 85_000,
  ]);
  expect(priced({...draft, price: ''}, {priceUsd: 84_000}, {USD: 1}).price).toBe('');
});
