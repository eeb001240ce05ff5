/*
 * Checks the number form of an address and which lookup answers are accepted. The second test
 * relies on its order, since the found address stays in the module.
 */
import {getUserIP, ip2long, knownAddress, userIp} from './address';

test.each([
  ['203.0.113.7', 3405803783],
  [null, 0],
])('%s as a number is %d', (address, number) => {
  expect(ip2long(address)).toBe(number);
});

test('only a real address counts, and a failed lookup keeps the last one', async () => {
  // One answer for each lookup: a page, a part above 255, an address with a line break to trim,
  // and a failed request.
  const answers = ['<html>', '1.2.3.256', '1.2.3.4\n', null];
  globalThis.fetch = jest.fn(async () => {
    const body = answers.shift();
    return {ok: body !== null, text: async () => body} as Response;
  });
  expect(await getUserIP()).toBeNull();
  expect(await knownAddress()).toEqual({});
  expect(await getUserIP()).toBe('1.2.3.4');
  expect(await getUserIP(true)).toBe('1.2.3.4');
  expect(userIp).toBe('1.2.3.4');
});
