/*
 * Checks how the stored token pair and the user's record change together when a token is
 * refreshed, replaced or removed. Only the client's two calls are replaced: `get` answers the ping
 * that goes ahead of a refresh, `post` the refresh itself. Every test starts on a fixed clock with
 * a pair that is already due and a signed-in user, so a plain `actualizeTokens()` has a reason to
 * send. The results are then read back from the token store and the app's store, which the tests
 * share.
 */
import {metricaReportError} from '#/platform/analytics/metricaReportError';
import {secureStore} from '#/platform/storage/secureStore';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import type {SignInAnswer} from '#/types/user';
import {api} from './clients';
import {actualizeTokens} from './freshTokens';
import {writeSecret} from './secrets';
import {logoutUser, retrieveAuthTokens, saveAuthTokens, userTokenExpired} from './tokens';

jest.mock('#/platform/analytics/metricaReportError', () => ({metricaReportError: jest.fn()}));

const NOW = 1_700_000_000;
/**
 * This encoding has "-" and "_" and no padding, so reading the end of a token must turn the
 * letters back before `atob`.
 */
const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
/** The claims hold letters whose encoding differs between the two alphabets of base64. */
const jwt = (exp?: number) => `${encode({alg: 'HS256'})}.${encode({name: 'Ünï??>>~~', exp})}.signature`;
/**
 * With 100 s left this one is inside the limit of 360 s; the fresh one, with 3600 s, is far
 * outside.
 */
const due = {token: jwt(NOW + 100), refreshToken: 'old'};
const fresh = {token: jwt(NOW + 3600), refreshToken: 'new'};

const answerOf = (ok: boolean, data: unknown = {}) => ({ok, data}) as ApiResponse<any>;
const ping = jest.spyOn(api, 'get');
const refresh = jest.spyOn(api, 'post');
const user = () => store.getState().user.auth_payload;

beforeEach(async () => {
  jest.useFakeTimers({now: NOW * 1000});
  // This wipes the recorded calls, not the answers; those are set anew below because a test may
  // have replaced them.
  jest.clearAllMocks();
  ping.mockResolvedValue(answerOf(true));
  refresh.mockResolvedValue(
    answerOf(true, {...fresh, userData: {id: 1, nickname: 'New'}} satisfies SignInAnswer),
  );
  await saveAuthTokens(due);
  store.dispatch(authSuccessAction({id: 1, nickname: 'Old'}));
});
afterEach(() => jest.useRealTimers());

// The limit itself is not due yet: now + 360 > now + 360 is false, while with 359 s left the
// comparison holds.
test.each([
  ['400 s before its end', false, jwt(NOW + 400)],
  ['360 s before its end', false, jwt(NOW + 360)],
  ['359 s before its end', true, jwt(NOW + 359)],
  ['without an end', false, jwt()],
  ['of a guest', false, undefined],
])('a token %s is due: %p', async (_, isDue, token) => {
  // A guest's empty token is stored with an end one hour ahead, and a token without `exp` with an
  // empty end; neither counts as due.
  await saveAuthTokens({token, refreshToken: 'r'});
  expect(await userTokenExpired()).toBe(isDue);
});

test('a token that cannot be read is missing, what was read before it is not', async () => {
  // Written without encryption, so decrypting it fails. The refresh token is revealed after it and
  // is therefore left out too, though its own entry is intact.
  await writeSecret('user_auth_token', 'ffff');
  expect(await retrieveAuthTokens()).toEqual({tokenActualization: String(NOW + 100)});
});

test('a text that is no token leaves the stored pair as it was', async () => {
  const stored = await retrieveAuthTokens();
  // The end is read from the token before the first write, so the failure comes while all three
  // entries are still untouched.
  await expect(saveAuthTokens({token: 'broken', refreshToken: 'r'})).rejects.toThrow();
  expect(await retrieveAuthTokens()).toEqual(stored);
});

test('ten calls with a due token bring one refresh, and all go on with the new pair', async () => {
  const tokens = await Promise.all(
    Array.from({length: 10}, async () => {
      await actualizeTokens();
      return (await retrieveAuthTokens()).auth_token;
    }),
  );
  // Ten equal tokens shrink to one entry; a single call that went on with the old token would add
  // a second.
  expect(new Set(tokens)).toEqual(new Set([fresh.token]));
  expect([ping, refresh].map(({mock}) => mock.calls.length)).toEqual([1, 1]);
  expect(refresh.mock.calls[0]).toMatchObject([
    '/m-api/v6/en/account/refresh-token/',
    {refreshToken: 'old', ip2long: expect.anything()},
  ]);
  expect(user().nickname).toBe('New');
});

test('while the server is away waiting calls try one after the other, and nobody is signed out', async () => {
  let running = 0;
  ping.mockImplementation(async () => {
    // The count goes above one if a second ping starts before the first has ended; the `await`
    // below gives it the chance to.
    expect(++running).toBe(1);
    await Promise.resolve();
    running--;
    return answerOf(false);
  });
  await Promise.all([actualizeTokens(), actualizeTokens(), actualizeTokens()]);
  expect(ping).toHaveBeenCalledTimes(3);
  expect(refresh).not.toHaveBeenCalled();
  expect((await retrieveAuthTokens()).auth_token).toBe(due.token);
  expect(user().nickname).toBe('Old');
});

test.each([null, {}])('a refresh answered with %j is reported, and the next one runs', async answer => {
  // Only the first refresh gets the bad answer; the second falls back to the good one from the
  // setup.
  refresh.mockResolvedValueOnce(answerOf(true, answer));
  await actualizeTokens();
  expect(metricaReportError).toHaveBeenCalledTimes(1);
  expect((await retrieveAuthTokens()).refreshToken).toBe('old');
  await actualizeTokens();
  expect((await retrieveAuthTokens()).refreshToken).toBe('new');
});

test('nobody waits longer than 45 s for the refresh of another', async () => {
  let end = (_: ApiResponse<any>) => {};
  // This ping stays open until `end` is called, so the second call finds a refresh under way.
  ping.mockReturnValueOnce(new Promise(resolve => (end = resolve)));
  const first = actualizeTokens();
  const waited = jest.fn();
  const second = actualizeTokens().then(waited);
  await jest.advanceTimersByTimeAsync(44_999);
  expect(waited).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(waited).toHaveBeenCalled();
  // Lets the first call finish, so that nothing of it runs on into the next test.
  end(answerOf(false));
  await Promise.all([first, second]);
});

test.each([
  ['the user has signed out', () => logoutUser(), '', {}],
  [
    'somebody else has signed in',
    () => saveAuthTokens({...due, refreshToken: 'other'}),
    'other',
    {nickname: 'Old'},
  ],
])('an answer that comes after %s is dropped', async (_, meanwhile, refreshToken, record) => {
  refresh.mockImplementationOnce(async () => {
    // The change falls between the sending of the old refresh token and the takeover of the
    // answer, which compares that token with the stored one.
    await meanwhile();
    return answerOf(true, {...fresh, userData: {id: 1, nickname: 'New'}});
  });
  await actualizeTokens();
  expect((await retrieveAuthTokens()).refreshToken).toBe(refreshToken);
  expect(user()).toEqual(expect.objectContaining(record));
  expect(user().nickname).not.toBe('New');
});

test('a sign-out while the new pair is being written is not undone', async () => {
  let signedOut: Promise<void> | undefined;
  const write = jest.spyOn(secureStore, 'setItem').mockImplementationOnce(async (...entry) => {
    // Not awaited here: the sign-out waits for the turn that this very write belongs to, so
    // awaiting it would block both for good.
    signedOut = logoutUser();
    // The replacement holds for one call only, so this one reaches the real store.
    await secureStore.setItem(...entry);
  });
  await actualizeTokens();
  await signedOut;
  write.mockRestore();
  // The stored end is left out of the comparison, because a sign-out writes one as well: an hour
  // from now.
  expect(await retrieveAuthTokens()).toMatchObject({auth_token: '', refreshToken: ''});
  expect(user()).toEqual({});
});

test('on a phone that is still locked the user is not taken for a guest', async () => {
  const locked = jest.spyOn(secureStore, 'getItem').mockRejectedValue(new Error('locked'));
  await expect(retrieveAuthTokens()).rejects.toThrow('locked');
  // Even a forced refresh needs a refresh token, and a failed read yields none.
  await actualizeTokens(true);
  expect(await userTokenExpired()).toBe(false);
  expect(ping).not.toHaveBeenCalled();
  locked.mockRestore();
  expect((await retrieveAuthTokens()).refreshToken).toBe('old');
});

test('an answer without a user record keeps the stored one', async () => {
  // This answer has a pair but no `userData`, so only the tokens are taken over.
  refresh.mockResolvedValueOnce(answerOf(true, fresh));
  await actualizeTokens(true);
  expect((await retrieveAuthTokens()).refreshToken).toBe('new');
  expect(user().nickname).toBe('Old');
});

test('without tokens nothing is sent, even when forced', async () => {
  await logoutUser();
  expect(user()).toEqual({});
  await actualizeTokens(true);
  expect(ping).not.toHaveBeenCalled();
});
