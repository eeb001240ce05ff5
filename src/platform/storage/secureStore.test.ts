/*
 * Tests the secure store against a mock of expo-secure-store that has the limits of a phone: a
 * narrow set of characters for keys and 2048 bytes for a value. The tests look at the mock's map
 * as well as at the answers, to see that no entries stay behind.
 */
import {secureStore} from './secureStore';

// Like the phone's store, this one refuses some keys and long values, and keeps text as UTF-8.
const mockHeld = new Map<string, string>();

jest.mock('expo-secure-store', () => {
  const nameOf = (key: string, {keychainService}: {keychainService: string}) => {
    if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`);
    return `${keychainService}/${key}`;
  };
  return {
    getItemAsync: async (key: string, options: never) => mockHeld.get(nameOf(key, options)) ?? null,
    async setItemAsync(key: string, value: string, options: never) {
      const bytes = Buffer.from(value);
      if (bytes.length > 2048) throw new Error('The value is too long');
      // Going through bytes spoils a lone half of a surrogate pair, so a value cut inside an emoji
      // would not come back whole.
      mockHeld.set(nameOf(key, options), bytes.toString());
    },
    async deleteItemAsync(key: string, options: never) {
      mockHeld.delete(nameOf(key, options));
    },
  };
});

const options = {preferences: 'prefs', service: 'keychain'};
/**
 * Five bytes, 2000 times: 10,000 bytes, far above the limit.
 */
const long = 'a😀'.repeat(2000);

test.each([
  ['a short value', 'token', 'abc'],
  ['an empty value', 'token', ''],
  ['a value that looks like an entry of pieces', 'token', '#1:2'],
  ['a long value', 'token', long],
  ['an address as key', 'some.one+new@example.com', long],
])('%s comes back and leaves nothing behind', async (_, key, value) => {
  // 3000 bytes, so the older value is too long for one entry as well, and what it took up must go
  // too.
  await secureStore.setItem(key, 'an older value '.repeat(200), options);
  await secureStore.setItem(key, value, options);
  expect(await secureStore.getItem(key, options)).toBe(value);
  expect(await secureStore.getItem(key, {...options, service: 'another'})).toBeNull();
  await secureStore.removeItem(key, options);
  expect(await secureStore.getItem(key, options)).toBeNull();
  expect(mockHeld.size).toBe(0);
});

test('values that are written and read at once never mix', async () => {
  const values = ['1', '2', '3'].map(digit => digit.repeat(3000));
  const read = await Promise.all(
    values.flatMap(value => [
      secureStore.setItem('token', value, options).then(() => value),
      secureStore.getItem('token', options),
    ]),
  );
  // Each read must give the value of the write that was asked for just before it, whole.
  expect(read).toEqual(values.flatMap(value => [value, value]));
});

test('a value of which a piece is lost is empty, but not missing', async () => {
  await secureStore.setItem('token', long, options);
  const piece = [...mockHeld.keys()].find(name => name.endsWith('.1'))!;
  mockHeld.delete(piece);
  // Null would say that nothing was ever stored.
  expect(await secureStore.getItem('token', options)).toBe('');
});
