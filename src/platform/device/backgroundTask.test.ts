/*
 * Checks how a background run ends, with the system's modules replaced and the clock faked. Each
 * test defines a run, and `start` then plays the system's part.
 */
import {defineTask} from 'expo-task-manager';
import {defineBackgroundTask} from './backgroundTask';

jest.mock('expo-task-manager', () => ({defineTask: jest.fn()}));
jest.mock('expo-background-task', () => ({BackgroundTaskResult: {Success: 1, Failed: 2}}));
jest.useFakeTimers();

/**
 * Takes the function registered last, so it must come after `defineBackgroundTask`.
 */
const start = () => jest.mocked(defineTask).mock.lastCall![1]({} as never);

test('a run that finds no end is told to stop, and counts as ended', async () => {
  let isStopped = () => false;
  defineBackgroundTask(ask => {
    isStopped = ask;
    return new Promise(() => {});
  });
  const ended = start();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(isStopped()).toBe(false);
  // Eleven minutes in all, well past the limit of three; the faked clock moves `Date.now()` along
  // with the timers.
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  expect(isStopped()).toBe(true);
  expect(await ended).toBe(1);
});

test('a run that ends or fails leaves no timer behind', async () => {
  defineBackgroundTask(async () => {});
  expect(await start()).toBe(1);
  defineBackgroundTask(() => Promise.reject(new Error()));
  expect(await start()).toBe(2);
  expect(jest.getTimerCount()).toBe(0);
});
