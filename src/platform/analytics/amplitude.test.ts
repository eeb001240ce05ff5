/*
 * Checks that the device's name outlives a restart. Resetting the modules stands for a restart: it
 * drops the name held in memory, while the map behind the mocked storage stays. Each run also
 * checks that two projects share one name.
 */
import type {amplitude as Amplitude} from './amplitude';

const mockKept = new Map<string, string>();
const mockStorage = {
  getItem: async (key: string) => mockKept.get(key) ?? null,
  setItem: async (key: string, value: string) => void mockKept.set(key, value),
};
jest.mock('../storage/storage', () => ({storage: mockStorage}));
jest.mock('../running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));

/** The name of the device in a new run of the app. */
async function nextRun() {
  jest.resetModules();
  const {amplitude} = jest.requireActual<{amplitude: typeof Amplitude}>('./amplitude');
  const names = await Promise.all(['one', 'two'].map(key => amplitude(key).deviceId!()));
  expect(names[0]).toBe(names[1]);
  return names[0];
}

test('a device keeps its name over restarts, also when it cannot be read once', async () => {
  const name = await nextRun();
  expect(name).toBeTruthy();
  expect(await nextRun()).toBe(name);
  // A failed read gives a passing name that is not stored, so the old one is found again
  // afterwards.
  const locked = jest.spyOn(mockStorage, 'getItem').mockRejectedValue(new Error('locked'));
  expect(await nextRun()).not.toBe(name);
  locked.mockRestore();
  expect(await nextRun()).toBe(name);
});
