/*
 * Checks the sizes and colours of a donut's slices, with coins that carry just an id and a
 * balance.
 */
import {folioLegend} from './folioLegend';
import type {ComputedCoin} from './profit';

const colors = ['red', 'blue', 'green'];
const legendOf = (...balances: number[]) =>
  folioLegend(
    balances.map((computedBalance, id) => ({id, computedBalance}) as ComputedCoin),
    colors,
  );

// In the last row the largest slice, 99.8, gives 0.5 to each sliver and gets the missing 0.2 back:
// 99.
test.each([
  ['largest first', [10, 90], [90, 10]],
  ['one coin', [3], [100]],
  ['worth nothing', [0, 0], [100, 0]],
  ['slivers take their size from the largest', [9980, 10, 10], [99, 0.5, 0.5]],
])('%s', (_, balances, sizes) => {
  const drawn = legendOf(...balances).map(({fakePercentage}) => Number(fakePercentage.toFixed(2)));
  expect(drawn).toEqual(sizes);
});

// The fourth coin would take colour 3 % 3 = 0, red like the first, so it gets blue.
test('the last slice never meets the first in one colour', () => {
  expect(legendOf(4, 3, 2, 1).map(({color}) => color)).toEqual(['red', 'blue', 'green', 'blue']);
});
