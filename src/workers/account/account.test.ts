/*
 * Sends account requests through the real store to a test server and checks how they end and what
 * the user state holds then. endOf waits for the end of a request, "accepted" or "refused", and
 * server.served.next prepares the answer to a coming one. The store and the server are shared by
 * the tests, so the server's world is reset before each test and the user signed out after it.
 */
import {profileBody} from '#/api/account';
import * as user from '#/store/slices/user';
import {store} from '#/store/store';
import type {UserService} from '#/types/user';
import {utils} from '#/utils';
import {asking} from '../../../server/forTests';
import {endOf, withServer} from '../forTests';

const server = withServer();
/**
 * Other users sign in with the same password; their tests replace just the email.
 */
const ada = {email: 'ada@example.com', password: 'Password1'};
const state = () => store.getState().user;

beforeEach(() => server.served.world.reset());
afterEach(() => server.signOut());

test('the tokens are stored when the user counts as signed in', async () => {
  let tokens: Promise<{auth_token?: string}> | undefined;
  const stop = store.subscribe(() => {
    // The subscriber runs at every change of the store. Only the first moment of being signed in
    // tells whether the tokens were there in time, so ??= keeps that first reading.
    if (utils.loggedIn()) tokens ??= utils.retrieveAuthTokens();
  });
  expect(await endOf(user.authRequestAction(ada))).toBe('accepted');
  stop();
  expect((await tokens)?.auth_token).toBeTruthy();
  expect(state().auth_payload).toMatchObject({nickname: 'Ada'});
});

test('a refused sign-in keeps what the server said', async () => {
  expect(await endOf(user.authRequestAction({...ada, email: 'emil@example.com'}))).toBe('refused');
  expect(state().auth_error).toMatchObject({daysCount: expect.any(Number)});
  expect(utils.loggedIn()).toBe(false);
});

test('a changed profile keeps the fields that the answer leaves out', async () => {
  await endOf(user.authRequestAction(ada));
  const {email} = state().auth_payload;
  await endOf(user.userUpdateRequestAction({about: 'Somebody else'}));
  expect(state().auth_payload).toMatchObject({email, about: 'Somebody else'});
});

test('a link changed before the newest record is known leaves what another phone has changed, or waits', async () => {
  await endOf(user.authRequestAction(ada));
  const {socialLink} = state().auth_payload;
  const service = state().auth_payload.service as UserService;
  const links = {...socialLink, socDiscord: 'ada1'};
  // Without the newest record the change is refused before it is sent: links taken from an old
  // record could undo those of another phone.
  server.served.next({path: '/refresh-token/', status: 500});
  expect(await endOf(user.userUpdateRequestAction({socialLink: links}))).toBe('refused');

  const price = 7;
  const elsewhere = {socialLink: {...socialLink, socTelegram: 'new'}, service: {...service, price}};
  await asking(server.served.world, 1)('PUT account/', elsewhere);
  // These objects still carry the old socTelegram and the old price. Compared with what this phone
  // was showing, only socDiscord and the name are choices, so the other two must come from the
  // newest record.
  const changes = {socialLink: links, service: {...service, name: 'Advice on taxes'}};
  expect(await endOf(user.userUpdateRequestAction(changes))).toBe('accepted');
  expect(state().auth_payload).toMatchObject({
    socialLink: {socTelegram: 'new', socDiscord: 'ada1'},
    service: {name: 'Advice on taxes', price},
  });
  // The record came a moment ago, and the other phone has changed it again.
  await asking(server.served.world, 1)('PUT account/', {socialLink: {...links, socTelegram: 'newer'}});
  // An emptied link is a choice like any other: socDiscord must end up empty while "newer" stays.
  await endOf(
    user.userUpdateRequestAction({socialLink: {...state().auth_payload.socialLink, socDiscord: ''}}),
  );
  expect(state().auth_payload.socialLink).toMatchObject({socTelegram: 'newer', socDiscord: ''});
  // An object without keys isn't laid over the newest record but goes out as it is, which is how a
  // service is removed.
  expect(await endOf(user.userUpdateRequestAction({service: {}}))).toBe('accepted');
  expect(state().auth_payload.service ?? {}).toEqual({});
});

test('an answer without the record leaves a saved profile saved', async () => {
  await endOf(user.authRequestAction(ada));
  // The server has accepted the change but sends a list where the record should be. Nothing of it
  // may get into the record held.
  server.served.next({path: '/account/', body: {userData: []}});
  expect(await endOf(user.userUpdateRequestAction({about: 'Somebody'}))).toBe('accepted');
  expect(state().auth_payload).toMatchObject({nickname: 'Ada'});
});

test('a nickname that arrives after its step was left changes nobody who has signed in since', async () => {
  await endOf(user.authRequestAction(ada));
  // Put before the request begins, so the race in chooseNickname doesn't take this empty record
  // for leaving the step.
  store.dispatch(user.authSuccessAction({}));
  server.served.next({path: '/nickname/', delay: 300});
  const end = endOf(user.oauthNicknameRequestAction({nickname: 'Late'}));
  // Lets the request get under way; its answer is held back for 300 ms, so the sign-out comes in
  // between.
  await new Promise(resolve => setTimeout(resolve, 50));
  await utils.logoutUser();
  expect(utils.loggedIn()).toBe(false);
  await endOf(user.authRequestAction({...ada, email: 'boris@example.com'}));
  expect(await end).toBe('refused');
  // Waits until the late answer must have come, since it could still replace the record of Boris.
  await new Promise(resolve => setTimeout(resolve, 300));
  expect(state().auth_payload).toMatchObject({nickname: 'Boris'});
});

test('a server that refuses the sign-out keeps the user signed in', async () => {
  await endOf(user.authRequestAction(ada));
  // The prepared failure serves one request, so the second sign-out below gets the server's real
  // answer.
  server.served.next({path: '/logout/', status: 500});
  expect(await endOf(user.logoutRequestAction())).toBe('refused');
  expect(utils.loggedIn()).toBe(true);
  expect(await endOf(user.logoutRequestAction())).toBe('accepted');
  expect(utils.loggedIn()).toBe(false);
});

// Empty values are changes too: {}, 0 and '' must be sent as they are, or a field could not be
// cleared.
test.each([
  [
    {socialLink: {}, image: 'data:image/png;base64,x'},
    {socialLink: {}, image: 'data:image/png;base64,x'},
  ],
  [
    {favoriteCoin: 0, service: {}},
    {favoriteCoin: 0, service: {}},
  ],
  [{about: '', specializations: undefined}, {about: ''}],
])('of %j is sent %j', (changes, body) => {
  expect(profileBody(changes)).toEqual(body);
});
