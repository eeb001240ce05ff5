/*
 * Runs the account routes end to end through a served client: registration, deletion, recovery,
 * refused forms, and profile changes. One server, started before the first test and stopped after
 * the last, holds a single world for all of them, so accounts and changes made by one test are
 * still there in the next. Mailed codes are read straight from that world with lastCode.
 */
import {lastCode} from '../data/people/codes';
import {asking, serveClients} from '../forTests';

let served: Awaited<ReturnType<typeof serveClients>>;

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  served = await serveClients();
});
afterAll(() => served.stop());

const person = {email: 'zoe@example.com', password: 'Password1', nickname: 'Zoe'};

test('registers with the code from the mail, deletes the account and restores it', async () => {
  const ask = asking(served.world);
  const {email} = person;
  await ask('POST account/registration/', person);
  // Registration alone creates no account, so signing in fails just as it does for an unknown
  // address.
  expect((await ask('POST account/signin/', person)).code).toBe('error.sign_in');
  // A wrong code must leave the waiting registration in place, as the real code opens it in the
  // next step.
  expect((await ask('POST account/confirm-email/', {email, code: '0'})).code).toBe('error.code');
  await ask('POST account/confirm-email/', {email, code: lastCode(served.world, 'confirm-email', email)});
  const {userData} = await ask('POST account/signin/', person);
  expect(userData).toMatchObject({email, nickname: 'Zoe'});

  await asking(served.world, userData.id)('DELETE account/');
  // The password is right here; the refusal comes from the closed account and tells how many days
  // are left to restore it.
  expect(await ask('POST account/signin/', person)).toMatchObject({daysCount: 30});
  expect((await ask('POST account/recovery/', {email})).daysCount).toBe(30);
  // Without recoveryAccount the request above was only refused; with it a code is sent, though the
  // account stays closed until the password is changed.
  await ask('POST account/recovery/', {email, recoveryAccount: true});
  const code = lastCode(served.world, 'confirm-code', email);
  const {recoveryToken} = await ask('POST account/confirm-code/', {email, code});
  const changed = {code: recoveryToken, password: 'Password2'};
  expect((await ask('POST account/recovery-password/', changed)).message).toBeTruthy();
  // The token works once.
  expect((await ask('POST account/recovery-password/', changed)).code).toBe('error.code');
  expect((await ask('POST account/signin/', {...person, password: 'Password2'})).userData.nickname).toBe(
    'Zoe',
  );
});

test.each([
  [{email: 'ada@example.com'}, 'error.email_taken'],
  [{nickname: 'boris'}, 'error.nickname_taken'],
  [{password: 'password'}, 'error.password_weak'],
  [{email: 'zoe'}, 'error.email_invalid'],
])('no registration with %j', async (changes, code) => {
  // The base form is valid, so each row breaks exactly one rule. The nickname row differs from the
  // taken name in case at most, and 'password' is long enough but has no digit and no capital.
  const form = {...person, email: 'new.zoe@example.com', nickname: 'NewZoe', ...changes};
  expect((await asking(served.world)('POST account/registration/', form)).code).toBe(code);
});

test('what the profile and the settings hold is there at the next start', async () => {
  const ask = asking(served.world, 2);
  const {userData} = await ask('PUT account/', {favoriteCoin: 2, image: 'data:image/png;base64,aGk='});
  expect(userData).toMatchObject({
    favoriteCoin: {symbol: 'ETH'},
    image: expect.stringMatching(/^http.*uploads/),
  });
  // Settings are saved through one route and read back through the start answer, which takes them
  // from the same account.
  await ask('PUT account/settings/', {data: {pinned_coins: [5]}});
  expect((await ask('GET start/')).settings).toEqual({pinned_coins: [5]});
  expect(await ask('GET account/2/profile/')).toMatchObject({image: userData.image});
});
