import {metricaReportError} from '#/platform/analytics/metricaReportError';
import {limitedTimeExec} from '#/platform/running/timing';
import {isSignedIn} from '#/store/selectors/account';
import {store} from '#/store/store';
import type {SignInAnswer} from '#/types/user';
import {ip2long, userIp} from './address';
import {api} from './clients';
import {getPath, getSignedInId} from './requestParts';
import {countRefreshes, retrieveAuthTokens, takeRefreshed, tokenToRefresh} from './tokens';

/** The longest that a request waits for another one's refresh. */
const LONGEST_WAIT = 45_000;

async function refreshTokens(force: boolean) {
  // Read again: another refresh may have ended since the call looked, and the server takes each token only once.
  const refreshToken = await tokenToRefresh(force);
  if (!refreshToken) return;
  const ping = await api.get(`/${getPath('ping')}/`);
  if (!ping.ok) return;
  const body = {refreshToken, ip2long: ip2long(userIp)};
  const answer = await api.post<SignInAnswer>(`/${getPath('account')}/refresh-token/`, body);
  if (answer.ok) await takeRefreshed(refreshToken, answer.data);
}

let refreshing: Promise<void> | null = null;

/** Brings a new token pair when the access token is due, or in any case; calls that come meanwhile wait for it. */
export async function actualizeTokens(force = false): Promise<void> {
  const refreshToken = await tokenToRefresh(force);
  if (!refreshToken) return;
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
  const isSame = (await tokenToRefresh(true)) === refreshToken;
  return actualizeTokens(force && isSame);
}

/**
 * Asks for the user's record; false when that has failed, and it may be old. One that came a minute ago may be old, too:
 * another phone can have changed it since.
 */
export async function renewOwnRecord() {
  const before = countRefreshes();
  await actualizeTokens(true);
  return countRefreshes() > before;
}

/**
 * The header of a signed-in user, with a fresh token, and who he is; nothing for a guest. A request function waits for
 * it before anything else, which the linter holds: who asks counts, and not who is there after a wait. Fails when
 * somebody else has signed in meanwhile.
 */
export async function getAuthTokenHeader(
  signInRequired = true,
): Promise<{headers?: {Authorization: string}; asker?: number}> {
  if (signInRequired && !isSignedIn(store.getState())) return {};
  const asker = getSignedInId();
  await actualizeTokens();
  const {auth_token} = await retrieveAuthTokens();
  const now = getSignedInId();
  if (asker !== undefined && now !== undefined && now !== asker) throw new Error('The user has changed.');
  return auth_token ? {headers: {Authorization: `Bearer ${auth_token}`}, asker} : {asker};
}
