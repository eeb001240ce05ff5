/*
 * Checks both outcomes of a failed load: a retry after the pause, and an error passed on.
 */
import {later} from './later';

const Screen = () => null;
const lostScript = Object.assign(new Error('Loading module failed.'), {name: 'AsyncRequireError'});
const fault = new TypeError('x is not a function');

test('a part that the line has lost is fetched again; one with a fault tells of it at once', async () => {
  jest.useFakeTimers();
  const load = jest.fn().mockRejectedValueOnce(lostScript).mockResolvedValue(Screen);
  const fetched = later(load).fetch?.();
  await jest.advanceTimersByTimeAsync(2000);
  expect(await fetched).toBe(Screen);

  // The clock is still faked and isn't moved on here, so a retry would never settle.
  await expect(later(() => Promise.reject(fault)).fetch?.()).rejects.toBe(fault);
});
