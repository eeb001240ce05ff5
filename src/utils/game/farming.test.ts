/*
 * Checks the percentage by worked rows: 100 - (2000 - 2500) / 10 is 150, while equal or absent
 * times divide by zero and give 0.
 */
import {getFarmingReadinessPercentage} from './farming';

test.each([
  [1000, 2000, 1500, 50],
  [1000, 2000, 2500, 150],
  [1000, 2000, 500, -50],
  [1000, 1000, 1000, 0],
  [undefined, undefined, 1500, 0],
])('between the claims at %p and %p, at %d, the ring stands at %d percent', (last, next, now, percent) =>
  expect(getFarmingReadinessPercentage({lastTimestamp: last, nextTimestamp: next}, now)).toBe(percent),
);
