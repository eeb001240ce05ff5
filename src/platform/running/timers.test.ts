/*
 * Checks that a delayed step keeps its hour through a sleep of the device. Fake timers and a set
 * of captured AppState listeners let a test move the clock without the timers, then report the app
 * as active.
 */
import {AppState, type AppStateStatus} from 'react-native';
import {runAfter} from './timers';

const minute = 60_000;
const listeners = new Set<(state: AppStateStatus) => void>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return {remove: () => listeners.delete(listener)} as never;
  });
});
afterEach(() => jest.useRealTimers());

/** The clock goes on, the timers don't. */
function sleep(milliseconds: number) {
  jest.setSystemTime(Date.now() + milliseconds);
  listeners.forEach(listener => listener('active'));
}

test.each([
  ['awake all the time', 0, 10 * minute],
  ['asleep for a part of it', 4 * minute, 6 * minute],
  ['asleep beyond the end', 15 * minute, 0],
])('a step in ten minutes keeps its time when the app was %s', (_, asleep, left) => {
  const step = jest.fn();
  runAfter(10 * minute, step);
  if (asleep) sleep(asleep);
  // After 4 of 10 minutes asleep, 6 are left: nothing may run a millisecond before that. An
  // overdue step has no such wait.
  if (left) {
    jest.advanceTimersByTime(left - 1);
    expect(step).not.toHaveBeenCalled();
  }
  jest.advanceTimersByTime(1);
  expect(step).toHaveBeenCalledTimes(1);
  // The listener must go with the step, or each wait would leave one behind.
  expect(listeners.size).toBe(0);
});

test('a step that was called off never runs', () => {
  const step = jest.fn();
  runAfter(minute, step)();
  sleep(2 * minute);
  jest.advanceTimersByTime(2 * minute);
  expect(step).not.toHaveBeenCalled();
});
