/*
 * Feeds hand-made answers to `responseMonitor` and looks at what comes of them: strips, analytics,
 * the session in the store and the recorded errors. Timers are fake, since a strip waits for a
 * timeout of 0. The store and the remembered failed starts live on from one test to the next;
 * `beforeEach` resets just the mocks' calls, the log, the language and the connection.
 */
import {actualizeTokens} from '#/client/freshTokens';
import {saveAuthTokens} from '#/client/tokens';
import {metricaReportError} from '#/platform/analytics/metricaReportError';
import {showMessage} from '#/platform/exchange/messages';
import {showErrorsAction} from '#/store/slices/app';
import {authSuccessAction} from '#/store/slices/user';
import {langSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import type {ApiResponse, SentRequest} from '#/types/api';
import {forgetFailedStarts, responseMonitor} from './responseMonitor';

jest.mock('#/client/freshTokens', () => ({actualizeTokens: jest.fn()}));
jest.mock('#/platform/analytics/metricaReportError', () => ({metricaReportError: jest.fn()}));
jest.mock('#/platform/exchange/messages', () => ({showMessage: jest.fn()}));

const config = {baseURL: '', url: '/m-api/v6/en/coins/', method: 'GET', headers: {}, timeout: 0};
const failure = {ok: false, status: 500, problem: 'SERVER_ERROR', data: {msg: 'Sorry.'}, config} as const;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(showErrorsAction(false));
  store.dispatch(langSetAction('EN'));
  store.dispatch({type: 'ONLINE'});
});
afterEach(() => jest.useRealTimers());

/**
 * Gives the strips since the start of the test, not just those of this call, because the mock
 * keeps its calls.
 */
const shown = (...answers: ApiResponse<unknown>[]) => {
  answers.forEach(responseMonitor);
  jest.runAllTimers();
  return jest.mocked(showMessage).mock.calls.map(([{message}]) => message);
};

test('failures that arrive together show one strip, with the last message', () => {
  // A failure clears the timeout of the one before, so the third alone fires. It has no `msg`, so
  // its `error` is the text.
  expect(shown(failure, failure, {...failure, data: {error: 'Later.'}})).toEqual(['Later.']);
  expect(metricaReportError).toHaveBeenLastCalledWith(
    'API',
    'METHOD: GET; STATUS: 500; URL: /m-api/v6/en/coins/',
  );
});

// A row holds its changes to `failure`, whether the log is on, and the strips expected. The
// cancelled and the quiet row keep the text "Sorry.", so it isn't for want of a message that they
// show nothing.
test.each<[string, Partial<ApiResponse<unknown>>, boolean, string[]]>([
  ['no text', {status: 404, data: null}, false, []],
  ['no text, while logging', {status: 404, data: null}, true, ['Ошибка. Код: SERVER_ERROR, status: 404']],
  ['a cancelled call', {problem: 'CANCEL_ERROR'}, true, []],
  ['a question of the app itself', {config: {...config, isQuiet: true}}, true, []],
  [
    'a wrong clock at the start',
    {status: 403, config: {...config, url: '/start/'}},
    false,
    [expect.stringContaining('the time of your device')],
  ],
])('%s', (_, change, isLogging, strips) => {
  store.dispatch(showErrorsAction(isLogging));
  expect(shown({...failure, ...change} as ApiResponse<unknown>)).toEqual(strips);
});

test('of a start that is repeated until it comes, the failure is told once', () => {
  // The path is compared without its query. It differs from the bare /start/ of the table above,
  // whose failure is already remembered.
  const start = {...failure, config: {...config, url: '/m-api/v6/en/start/?pro=true'}};
  const came = {...start, ok: true, status: 200, problem: null, data: {}} as const;
  expect(shown(start)).toHaveLength(1);
  expect(shown(start)).toHaveLength(1);
  // The start that came takes the path off the remembered ones, so the next failure is told: 2
  // strips in all. Forgetting them by hand brings the third.
  expect(shown(came, start)).toHaveLength(2);
  forgetFailedStarts();
  expect(shown(start)).toHaveLength(3);
});

test("the server's orders hold at every status", async () => {
  const token = `head.${btoa('{"exp":4000000000}')}.signature`;
  await saveAuthTokens({token, refreshToken: 'newest'});
  store.dispatch(authSuccessAction({id: 1}));
  const refusal = {ok: true, status: 200, problem: null, data: {code: 'error.unauthorized'}} as const;
  const userAfter = async (sent: Partial<SentRequest>) => {
    responseMonitor({...refusal, config: {...config, ...sent}});
    // Ending a session awaits the saved tokens first, so the promises must run before the store is
    // read.
    await jest.runAllTimersAsync();
    return store.getState().user.auth_payload;
  };
  // The monitor finds this token with a pattern that allows no space after the colon, which is how
  // JSON.stringify writes it.
  const refresh = (refreshToken: string) => ({data: JSON.stringify({refreshToken})});
  expect(await userAfter({headers: {Authorization: 'Bearer before'}})).toEqual({id: 1});
  expect(await userAfter(refresh('before'))).toEqual({id: 1});
  expect(await userAfter({headers: {Authorization: `Bearer ${token}`}})).toEqual({});

  // The case before has ended the session, so tokens and user are put back.
  await saveAuthTokens({token, refreshToken: 'newest'});
  store.dispatch(authSuccessAction({id: 1}));
  expect(await userAfter(refresh('newest'))).toEqual({});

  // Without a token, it is about whoever has asked.
  await saveAuthTokens({token, refreshToken: 'newest'});
  store.dispatch(authSuccessAction({id: 1}));
  expect(await userAfter({asker: undefined})).toEqual({id: 1});
  expect(await userAfter({asker: 1})).toEqual({});

  responseMonitor({...failure, data: {code: 'error.add_comment_block_in_comment'}});
  expect(actualizeTokens).toHaveBeenCalledWith(true);
});

test('a failed answer is recorded without its secrets', () => {
  store.dispatch(showErrorsAction(true));
  const headers = {'X-Auth-Token': 'the access key', Authorization: 'Bearer of-ada'};
  // `code` is hidden in what was sent, where it is a secret, but stays readable in the answer,
  // where it names the error.
  const sent = {...config, method: 'POST', headers, data: '{"email":"a@b.c","code":"4711"}'};
  responseMonitor({...failure, data: {code: 'error.code', msg: 'Wrong code.'}, config: sent});

  const recorded = store.getState().error.errors.at(-1)!.data;
  for (const plain of ['error.code', 'a@b.c']) expect(recorded).toContain(plain);
  for (const secret of ['4711', 'of-ada', 'the access key']) expect(recorded).not.toContain(secret);
});
