/*
 * Checks the arithmetic of the charts without drawing anything: labels, vertical scale, spacing,
 * picking and the tooltip's place. The expected heights rest on a chart height of 219, so a change
 * of that constant changes them too.
 */
import {
  axisLabels,
  candleSpacing,
  heightScale,
  levelsIn,
  lineSpacing,
  nearestPoint,
  rangeOf,
  tooltipLeft,
  withFigures,
} from './chartGeometry';

// Jest lifts this call above the imports, so the helpers meet this small state instead of the real
// store.
jest.mock('#/store/store', () => ({
  store: {
    getState: () => ({
      lang: {locale: 'EN'},
      app: {init_response_data: {languages: [{code: 'en', name: 'English', analyticsName: 'English'}]}},
    }),
  },
}));

/**
 * Decimals of the shortened labels, from a thousand up.
 */
const LINE = 2;
const CANDLES = 1;

test.each([
  [[1.2e-8, 1.8e-8], LINE, '0.000000012', '0.000000018'],
  [[0.9999, 1.0001], LINE, '0.9999', '1.0001'],
  [[0.31, 0.37], LINE, '0.31', '0.37'],
  [[212.1, 218.4], LINE, '212.1', '218.4'],
  [[400, 1600], LINE, '400', '1.6K'],
  [[5000, 5600], CANDLES, '5K', '5.6K'],
  [[1.92e12, 1.98e12], LINE, '1920B', '1980B'],
  [[0, 6], LINE, '0', '6'],
])('the axis of %p has different labels from end to end', (range, decimals, lowest, highest) => {
  const texts = axisLabels(range as [number, number], decimals).map(({text}) => text);
  expect([texts[0], texts.at(-1)]).toEqual([lowest, highest]);
  // Six segments have seven ends.
  expect(new Set(texts).size).toBe(7);
  expect(Math.max(...texts.map(text => text.length))).toBeLessThanOrEqual(12);
});

test.each([
  [LINE, '97.42K', '97.43K'],
  [CANDLES, '97.4K', '97.4K'],
])('from a thousand on labels get no more decimals than %d, also where they read alike', (...expected) => {
  const labels = axisLabels([97_420, 97_426], expected[0]);
  expect([labels[0]!.text, labels.at(-1)!.text]).toEqual(expected.slice(1));
});

test('a point without its figure is left out, so that the curve never falls to nothing', () => {
  const points = [{price: 5}, {price: null}, {}, {price: 0}];
  expect(withFigures<{price?: number | null}>(points, ['price'])).toEqual([{price: 5}, {price: 0}]);
});

test('equal prices have one label, at half height, where only a level of that price lies', () => {
  const range = rangeOf([7, 7, 7]);
  expect(axisLabels(range, LINE)).toEqual([{value: 7, text: '7'}]);
  // Halfway between 222 and 3.
  expect(heightScale(range)(7)).toBe(112.5);
  expect(levelsIn([6.9, 7, 7.1], range)).toEqual([7]);
});

test('a level lies at its price: the curve, its row and its line share one scale', () => {
  // The middle value lies at 112.5, which is 106.5 above the bottom and rounds to 107.
  const scale = heightScale([20_000, 30_000]);
  // The line is the upper edge of a row 16 high, whose lower edge stands 90 above the bottom.
  expect(Math.round(219 - scale(25_000))).toBe(90 + 16 + 1);
  expect([scale(20_000), scale(30_000)]).toEqual([222, 3]);
});

// The step is 100. At 50 the quotient less a half is exactly 0, at 51 it is 0.01 and rounds up to
// 1; touches outside are held to the ends.
test.each([
  [-20, 0],
  [0, 0],
  [50, 0],
  [51, 1],
  [200, 2],
  [999, 3],
])('a touch at %d picks point %d of a line', (x, index) =>
  expect(nearestPoint(x, lineSpacing(4, 300))).toBe(index),
);

// The candles stand at 50, 150 and 250, so the border between the first two is 100.
test.each([
  [0, 0],
  [100, 0],
  [101, 1],
  [300, 2],
])('a touch at %d picks candle %d', (x, index) => expect(nearestPoint(x, candleSpacing(3, 300))).toBe(index));

// At 340 the centred edge would be 290, beyond 358 − 100, so it becomes 358 − 100 − 5.
test.each([
  ['above its point', 150, 100],
  ['inside the left edge', 20, 5],
  ['inside the right edge', 340, 253],
])('the tooltip stays %s', (_, x, left) => expect(tooltipLeft(x, 100, 358)).toBe(left));
