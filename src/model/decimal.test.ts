/*
 * Checks by exact equality that decimal sums come out as on paper, for small fractions as well as
 * numbers too large to be scaled.
 */
import {exactSum, runningTotals} from './decimal';

test.each([
  [[0.1, 0.7], 0.8],
  [[0.1, 0.2, -0.3], 0],
  [[2, -2.0000001], -0.0000001],
  [[1e-18, 2e-18], 3e-18],
  [[123456789.123456789, 0.000000001], 123456789.12345679],
  [[9007199254740991, 0.5, -9007199254740991], 0.5],
  [[1e21, 0.1, -1e21], 0.1],
  [[], 0],
])('%j make %d', (values, total) => {
  // `toBe` also tells 0 from -0.
  expect(exactSum(values)).toBe(total);
});

test('every total on the way is exact', () => {
  expect(runningTotals([0.1, 0.2, -0.3, 0.7])).toEqual([0.1, 0.3, 0, 0.7]);
});
