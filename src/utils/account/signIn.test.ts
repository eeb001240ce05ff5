/*
 * Follows a sign-in through an outside provider: oauthLogin fetches the provider's page and opens
 * it, then oauthDeeplinking handles the link that comes back. The server's answers, the browser,
 * messages and navigation are mocked, while the store and the stored secrets are shared by the
 * tests and emptied before each. A link counts only after a begun sign-in, so the tests call begin
 * first unless its absence is the point. The last tests cover the recovery token and the
 * remembered address.
 */
import {api} from '#/client/clients';
import {writeSecret} from '#/client/secrets';
import {retrieveAuthTokens, saveAuthTokens} from '#/client/tokens';
import {metricaReportError} from '#/platform/analytics/metricaReportError';
import {openInApp} from '#/platform/exchange/inAppBrowser';
import {navigationRef} from '#/platform/exchange/navigation';
import {authSuccessAction, cleanUserReducerAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import {informUser} from '../texts/informUser';
import {cacheEmail, oauthDeeplinking, oauthLogin, retrieveRecoveryToken, saveRecoveryToken} from './signIn';

jest.mock('#/platform/analytics/metricaReportError', () => ({metricaReportError: jest.fn()}));
jest.mock('../texts/informUser', () => ({informUser: jest.fn()}));
jest.mock('#/platform/exchange/inAppBrowser', () => ({openInApp: jest.fn(async () => {})}));

/**
 * Shaped like a JWT: the middle part is base64 JSON whose exp, in unix seconds, lies in the year
 * 2096, so the token hasn't expired during a test.
 */
const token = `head.${btoa('{"exp":4000000000}')}.signature`;
/**
 * URLSearchParams escapes the values, so an "&" within a message or JSON in userData doesn't split
 * the query.
 */
const link = (query: object) => `quorvin://oauth/?${new URLSearchParams({...query})}`;
const pair = {token, refreshToken: 'r'};

const answerOf = (ok: boolean, data?: unknown) => ({ok, data}) as ApiResponse<any>;
const get = jest.spyOn(api, 'get');
const post = jest.spyOn(api, 'post');
const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {});
const user = () => store.getState().user;

const begin = () => oauthLogin('google');

beforeEach(async () => {
  jest.useFakeTimers();
  // This clears recorded calls but keeps mocked answers, so get and post are given their defaults
  // again below; otherwise a failure set by one test would reach the next.
  jest.clearAllMocks();
  get.mockResolvedValue(answerOf(true, {google: 'https://example.com/google'}));
  post.mockResolvedValue(answerOf(true, {...pair, userData: {id: 5, nickname: 'From the server'}}));
  store.dispatch(authSuccessAction({}));
  store.dispatch(cleanUserReducerAction());
  await saveAuthTokens({});
  await writeSecret('oauth_pending', '');
});
afterEach(() => jest.useRealTimers());

// Each answer lacks an address for the provider in its own way: another key, a failed request, no
// data at all.
test.each([
  ['that the server does not know', 'apple', answerOf(true, {google: 'https://example.com'})],
  ['while the server is away', 'google', answerOf(false)],
  ['when the answer is empty', 'google', answerOf(true, null)],
])('a provider %s is a failure', async (_, provider, answer) => {
  get.mockResolvedValue(answer);
  const onError = jest.fn();
  await oauthLogin(provider, onError);
  expect(onError).toHaveBeenCalledWith(true);
  expect(openInApp).not.toHaveBeenCalled();
  expect(informUser).toHaveBeenCalledTimes(1);
});

test("a guest gets the provider's page, once for two taps, and a signed-in user nothing", async () => {
  // Both calls start before either has finished, as with a quick double tap.
  await Promise.all([begin(), begin()]);
  expect(openInApp).toHaveBeenCalledTimes(1);
  expect(openInApp).toHaveBeenCalledWith('https://example.com/google');
  store.dispatch(authSuccessAction({id: 1}));
  await begin();
  expect(openInApp).toHaveBeenCalledTimes(1);
});

// The last column tells whether a nickname must still be asked for. In the second row the flag is
// set, but the link's record has a nickname, so it is false; in the last there is the flag and no
// record, so it is true.
test.each([
  ['a known user', {userData: '{"id":9,"nickname":"From the link"}'}, false],
  ['a known user who is asked for a nickname', {userData: '{"nickname":"N"}', shouldSetNickname: '1'}, false],
  ['a link without a record', {}, false],
  ['a new user without a nickname', {userData: '{"id":9}'}, true],
  ['a new user without a record', {shouldSetNickname: '1'}, true],
])('%s comes back: the record is that of the server', async (_, query, needsNickname) => {
  await begin();
  await oauthDeeplinking(link({...pair, ...query}));
  expect(await retrieveAuthTokens()).toMatchObject({auth_token: token, refreshToken: 'r'});
  // The link says id 9 and the server id 5, and 5 is what ends up in the store. While a nickname
  // is missing, the tokens are already saved but the record stays empty.
  expect(user()).toMatchObject({
    oauth_should_confirm: needsNickname,
    auth_payload: needsNickname ? {} : {id: 5, nickname: 'From the server'},
  });
});

test('a user whose record cannot be loaded is not half signed in', async () => {
  post.mockResolvedValue(answerOf(false));
  await begin();
  await oauthDeeplinking(link(pair));
  // Tokens without a record would leave the user half signed in, so none may remain after the
  // failure.
  expect((await retrieveAuthTokens()).refreshToken).toBe('');
  expect(informUser).toHaveBeenCalledWith(expect.objectContaining({type: 'danger'}));
});

test('a link signs in only once, soon after this device began the sign-in', async () => {
  const open = async () => {
    await oauthDeeplinking(link(pair));
    return user().auth_payload.id;
  };
  expect(await open()).toBeUndefined();
  await begin();
  // Sixteen minutes pass on the clock, and the sign-in begun before is too old for the link.
  jest.setSystemTime(Date.now() + 16 * 60_000);
  expect(await open()).toBeUndefined();
  await begin();
  expect(await open()).toBe(5);
  // Signing out first shows that the second link fails because the sign-in is used up, not because
  // a user is present.
  store.dispatch(authSuccessAction({}));
  expect(await open()).toBeUndefined();
});

test('somebody who has signed in another way meanwhile keeps his own tokens', async () => {
  await begin();
  // The other sign-in finishes between begin and the link, so neither its tokens nor its record
  // may be replaced, nor a nickname asked for.
  await saveAuthTokens({token, refreshToken: 'own'});
  store.dispatch(authSuccessAction({id: 1, nickname: 'Own'}));
  await oauthDeeplinking(link({...pair, shouldSetNickname: '1'}));
  expect((await retrieveAuthTokens()).refreshToken).toBe('own');
  expect(user()).toMatchObject({auth_payload: {id: 1}, oauth_should_confirm: false});
});

test("a deleted account opens the sign-in screen and, a second later, shows the server's words", async () => {
  await begin();
  const code = 'error.your_account_has_been_deleted';
  // Not awaited yet: the call waits on a fake timer, which moves only when the test advances it.
  const done = oauthDeeplinking(link({error: code, message: 'Gone & lost', daysCount: 12}));
  await jest.advanceTimersByTimeAsync(999);
  expect(navigate).toHaveBeenCalledWith('AuthScreen', undefined, {pop: true, merge: true});
  expect(informUser).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await done;
  expect(informUser).toHaveBeenCalledWith({type: 'warning', message: 'Gone & lost'});
  // The link carries daysCount as text, and the store must hold the number 12.
  expect(user().auth_error).toEqual({code, daysCount: 12});
});

test('any other failure is a short message, and a damaged link is reported', async () => {
  await begin();
  await oauthDeeplinking(link({error: 'error.other', token}));
  expect(informUser).toHaveBeenCalledWith(expect.objectContaining({type: 'danger'}));
  expect(navigate).not.toHaveBeenCalled();

  await begin();
  // The JSON breaks off after "id", and the next text is no link at all; together they make two
  // reports, and no access token is stored.
  await oauthDeeplinking(link({...pair, userData: '{"id":'}));
  await oauthDeeplinking('no link');
  expect(metricaReportError).toHaveBeenCalledTimes(2);
  expect(metricaReportError).toHaveBeenCalledWith('APP', expect.stringMatching(/^DEEPLINK; /));
  expect((await retrieveAuthTokens()).auth_token).toBe('');
});

test('a recovery token belongs to its address; one that cannot be read is empty', async () => {
  await saveRecoveryToken({email: 'a@b.c', token: 'secret'});
  expect(await retrieveRecoveryToken({email: 'a@b.c'})).toEqual({recoveryToken: 'secret'});
  expect(await retrieveRecoveryToken({email: 'x@b.c'})).toEqual({recoveryToken: ''});
  // Overwrites the entry kept under the address with plain text, which isn't the form that
  // saveRecoveryToken writes, so reading gives an empty token instead of an error.
  await writeSecret('a@b.c', 'secret');
  expect(await retrieveRecoveryToken({email: 'a@b.c'})).toEqual({recoveryToken: ''});
});

test('the last address is kept', async () => {
  // Called with an address it stores it and here answers with an empty text; called without one it
  // reads the address back.
  expect(await cacheEmail('a@b.c')).toBe('');
  expect(await cacheEmail()).toBe('a@b.c');
});
