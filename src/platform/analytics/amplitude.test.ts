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
  const {amplitude} = jest.requireActual<typeof import('./amplitude')>('./amplitude');
  const projects = [amplitude('one'), amplitude('two')];
  // The tests can't load the service's package, which comes last.
  await Promise.allSettled(projects.map(project => project.start()));
  const [name, ...others] = new Set(projects.map(({deviceId}) => deviceId));
  expect(others).toEqual([]);
  return name;
}

test('a device keeps its name over restarts, also when it cannot be read once', async () => {
  const name = await nextRun();
  expect(name).toBeTruthy();
  expect(await nextRun()).toBe(name);
  const locked = jest.spyOn(mockStorage, 'getItem').mockRejectedValue(new Error('locked'));
  expect(await nextRun()).not.toBe(name);
  locked.mockRestore();
  expect(await nextRun()).toBe(name);
});
