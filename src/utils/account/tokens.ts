import {api} from '#/api/client/clients';
import {ip2long, userIp} from '#/api/client/address';
import {getPath} from '#/api/client/requestParts';
import {inTurn} from '#/platform/running/inTurn';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {AuthTokens, SignInAnswer, TokenPair} from '#/types/user';
import {metricaReportError} from '../analytics/analytics';
import {limitedTimeExec} from '../app/timing';
import {readSecret, reveal, writeEncrypted, writeSecret} from './secrets';

/** A token counts as due this long before it ends, in seconds. */
const DUE_BEFORE = 360;
/** The longest that a request waits for another one's refresh. */
const LONGEST_WAIT = 45_000;

const seconds = () => Math.ceil(Date.now() / 1000);

/** The time when a signed token ends; none for one that never does. */
function endOf(token: string): number | '' {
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
  const end = token ? endOf(token) : seconds() + 3600; // fails for a broken token, before anything is written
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

async function refreshTokens(force: boolean) {
  // Read again: another refresh may have ended since the call looked, and the server takes each token only once.
  const stored = await readableTokens();
  const {refreshToken} = stored;
  if (!refreshToken || !(force || isDue(stored))) return;

  const ping = await api.get(`/${getPath('ping')}/`);
  if (!ping.ok) return;
  const body = {refreshToken, ip2long: ip2long(userIp)};
  const answer = await api.post<SignInAnswer>(`/${getPath('account')}/refresh-token/`, body);
  if (!answer.ok) return;
  await turn(async () => {
    // The user may have signed out, or in as somebody else, while the answer was on its way.
    if ((await readPair()).refreshToken !== refreshToken) return;
    await writePair(answer.data);
    const {userData} = answer.data;
    if (userData && typeof userData === 'object' && Object.keys(userData).length)
      store.dispatch(authSuccessAction(userData));
  });
}

let refreshing: Promise<void> | null = null;

/** Brings a new token pair when the access token is due, or in any case; calls that come meanwhile wait for it. */
export async function actualizeTokens(force = false): Promise<void> {
  const stored = await readableTokens();
  const {refreshToken} = stored;
  if (!refreshToken || !(force || isDue(stored))) return;
  if (!refreshing) {
    refreshing = refreshTokens(force)
      .catch(error => metricaReportError('APP', `TOKENS; ${error}`))
      .finally(() => {
        refreshing = null;
      });
    return refreshing;
  }
  const running = refreshing.then(() => ({hasEnded: true}));
  const hasEnded = await limitedTimeExec({
    valueKey: 'hasEnded',
    timeout: LONGEST_WAIT,
    callback: () => running,
  });
  if (!hasEnded) return;
  // A new pair is what was asked for.
  const isSame = (await readableTokens()).refreshToken === refreshToken;
  return actualizeTokens(force && isSame);
}

/** Signs out on this device; the server is not asked. */
export const logoutUser = () =>
  turn(async () => {
    store.dispatch(authSuccessAction({}));
    await writePair({});
  });
