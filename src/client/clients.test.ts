/*
 * Runs both clients against a local test server, to check signatures, foreign answers, time-outs,
 * cancelling and the refusals made on the device. A test queues the server's next answer for a
 * path, makes the call and compares the response, and in some cases also what the traffic watcher
 * was told. Server, store and watcher are shared by all tests, so they are put back before each
 * one.
 */
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {serveClients} from '../../server/forTests';
import {api, selvarAPI} from './clients';
import {cancelPendingAPIRequests} from './requestControl';
import {saveAuthTokens} from './tokens';
import {watchTraffic} from './traffic';

const PROTECTED = '/m-api/v6/en/test-protect/';

let server: Awaited<ReturnType<typeof serveClients>>;
const monitored = jest.fn();

beforeAll(async () => {
  server = await serveClients();
  watchTraffic({onRequest() {}, onAnswer: ({status, problem}) => monitored(status, problem)});
});
afterAll(() => server.stop());

// One test leaves the app active only at its end; if it failed halfway, the background state would
// otherwise stop the requests of the tests after it.
beforeEach(() => {
  monitored.mockClear();
  server.world.reset();
  store.dispatch(appReducerSetParam({key: 'app_state', value: 'active'}));
});

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

test.each([
  ['plain', ''],
  ['with a query', '?page=1&sortBy=cmcRank'],
  [
    'with text that platforms encode on the way',
    `?q=it's "Привет" 🚀 <b>&e=${encodeURIComponent("it's 100%")}`,
  ],
])('the server accepts the signature of a URL %s', async (_, query) => {
  expect(await api.get(PROTECTED + query)).toMatchObject({ok: true, data: {signatureMatches: true}});
});

test('the server accepts the exact text of a body, and refuses another signature', async () => {
  server.next({path: '/feedback/', body: {sent: true}});
  // The text holds what a second serialisation could change: umlauts, both quotes, a double space
  // and an emoji. The undefined phone drops out of the JSON.
  const sent = await api.post('/m-api/v6/en/feedback/', {
    message: 'Grüße, it\'s "fine"  🚀',
    phone: undefined,
  });
  expect(sent).toMatchObject({ok: true, data: {sent: true}});

  // Only the next reading of the clock is five minutes old; later ones are true again. The server
  // is expected to refuse the signature of such a request.
  const now = jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() - 5 * 60_000);
  const refused = await api.post('/m-api/v6/en/feedback/', {message: ''});
  now.mockRestore();
  expect(refused).toMatchObject({
    ok: false,
    status: 403,
    problem: 'CLIENT_ERROR',
    data: {code: 'error.signature'},
  });
});

test("each client carries its own server's key", async () => {
  server.next({path: '/api/v1/', body: []});
  expect(await selvarAPI.get('/api/v1/en/posts/')).toMatchObject({ok: true, data: []});
});

test.each(['get', 'post', 'delete'] as const)(
  "a hotel's log-in page doesn't pass for the answer to a %s",
  async method => {
    // For a GET any text that isn't empty counts as foreign, for the other methods only one that
    // starts with "<". This page fails both ways.
    server.next({path: PROTECTED, body: '<html>Welcome</html>'});
    expect(await api[method](PROTECTED)).toMatchObject({ok: false, problem: 'NETWORK_ERROR', data: null});
  },
);

test.each([
  ['pong', true],
  ['<html>Welcome</html>', false],
])('a ping that is answered with "%s" has reached the server: %p', async (body, ok) => {
  server.next({path: '/ping/', body});
  expect(await api.get('/m-api/v6/en/ping/')).toMatchObject({ok});
});

test('a server that never answers ends in a time-out, and the late answer reaches nobody', async () => {
  // Only the timers are faked. The network needs the real nextTick and setImmediate, or the
  // request would never get going.
  jest.useFakeTimers({doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'Date', 'performance']});
  server.next({path: PROTECTED, delay: 60_000});
  const answer = api.get(PROTECTED);
  // Gives the call a turn to reach the point where it sets its timer; advancing the clock earlier
  // would find nothing to fire.
  await new Promise(resolve => setImmediate(resolve));
  // Exactly the client's usual limit, which holds here because there is no large body and no token
  // refresh.
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(await answer).toMatchObject({ok: false, problem: 'TIMEOUT_ERROR'});
  // The aborted request still ends by itself, and this leaves it time to do so.
  await wait(20);
  // The watcher hears of both ends, the time-out first and then the abort it caused. The caller
  // has only got the first, which won the race.
  expect(monitored.mock.calls).toEqual([
    [408, 'TIMEOUT_ERROR'],
    [null, 'CANCEL_ERROR'],
  ]);
});

test('in the background nothing is sent', async () => {
  store.dispatch(appReducerSetParam({key: 'app_state', value: 'background'}));
  // This answer stays queued while the app is in the background. That the last call still gets the
  // 500 proves that the one before never reached the server.
  server.next({path: PROTECTED, status: 500});
  expect(await api.get(PROTECTED)).toMatchObject({ok: false, status: 499, problem: 'APP_IS_BACKGROUND'});
  expect(monitored.mock.calls).toEqual([[499, 'APP_IS_BACKGROUND']]);

  store.dispatch(appReducerSetParam({key: 'app_state', value: 'active'}));
  expect(await api.get(PROTECTED)).toMatchObject({status: 500});
});

test('of two equal calls, the end of one leaves the other able to be cancelled', async () => {
  server.next({path: PROTECTED, delay: 5_000});
  const slow = api.get(PROTECTED);
  // Lets the slow request arrive first and take the delayed answer, so that the second call gets a
  // prompt one.
  await wait(30);
  expect(await api.get(PROTECTED)).toMatchObject({ok: true});
  cancelPendingAPIRequests();
  expect(await slow).toMatchObject({ok: false, problem: 'CANCEL_ERROR'});
});

test('with a token that stays due 11 signed calls are refused here, then the server decides', async () => {
  const due = server.tokens(1, 60);
  await saveAuthTokens(due);
  // The header is set by hand because getAuthTokenHeader would refresh the due token first, and no
  // call would be refused.
  const config = {headers: {Authorization: `Bearer ${due.token}`}};
  const answers = await Promise.all(Array.from({length: 13}, () => api.get(PROTECTED, config)));
  // Of the 13 calls, 11 end with the device's own 424 and the remaining 2 are let through.
  expect(answers.filter(({status}) => status === 424)).toHaveLength(11);
  expect(answers.filter(({ok}) => ok)).toHaveLength(2);
  expect(await api.get(PROTECTED)).toMatchObject({ok: true});
});
