/*
 * Runs the app's real client, store and token helpers against servers in the same process. The
 * tests share one server, one store and the growing list `served.calls`, so each sets up its own
 * sign-in state first. Traffic is watched from before the servers start, so that `responseMonitor`
 * gets the answers of the calls.
 */
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getPath} from '#/client/requestParts';
import {watchTraffic} from '#/client/traffic';
import {openInApp} from '#/platform/exchange/inAppBrowser';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {responseMonitor} from '#/workers/responseMonitor';
import {serveClients} from '../forTests';

jest.mock('#/platform/exchange/inAppBrowser', () => ({openInApp: jest.fn()}));

type Served = Awaited<ReturnType<typeof serveClients>>;
let served: Served;

beforeAll(async () => {
  watchTraffic({onRequest() {}, onAnswer: responseMonitor});
  served = await serveClients();
});
afterAll(() => served.stop());

test('ten signed calls with a token that is due share one ping and one refresh', async () => {
  store.dispatch(authSuccessAction({id: 1, nickname: 'Before'}));
  const old = served.tokens(1, 60);
  await utils.saveAuthTokens(old);

  const test = `/${getPath('prot')}/`;
  // All ten ask for their header at once, so they meet the old token together; unless they waited
  // for one shared refresh, the counts below would be higher.
  const answers = await Promise.all(
    Array.from({length: 10}, async () => api.get(test, await getAuthTokenHeader())),
  );

  expect(answers.every(({ok}) => ok)).toBe(true);
  const callsTo = (path: string) => served.calls.filter(({url}) => url.includes(path));
  // Counts calls since the servers began, so a test put before this one that pings or refreshes
  // would change them.
  expect([callsTo('/ping/').length, callsTo('/refresh-token/').length]).toEqual([1, 1]);
  const {auth_token} = await utils.retrieveAuthTokens();
  expect(auth_token).not.toBe(old.token);
  // Ten calls shrink to one entry only if all of them carried the new token.
  expect(new Set(callsTo(test).map(({headers}) => headers.authorization))).toEqual(
    new Set([`Bearer ${auth_token}`]),
  );
  expect(store.getState().user.auth_payload.nickname).toBe('Ada');
});

test('a refresh token that the server refuses signs out', async () => {
  store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'}));
  await utils.saveAuthTokens({token: served.tokens(1, 60).token, refreshToken: 'x.y.z'});
  await utils.actualizeTokens();
  expect(utils.loggedIn()).toBe(false);
  expect((await utils.retrieveAuthTokens()).refreshToken).toBe('');
});

test("a provider's page leads back to the app, signed in", async () => {
  await utils.logoutUser();
  await utils.oauthLogin('google');
  // The browser is mocked, so the test itself fetches the address that the app wanted to open.
  const page = await (await fetch(jest.mocked(openInApp).mock.lastCall![0])).text();
  const choice = page.split('</p>').find(each => each.includes('>Boris<'))!;
  // The link is cut out of raw HTML, where & is written as &amp; and has to be turned back.
  await utils.oauthDeeplinking(choice.match(/href="([^"]+)"/)![1].replace(/&amp;/g, '&'));
  expect(store.getState().user.auth_payload).toMatchObject({id: 2, nickname: 'Boris'});
});
