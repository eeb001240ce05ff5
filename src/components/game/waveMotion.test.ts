/*
 * Checks the wave's steps and the surface drawn for them.
 */
import {waveRise, waveTargets} from './waveMotion';

test('the wave rises and falls in steps, with a rest at either end', () => {
  // One full round of 22 steps, begun at 2: steps 10 and 11 both give 10, steps 21 and 22 both
  // give 0.
  const rises = Array.from({length: 22}, (_, tick) => Math.round(100 * waveRise(tick + 2)));
  expect(rises).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 10, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0, 0, 1]);
});

// `toEqual` allows no rounding, so the second row spells out the sums.
test.each([
  [0, 0.5, 0.65],
  [0.1, 0.5 - 0.1 / 1.5, (0.5 - 0.1 / 1.5) / 1.25 + 0.25],
])('risen by %d the surface begins at %d, bent by %d', (rise, level, control) =>
  expect(waveTargets(rise)).toEqual({level, control}),
);
