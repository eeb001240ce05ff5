/*
 * Checks the alert levels drawn in a chart, the decimals of its axis, and the split between money
 * and coins. Rates are passed in by hand, as dollars per unit.
 */
import {definePrecision, getCoinNotifValues, isFiatCurrency} from './currencies';

jest.mock('#/store/store', () => ({}));

const rates = {USD: 1, EUR: 1.25, BTC: 50000};
const alert = {active: true, above: 100, below: 0, aboveDx: 100, currency: 'EUR'};
const lines = (notifs: (typeof alert)[], sortModalCurrency = 'EUR') =>
  getCoinNotifValues({notifs, sortModalCurrency}, rates);

test('a chart shows each level of the active alerts once, in the display currency', () => {
  expect(lines([alert])).toEqual([100]);
  // 100 EUR at 1.25 is 125 USD, 8 and 4 become 10 and 5, and levels of 0 drop out.
  expect(lines([alert, {...alert, above: 8, below: 4, aboveDx: 0}], 'USD')).toEqual([125, 10, 5]);
  expect(lines([{...alert, active: false}])).toEqual([]);
});

test('levels without a rate are left out, never infinite', () => {
  expect(lines([alert], 'XYZ')).toEqual([]);
  expect(lines([{...alert, currency: 'XYZ'}, alert])).toEqual([100]);
});

// 0.000123 has three zeros before 12, hence five decimals. 0.5 has no zero after its point and NaN
// no digits, so both fall back to 4.
test.each([
  [0.000123, 0, 5],
  [0.0123, 0, 3],
  [5.5e-7, 0, 8],
  [0.5, 0, 4],
  [NaN, 0, 4],
])('the axis for a range of %d - %d has %d decimals', (a, b, decimals) =>
  expect(definePrecision(a, b)).toBe(decimals),
);

test('money and coins are told apart in any letter case', () => {
  expect(['usd', 'EUR', undefined].every(isFiatCurrency as (currency?: string) => boolean)).toBe(true);
  expect(['btc', 'ETH', '₿'].some(currency => isFiatCurrency(currency))).toBe(false);
});
