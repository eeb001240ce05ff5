/*
 * Writes log entries through the logger and reads the file back, either directly or as the text
 * meant for the support team.
 */
import {documents} from '#/platform/documents';
import {isDebug} from '#/platform/build';
import {cleanupLogs, deleteLogs, getLogsData, logger} from './logFile';

// Only isDebug is replaced; the rest of the module stays real.
jest.mock('#/platform/build', () => ({...jest.requireActual('#/platform/build'), isDebug: jest.fn()}));

const file = 'api_logs/logs.txt';
beforeEach(() => deleteLogs());

test('requests are logged without their secrets, and their bodies only when asked for', async () => {
  const request = {url: '/sign-in/', method: 'POST', data: '{"password":"hidden"}'};
  await logger({api: true, data: request as never});
  await logger({api: true, data: request as never, stripData: true});
  await logger({data: 'Start'});
  const text = await documents.read(file);
  expect(text).toContain('/sign-in/');
  expect(text).toContain('"data": true');
  expect(text).toContain('Start');
  expect(text).not.toContain('hidden');
});

test('the support team gets the whole file with the facts of the device, in any script', async () => {
  await logger({data: 'Привет 🔥'});
  // Decoding as UTF-8 shows that characters beyond one byte survive the base64 form.
  const text = Buffer.from(await getLogsData(), 'base64').toString();
  expect(text).toContain('Привет 🔥');
  // At least twelve "name: value" lines must follow the heading; a further one would not fail
  // here.
  expect(text).toMatch(/Device stats: \n(.*: .*\n){12}/);
});

// The limit is 5 * 1048576 = 5242880 bytes: a log of that size is deleted, one byte less is kept,
// and a debug build keeps both. Each "x" takes one byte, so the length is the size.
test.each([
  [false, 5 * 1048576, false],
  [false, 5 * 1048576 - 1, true],
  [true, 5 * 1048576, true],
])('in debug builds: %p; a log of %d bytes is kept: %p', async (debug, size, isKept) => {
  jest.mocked(isDebug).mockReturnValue(debug);
  await documents.write(file, 'x'.repeat(size));
  await cleanupLogs();
  expect(await documents.exists(file)).toBe(isKept);
});
