/*
 * Checks `look` against a made-up figure that climbs from 100 to 110 and returns within twenty
 * minutes.
 */
import {look, type Watched} from './watch';

const alert = (changes: Partial<Watched>): Watched => ({
  id: 1,
  active: true,
  checked: 0,
  base: 100,
  above: 0,
  below: 0,
  aboveDx: 0,
  belowDx: 0,
  currency: 'USD',
  quantity: 0,
  ...changes,
});

/** Up by 1 each minute for ten minutes, then down again. */
const hill = (time: number) => 100 + 10 - Math.abs(time / 60 - 10);

// With `aboveDx` 4, reports come at 104 and 108; the next would need 112. With `belowDx` 4, `base`
// stays 100 without a report, so the fall back to 100 isn't enough.
test.each<[string, Partial<Watched>, reports: number, active: boolean]>([
  ['a level passed upwards', {above: 105}, 1, true],
  ['a level passed both ways', {above: 105, below: 105}, 2, true],
  ['only the first time', {above: 105, below: 105, quantity: 1}, 1, false],
  ['a level out of reach', {above: 111}, 0, true],
  ['each rise by 4, counted from the last report', {aboveDx: 4}, 2, true],
  ['a fall after a rise', {belowDx: 4}, 0, true],
  ['switched off', {above: 105, active: false}, 0, false],
])('%s', (_, changes, reports, active) => {
  const watched = alert(changes);
  expect(look(watched, 20 * 60, hill)).toHaveLength(reports);
  expect(watched.active).toBe(active);
  // A second look at the same moment must not repeat reports.
  expect(look(watched, 20 * 60, hill)).toEqual([]);
});
