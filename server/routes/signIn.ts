/*
 * Registers the routes by which people sign in, register, recover or delete an account, and choose
 * a nickname. Accounts live in the world's data, and tokens come from the token module.
 * Registration and recovery take several calls: a code is sent together with the data it unlocks,
 * the code is exchanged for a recovery token, and that token allows one password change. Problems
 * are thrown as Refusal, so a handler that returns has succeeded.
 */
import type {FastifyInstance} from 'fastify';
import type {Credentials, Registration, SignInAnswer, UserData} from '#/types/user';
import {hostOf, signedIn, type Call} from '../call';
import {messageIn} from '../data/messages';
import type {Account} from '../data/people/account';
import {
  accountByEmail,
  accountOf,
  accounts,
  DAYS_TO_RESTORE,
  newAccount,
  nextAccountId,
  userData,
} from '../data/people/accounts';
import {openWithCode, sendCode} from '../data/people/codes';
import {Refusal} from '../refusal';
import {issueRecoveryToken, issueTokens, readToken, revoke} from '../tokens';
import type {World} from '../world';

const emailIn = ({email}: {email?: string}) =>
  String(email ?? '')
    .trim()
    .toLowerCase();
const emailForm = /^\S+@\S+\.\S+$/;
/**
 * At least 8 characters with a digit, a small and a capital letter from the plain Latin alphabet:
 * 'Password1' passes, 'password' doesn't. A missing password counts as empty.
 */
const strong = (password = '') =>
  password.length >= 8 && [/\d/, /[a-z]/, /[A-Z]/].every(kind => kind.test(password));

/** Why nobody can sign in to an account. */
const closedBecause: Record<NonNullable<Account['closed']>, () => Refusal> = {
  // Functions rather than ready errors, so each refusal is created at the moment it is thrown.
  blocked: () => new Refusal(403, 'error.client_disabled', undefined, {feedback: true}),
  deleted: () =>
    new Refusal(403, 'error.your_account_has_been_deleted', undefined, {daysCount: DAYS_TO_RESTORE}),
};

export function signInRoutes(app: FastifyInstance, world: World) {
  const root = '/m-api/v6/:lang';
  const answer = (call: Call, account: Account): SignInAnswer => ({
    ...issueTokens(world, account.user.id),
    userData: userData(world, hostOf(call), account),
  });
  // Names are compared without regard to case or outer spaces. With ownId the user's own account
  // is left out, so changing 'zoe' to 'Zoe' is allowed; without it every account counts, closed
  // ones too.
  const checkNickname = (nickname = '', ownId?: number) => {
    if (!nickname.trim()) throw new Refusal(400, 'error.empty');
    const taken = [...world.data(accounts).values()].some(
      ({user}) => user.id !== ownId && user.nickname.toLowerCase() === nickname.trim().toLowerCase(),
    );
    if (taken) throw new Refusal(400, 'error.nickname_taken');
  };

  app.post(`${root}/account/signin/`, (call: Call<Credentials>): SignInAnswer => {
    const account = accountByEmail(world, call.body.email);
    // An account without a password is refused first; otherwise a request that also lacks one
    // would match, undefined being equal to undefined. An unknown address and a wrong password get
    // the same answer.
    if (!account?.password || account.password !== call.body.password)
      throw new Refusal(400, 'error.sign_in');
    // Checked after the password, so only someone who knows it learns that the account is blocked
    // or deleted.
    if (account.closed) throw closedBecause[account.closed]();
    return answer(call, account);
  });

  app.post(`${root}/account/refresh-token/`, (call: Call<{refreshToken?: string}>): SignInAnswer => {
    // Only a refresh token is accepted, as readToken compares the use. A missing or bad token ends
    // up as id 0, which must never belong to an account.
    const account = accountOf(world, readToken(world, call.body?.refreshToken ?? '', 'refresh') ?? 0);
    if (!account || account.closed) throw new Refusal(401, 'error.unauthorized');
    return answer(call, account);
  });

  app.post(`${root}/account/logout/`, ({body}: Call<{refreshToken?: string}>) => {
    if (body.refreshToken) revoke(world, body.refreshToken);
    return {ok: true};
  });

  app.post(`${root}/account/registration/`, ({body}: Call<Registration>) => {
    const email = emailIn(body);
    if (!emailForm.test(email)) throw new Refusal(400, 'error.email_invalid');
    if (!strong(body.password)) throw new Refusal(400, 'error.password_weak');
    if (accountByEmail(world, email)) throw new Refusal(400, 'error.email_taken');
    checkNickname(body.nickname);
    // Nothing is created yet. The trimmed nickname and the password wait with the code, and
    // confirm-email gets them back from openWithCode.
    sendCode(world, 'confirm-email', email, {nickname: body.nickname.trim(), password: body.password});
    return {ok: true};
  });

  app.post(`${root}/account/confirm-email/`, ({body}: Call<{code: string; email: string}>) => {
    const email = emailIn(body);
    const wanted = openWithCode<Omit<Credentials, 'email'> & {nickname: string}>(
      world,
      'confirm-email',
      email,
      body.code,
    );
    const id = nextAccountId(world);
    world.data(accounts).set(id, newAccount(world, id, wanted.nickname, email, wanted.password));
    return {recoveryToken: issueRecoveryToken(world, id)};
  });

  app.post(`${root}/account/recovery/`, ({body}: Call<{email: string; recoveryAccount?: boolean}>) => {
    const account = accountByEmail(world, body.email);
    if (!account) throw new Refusal(400, 'error.email_unknown');
    // An open account gets a code at once. A deleted one needs recoveryAccount as well, and
    // without it the answer is the refusal with daysCount. A blocked one is refused either way.
    const restores = account.closed === 'deleted' && body.recoveryAccount;
    if (account.closed && !restores) throw closedBecause[account.closed]();
    sendCode(world, 'confirm-code', account.user.email, account.user.id);
    return {ok: true};
  });

  app.post(`${root}/account/confirm-code/`, ({body}: Call<{code: string; email: string}>) => {
    // The code was filed under the account's stored address, so this finds it only if that address
    // is in the trimmed lower-case form that emailIn gives. What comes back is the user id stored
    // with the code.
    const id = openWithCode<number>(world, 'confirm-code', emailIn(body), body.code);
    return {recoveryToken: issueRecoveryToken(world, id)};
  });

  app.post(`${root}/account/recovery-password/`, (call: Call<{code: string; password: string}>) => {
    const {code, password} = call.body;
    const account = accountOf(world, readToken(world, code, 'recovery') ?? 0);
    if (!account) throw new Refusal(400, 'error.code');
    // Stands before the revocation, so a password that is too weak doesn't use up the token and
    // the user can try again.
    if (!strong(password)) throw new Refusal(400, 'error.password_weak');
    revoke(world, code);
    // Clearing closed is the step that actually restores a deleted account.
    Object.assign(account, {password, closed: undefined});
    return {message: messageIn(call.params.lang, 'password.changed')};
  });

  app.put(`${root}/oauth/nickname/`, (call: Call<{nickname: string}>): {userData: UserData} => {
    const account = accountOf(world, signedIn(world, call))!;
    checkNickname(call.body.nickname, account.user.id);
    account.user.nickname = call.body.nickname.trim();
    return {userData: userData(world, hostOf(call), account)};
  });

  app.delete(`${root}/account/`, (call: Call) => {
    // The account is only marked and keeps its id, address and nickname, so it can be restored and
    // nobody else can take them meanwhile. Tokens issued earlier stop working at once, since
    // userOf and the refresh route both refuse closed accounts.
    accountOf(world, signedIn(world, call))!.closed = 'deleted';
    return {ok: true};
  });
}
