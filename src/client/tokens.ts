import {inTurn} from '#/platform/running/inTurn';
import {setUserAside} from '#/store/session/absentUser';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {AuthTokens, SignInAnswer, TokenPair} from '#/types/user';
import {readSecret, reveal, writeEncrypted, writeSecret} from './secrets';

/** A token counts as due this long before it ends, in seconds. */
const DUE_BEFORE = 360;

const seconds = () => Math.ceil(Date.now() / 1000);

/** The time when a signed token ends; none for one that never does. */
function expiryOf(token: string): number | '' {
  const body = token.split('.')[1].replaceAll('-', '+').replaceAll('_', '/');
  return (JSON.parse(atob(body)) as {exp?: number}).exp ?? '';
}

const isDue = ({tokenActualization}: AuthTokens) =>
  Boolean(Number(tokenActualization)) && seconds() + DUE_BEFORE > Number(tokenActualization);

async function readPair(): Promise<AuthTokens> {
  const tokens: AuthTokens = {tokenActualization: await readSecret('token_actualization')};
  const access = await readSecret('user_auth_token');
  const refresh = await readSecret('user_auth_refreshToken');
  try {
    tokens.auth_token = reveal(access);
    tokens.refreshToken = reveal(refresh);
  } catch {
    // A damaged token is missing; what was read before it is still good.
  }
  return tokens;
}

async function writePair({token, refreshToken}: Partial<TokenPair>) {
  const end = token ? expiryOf(token) : seconds() + 3600; // fails for a broken token, before anything is written
  await writeEncrypted('user_auth_token', token);
  await writeSecret('token_actualization', String(end));
  await writeEncrypted('user_auth_refreshToken', refreshToken);
}

// The tokens and the user's record belong together: each change of them is one step that no other one can enter.
const turn = inTurn();

export const saveAuthTokens = (pair: Partial<TokenPair>) => turn(() => writePair(pair));

/**
 * The stored tokens. Fails when the store can't be read, as on an iPhone that hasn't been unlocked since its start:
 * without its token a request would look like a guest's, and the server's refusal would sign the user out.
 */
export const retrieveAuthTokens = () => turn(readPair);

const readableTokens = () => retrieveAuthTokens().catch((): AuthTokens => ({}));

/** Whether the access token is due for a refresh. */
export const userTokenExpired = async () => isDue(await readableTokens());

/** The refresh token when the access token is due for a refresh, or in any case; nothing for a guest. */
export async function tokenToRefresh(force: boolean) {
  const stored = await readableTokens();
  return force || isDue(stored) ? stored.refreshToken : '';
}

let refreshes = 0;

/** So many refreshes have been taken over in this run. Each brings the user's record, too. */
export const countRefreshes = () => refreshes;

/** Takes over the answer to a refresh. */
export const takeRefreshed = (refreshToken: string, answer: SignInAnswer) =>
  turn(async () => {
    // The user may have signed out, or in as somebody else, while the answer was on its way.
    if ((await readPair()).refreshToken !== refreshToken) return;
    // An answer without a new pair must not take the stored one away: the user would be signed out.
    if (!answer.token || !answer.refreshToken) throw new Error('The answer holds no tokens.');
    await writePair(answer);
    refreshes += 1;
    const {userData} = answer;
    if (userData && typeof userData === 'object' && Object.keys(userData).length)
      store.dispatch(authSuccessAction(userData));
  });

/** Ends the session on this device; the server is not asked. What the user hasn't sent yet waits until he is back. */
export const logoutUser = () =>
  turn(async () => {
    setUserAside();
    store.dispatch(authSuccessAction({}));
    await writePair({});
  });
