/*
 * Plays the whole provider sign-in against a server started for these tests. oauthLogin opens the
 * provider's page, choose picks one of the links on it, and oauthDeeplinking takes that link as if
 * the browser had come back with it. The user is logged out before each test, because the store
 * and the kept tokens are shared.
 */
import {create} from 'apisauce';
import {serveClients} from '../../server/forTests';
import {connectClients} from '#/api/client/services';
import {openInApp} from '#/platform/inAppBrowser';
import {navigationRef} from '#/platform/navigation';
import {store} from '#/store/store';
import {utils} from '#/utils';

jest.mock('#/platform/navigation', () => ({navigationRef: {navigate: jest.fn()}}));
// No browser opens; the mock records the address, and choose reads it from the last call.
jest.mock('#/platform/inAppBrowser', () => ({openInApp: jest.fn()}));

let served: Awaited<ReturnType<typeof serveClients>>;
beforeAll(async () => {
  connectClients(utils);
  served = await serveClients();
});
afterAll(() => served.stop());
beforeEach(() => utils.logoutUser());

/** Goes to the provider's page and takes a way back from there. */
async function choose(name: string) {
  await utils.oauthLogin('google');
  const {data: page} = await create({baseURL: jest.mocked(openInApp).mock.lastCall![0]}).get<string>('');
  const link = page!.split('</p>').find(choice => choice.includes(`>${name}<`))!;
  // The link stands in HTML, where & is written as &amp;, so it is turned back before its query
  // can be read.
  return link.match(/href="([^"]+)"/)![1].replace(/&amp;/g, '&');
}
/**
 * A function, because each dispatch can replace the state object and a kept one would be stale.
 */
const user = () => store.getState().user;

test("a provider's sign-in ends with the user's record from the server, and its link counts once", async () => {
  const link = await choose('Ada');
  await utils.oauthDeeplinking(link);
  expect(user().auth_payload).toMatchObject({id: 1, nickname: 'Ada'});

  await utils.logoutUser();
  await utils.oauthDeeplinking(link);
  expect(utils.loggedIn()).toBe(false);
  expect((await utils.retrieveAuthTokens()).auth_token).toBe('');
});

// The link is put together here from the server's tokens for user 2, with no oauthLogin before it.
test('a link that nobody here asked for signs nobody in', async () => {
  const query = new URLSearchParams({...served.tokens(2), userData: '{"id":2,"nickname":"Boris"}'});
  await utils.oauthDeeplinking(`quorvin://oauth/?${query}`);
  expect(utils.loggedIn()).toBe(false);
  expect((await utils.retrieveAuthTokens()).auth_token).toBe('');
});

// Tokens are already kept at this point, yet loggedIn stays false while the name is unconfirmed.
test('somebody new is asked for a name first', async () => {
  await utils.oauthDeeplinking(await choose('Somebody new'));
  expect(user().oauth_should_confirm).toBe(true);
  expect(utils.loggedIn()).toBe(false);
  expect((await utils.retrieveAuthTokens()).auth_token).not.toBe('');
});

test('an account that is being deleted is named as the reason', async () => {
  await utils.oauthDeeplinking(await choose('An account that is being deleted'));
  expect(navigationRef.navigate).toHaveBeenCalledWith('AuthScreen');
  expect(user().auth_error).toEqual({code: 'error.your_account_has_been_deleted', daysCount: 12});
});

// One call meets a prepared status 500, the other names the provider "nobody"; each must call
// onError once, with true.
test('without an answer the screen hears of it', async () => {
  const onError = jest.fn();
  served.next({path: '/oauth/authorize-url/', status: 500});
  await utils.oauthLogin('google', onError);
  await utils.oauthLogin('nobody', onError);
  expect(onError.mock.calls).toEqual([[true], [true]]);
});
