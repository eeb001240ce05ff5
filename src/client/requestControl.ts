import {getPlatform} from '#/platform/device/device';
import {hasPassed} from '#/platform/running/timing';
import {store} from '#/store/store';
import {userTokenExpired} from './tokens';

const MOST_REFUSALS = 11;
const QUIET_SECONDS = 60;

let refusals = 0;
let lastRefusal = 0;

/** An iPhone cuts off what an app sends from the background. */
export const canSend = () => getPlatform() !== 'ios' || store.getState().app.app_state !== 'background';

/** The answer to a request that is not worth sending: from an iPhone app in the background, or with a token that is due. */
export async function answerOnDevice(headers: Record<string, string>) {
  if (!canSend()) return {status: 499, problem: 'APP_IS_BACKGROUND'} as const;
  if (!headers.Authorization || !(await userTokenExpired())) return null;

  // When refreshing keeps failing, the server gets to decide now and then: it may sign the user out.
  const now = Math.floor(Date.now() / 1000);
  if (hasPassed(QUIET_SECONDS, lastRefusal, now)) refusals = 0;
  if (refusals >= MOST_REFUSALS) return null;
  refusals += 1;
  lastRefusal = now;
  return {status: 424, problem: 'AUTH_TOKEN_EXPIRED'} as const;
}

const pending = new Set<AbortController>();

/** A cancel handle for one call, held until the call is settled. */
export function trackRequest() {
  const handle = new AbortController();
  pending.add(handle);
  return {handle, settled: () => pending.delete(handle)};
}

export function cancelPendingAPIRequests() {
  pending.forEach(handle => handle.abort());
}
