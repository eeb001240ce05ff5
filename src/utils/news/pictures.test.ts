/*
 * Replaces fetch for single calls to check the data address and both ways to fail: a refused
 * answer, which fetch itself does not reject, and a late one.
 */
import {getB64Image} from './pictures';

const fetched = jest.spyOn(globalThis, 'fetch');

test('a picture becomes a data address; no address asks for none', async () => {
  expect(await getB64Image()).toBeNull();
  expect(fetched).not.toHaveBeenCalled();
  const bytes = new Uint8Array(20_000).fill(137);
  fetched.mockResolvedValueOnce(new Response(bytes));
  // The type reads image/png even for a .jpg address.
  expect(await getB64Image('https://example.com/meme.jpg')).toBe(
    `data:image/png;base64,${Buffer.from(bytes).toString('base64')}`,
  );
});

test('a refused picture and one that takes more than 3 seconds fail', async () => {
  fetched.mockResolvedValueOnce(new Response('', {status: 404}));
  await expect(getB64Image('https://example.com/gone.png')).rejects.toThrow();

  jest.useFakeTimers();
  fetched.mockImplementationOnce(
    (_, request) =>
      new Promise((_resolve, reject) =>
        request!.signal!.addEventListener('abort', () => reject(new Error('late'))),
      ),
  );
  // The expectation is attached before the clock moves, so the rejection finds a handler; the fake
  // timers must be on before the call sets its limit.
  const slow = expect(getB64Image('https://example.com/slow.png')).rejects.toThrow('late');
  jest.advanceTimersByTime(3000);
  await slow;
  jest.useRealTimers();
});
