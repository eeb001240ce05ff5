/*
 * Feeds hand-made answers to the response monitor, with mocked services but the real store, and
 * checks which strips the user sees and which orders of the server are carried out. `shown` drives
 * each test: it passes the answers in, runs out the timers and collects the texts given to
 * `informUser`. Before each test the timers are faked, the mocks cleared, logging is switched off
 * and the services are connected anew.
 */
import {store} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import {responseMonitor} from './responseMonitor';
import {connectClients, type ClientServices} from './services';

/**
 * Read through a closure in `getApiDebugSettings`, so a test can still switch it after
 * `connectClients` has run.
 */
let logging: boolean;
const services = {
  userBanned: () => false,
  actualizeTokens: jest.fn(),
  logoutUser: jest.fn(),
  retrieveAuthTokens: async () => ({auth_token: 'now'}),
  getApiDebugSettings: () => ({countBytesReceived: false, isLoggingErrorsEnabled: logging}),
  logger: jest.fn(),
  maskSecrets: (value: unknown) => value,
  metricaReportError: jest.fn(),
  translate: () => '',
  informUser: jest.fn(),
};

const config = {baseURL: '', url: '/m-api/v6/en/coins/', method: 'GET', headers: {}, timeout: 0};
const failure = {ok: false, status: 500, problem: 'SERVER_ERROR', data: {msg: 'Sorry.'}, config} as const;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  logging = false;
  connectClients(services as unknown as ClientServices);
  store.dispatch({type: 'ONLINE'});
});
afterEach(() => jest.useRealTimers());

/**
 * The calls of `informUser` add up until `clearAllMocks`, so a second use within one test also
 * returns the earlier messages.
 */
const shown = (...answers: ApiResponse<unknown>[]) => {
  answers.forEach(responseMonitor);
  jest.runAllTimers();
  return services.informUser.mock.calls.map(([{message}]) => message);
};

test('failures that arrive together show one strip, with the last message', () => {
  expect(shown(failure, failure, {...failure, data: {error: 'Later.'}})).toEqual(['Later.']);
  expect(services.metricaReportError).toHaveBeenLastCalledWith(
    'API',
    'METHOD: GET; STATUS: 500; URL: /m-api/v6/en/coins/',
  );
});

test.each<[string, Partial<ApiResponse<unknown>>, boolean, string[]]>([
  ['no text', {status: 404, data: null}, false, []],
  ['no text, while logging', {status: 404, data: null}, true, ['Ошибка. Код: SERVER_ERROR, status: 404']],
  ['a cancelled call', {problem: 'CANCEL_ERROR'}, true, []],
  [
    'a wrong clock at the start, without a text for it',
    {status: 403, config: {...config, url: '/start/'}},
    false,
    ['Sorry.'],
  ],
])('%s', (_, change, isLogging, strips) => {
  logging = isLogging;
  expect(shown({...failure, ...change} as ApiResponse<unknown>)).toEqual(strips);
});

test("the server's orders hold at every status", async () => {
  const refusal = {ok: true, status: 200, problem: null, data: {code: 'error.unauthorized'}} as const;
  // `retrieveAuthTokens` answers `now`. A refusal of `Bearer before` therefore concerns a token
  // replaced since and must not sign the user out, while a refusal of `Bearer now` must.
  const sentWith = (token: string) => ({...refusal, config: {...config, headers: {Authorization: token}}});
  shown(sentWith('Bearer before'));
  // The stored token comes through a promise; without this turn of the microtasks the check below
  // would look too early.
  await Promise.resolve();
  expect(services.logoutUser).not.toHaveBeenCalled();
  shown(sentWith('Bearer now'));
  await Promise.resolve();
  expect(services.logoutUser).toHaveBeenCalledTimes(1);
  shown({...failure, data: {code: 'error.add_comment_block_in_comment'}});
  expect(services.actualizeTokens).toHaveBeenCalledWith(true);
});
