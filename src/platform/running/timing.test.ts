/*
 * Checks the time limit around an operation and the comparison of times. The limit runs on real
 * timers, so the durations are short: 0 ms is within the 30 ms allowed, 60 ms is not.
 */
import {asyncDelay, limitedTimeExec, hasPassed} from './timing';

const answer = {data: 'here', status: 200};

test.each([
  ['in time', 0, 'here'],
  ['too late', 60, null],
])('an operation that ends %s', async (_, duration, result) => {
  const callback = () => asyncDelay(duration).then(() => answer);
  expect(await limitedTimeExec({valueKey: 'data', timeout: 30, callback})).toBe(result);
});

test('a failure and an empty result give null at once', async () => {
  expect(
    await limitedTimeExec({valueKey: 'data', callback: () => Promise.reject<typeof answer>(new Error())}),
  ).toBeNull();
  expect(
    await limitedTimeExec<typeof answer, 'data'>({valueKey: 'data', callback: async () => null}),
  ).toBeNull();
});

test.each([
  ['just now', 100, false],
  ['long ago', 40, true],
  ['later than now, by a clock that has been set back', 9000, true],
])('a time that was %s', (_, since, expected) => {
  // At 101, a time of 100 is 1 old and 40 is 61 old, against the 60 asked for.
  expect(hasPassed(60, since, 101)).toBe(expected);
});
