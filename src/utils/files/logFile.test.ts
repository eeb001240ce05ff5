/*
 * Checks what the log file holds after requests, answers and plain texts, what support receives,
 * and when the log is deleted. Entries go through the documents storage, and each test starts
 * without a log. Failures are brought about by spies that reject, since neither logging nor
 * reading the log may throw.
 */
import {isDebug} from '#/platform/device/build';
import {deviceFacts} from '#/platform/device/deviceFacts';
import {documents} from '#/platform/storage/documents';
import type {ApiResponse} from '#/types/api';
import {cleanupLogs, deleteLogs, getLogsData, logger} from './logFile';

// A release build by default; isDebug is a mock function so that the size test can switch it.
jest.mock('#/platform/device/build', () => ({isDebug: jest.fn(() => false), getVersion: () => '5.0.0'}));

const FILE = 'api_logs/logs.txt';
const log = () => documents.read(FILE);
const config = {
  baseURL: 'https://example.com/',
  url: '/account/auth/',
  method: 'POST',
  headers: {'X-Auth-Token': 'access-key', Authorization: 'Bearer signed-token'},
  timeout: 0,
  data: '{"email":"a@b.c","password":"hunter2"}',
};
const answer = (data: unknown) =>
  ({ok: true, status: 200, problem: null, data, config}) as ApiResponse<unknown>;

beforeEach(deleteLogs);

test('an entry tells the state of the app and the time, then the text', async () => {
  await logger({data: 'App FG/BG: Restored'});
  await logger({data: 'Second'});
  expect(await log()).toMatch(
    /^\nApp state: active\n\w{3} .*:\nApp FG\/BG: Restored\n\n\n\nApp state: active\n.*:\nSecond\n\n\n$/,
  );
});

// Stripping replaces the body by whether it had content; an empty object counts as none, like an
// empty text or null.
test.each([
  [{items: [1]}, true],
  [{}, false],
  ['', false],
  [null, false],
])('of the body %j a stripped answer says %p', async (data, hadContent) => {
  await logger({api: true, stripData: true, data: answer(data)});
  expect(await log()).toContain(`"data": ${hadContent},`);
});

test('no secret reaches the file', async () => {
  await logger({api: true, data: config});
  // The answer carries the request's config too, so the headers and the password must also be
  // masked one level deeper.
  await logger({api: true, data: answer({token: 'new-token', refreshToken: 'refresh-token', nickname: 'N'})});
  const text = await log();
  for (const secret of ['access-key', 'signed-token', 'hunter2', 'new-token', 'refresh-token']) {
    expect(text).not.toContain(secret);
  }
  for (const plain of ['a@b.c', '/account/auth/', '"nickname": "N"']) expect(text).toContain(plain);
});

test('support gets the whole file with facts about the device; what cannot be read is null', async () => {
  jest.spyOn(deviceFacts, 'firstInstallTime').mockRejectedValue(new Error());
  // Letters beyond Latin-1 would make btoa throw, so the text has to be turned into UTF-8 bytes
  // first.
  jest.spyOn(deviceFacts, 'model').mockReturnValue('Телефон');
  await logger({data: 'Before'});
  const text = Buffer.from(await getLogsData(), 'base64').toString();
  expect(text).toBe(await log());
  for (const line of [
    'Before',
    'Device stats: ',
    'Model: Телефон',
    'Version: 5.0.0',
    'First install time: null',
  ]) {
    expect(text).toContain(`${line}\n`);
  }
});

test('a file system that fails disturbs nobody', async () => {
  const append = jest.spyOn(documents, 'append').mockRejectedValue(new Error('full'));
  await logger({data: 'Lost'});
  // The append failed and the log was deleted before the test, so there is nothing to read.
  expect(await getLogsData()).toBe('');
  append.mockRestore();
});

const LIMIT = 5 * 1048576;
test.each([
  ['of 5 MB goes', LIMIT, false, false],
  ['a little shorter stays', LIMIT - 1, false, true],
  ['of a debug build stays', LIMIT, true, true],
])('a log %s', async (_, size, debug, stays) => {
  jest.mocked(isDebug).mockReturnValue(debug);
  // Each "x" takes one byte, so the text's length is the file's size: 5242880 bytes reach the
  // limit, one less doesn't.
  await documents.write(FILE, 'x'.repeat(size));
  await cleanupLogs();
  expect(await documents.exists(FILE)).toBe(stays);
});
