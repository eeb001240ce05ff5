/*
 * Checks the ring's geometry with plain numbers: shares to angles, a tap to a slice, and the
 * outline of very narrow slices.
 */
import {sliceAngles, sliceAt, sliceOutline} from './donut';

// 33.333 × 3.6 is 119.9988, rounded to 120, so the second slice ends at 300. The last would get
// 1.8 degrees but is stretched to 360.
test('shares become angles, and the last slice closes the ring', () => {
  expect(sliceAngles([50, 33.333, 0.5])).toEqual([
    {startAngle: 0, endAngle: 180},
    {startAngle: 180, endAngle: 300},
    {startAngle: 300, endAngle: 360},
  ]);
  expect(sliceAngles([100])).toEqual([{startAngle: 0, endAngle: 360}]);
});

// The slices span 0–90, 90–270 and 270–360 degrees. Only the direction counts, not the distance
// from the centre.
test.each([
  ['right of 12 o’clock', 5, -100, 0],
  ['3 o’clock, where two slices meet: the later one', 100, 0, 1],
  ['6 o’clock, inside the hole', 0, 3, 1],
  ['left of 12 o’clock, in a corner', -100, -110, 2],
])('a tap %s', (_, x, y, index) => {
  expect(sliceAt(sliceAngles([25, 50, 25]), x, y)).toBe(index);
});

// At 0.01 degrees the inner edge is about 0.015 long, so the corner shrinks from 0.9 to half of
// that.
test('a sliver keeps an outline, with corners as small as it is', () => {
  const ring = {centre: 130, outer: 111.2, inner: 88.5, corner: 0.9};
  for (const endAngle of [0, 0.01, 1.8, 180, 360]) {
    expect(sliceOutline({startAngle: 0, endAngle}, ring)).not.toContain('NaN');
  }
});
