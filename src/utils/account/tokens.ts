import {api} from '#/api/client/clients';
import {ip2long, userIp} from '#/api/client/address';
import {getPath} from '#/api/client/requestParts';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {AuthTokens, SignInAnswer, TokenPair} from '#/types/user';
import {metricaReportError} from '../analytics/analytics';
import {readEncrypted, readSecret, writeEncrypted, writeSecret} from './secrets';
import {asyncDelay} from '../app/timing';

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

export async function saveAuthTokens({token, refreshToken}: Partial<TokenPair>) {
  const end = token ? endOf(token) : seconds() + 3600; // fails for a broken token, before anything is written
  await writeEncrypted('user_auth_token', token);
  await writeSecret('token_actualization', String(end));
  await writeEncrypted('user_auth_refreshToken', refreshToken);
}

/** The stored tokens; what can't be read is missing. */
export async function retrieveAuthTokens(): Promise<AuthTokens> {
  const tokens: AuthTokens = {};
  try {
    tokens.tokenActualization = await readSecret('token_actualization');
    tokens.auth_token = await readEncrypted('user_auth_token');
    tokens.refreshToken = await readEncrypted('user_auth_refreshToken');
  } catch {
    // The values read so far are still good.
  }
  return tokens;
}

/** Whether the access token is due for a refresh. */
export async function userTokenExpired() {
  const {tokenActualization} = await retrieveAuthTokens();
  return Boolean(Number(tokenActualization)) && seconds() + DUE_BEFORE > Number(tokenActualization);
}

async function refreshTokens(refreshToken: string) {
  const ping = await api.get(`/${getPath('ping')}/`);
  if (!ping.ok) return;
  const body = {refreshToken, ip2long: ip2long(userIp)};
  const answer = await api.post<SignInAnswer>(`/${getPath('account')}/refresh-token/`, body);
  // The user may have signed out, or in as somebody else, while the answer was on its way.
  if (!answer.ok || (await retrieveAuthTokens()).refreshToken !== refreshToken) return;
  await saveAuthTokens(answer.data);
  const {userData} = answer.data;
  if (userData && Object.keys(userData).length) store.dispatch(authSuccessAction(userData));
}

let refreshing: Promise<void> | null = null;

/** Brings a new token pair when the access token is due, or in any case; calls that come meanwhile wait for it. */
export async function actualizeTokens(force = false): Promise<void> {
  const {refreshToken} = await retrieveAuthTokens();
  if (!refreshToken || !(force || (await userTokenExpired()))) return;
  if (refreshing) {
    const hasEnded = await Promise.race([
      refreshing.then(() => true),
      asyncDelay(LONGEST_WAIT).then(() => false),
    ]);
    return hasEnded ? actualizeTokens() : undefined;
  }
  refreshing = refreshTokens(refreshToken)
    .catch(error => metricaReportError('APP', `TOKENS; ${error}`))
    .finally(() => {
      refreshing = null;
    });
  return refreshing;
}

/** Signs out on this device; the server is not asked. */
export async function logoutUser() {
  store.dispatch(authSuccessAction({}));
  await saveAuthTokens({});
}
