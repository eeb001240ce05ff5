import {api} from '#/client/clients';
import {actualizeTokens} from '#/client/freshTokens';
import {getDeviceToken, getLangForApi} from '#/client/requestParts';
import {readEncrypted, readSecret, writeEncrypted, writeSecret} from '#/client/secrets';
import {logoutUser, saveAuthTokens} from '#/client/tokens';
import {metricaReportError} from '#/platform/analytics/metricaReportError';
import {analyticsServices} from '#/platform/analytics/services';
import {getVersion, isDebug} from '#/platform/device/build';
import {getPlatform} from '#/platform/device/device';
import {openInApp} from '#/platform/exchange/inAppBrowser';
import {navigationRef} from '#/platform/exchange/navigation';
import {generateUID} from '#/platform/running/generateUID';
import {asyncDelay} from '#/platform/running/timing';
import {authErrorAction, userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {AuthPayload} from '#/types/user';
import {loggedIn} from '../storeNow';
import {informUser} from '../texts/informUser';
import {translate} from '../texts/translate';

/** How long a sign-in that was begun may take to come back, in milliseconds. */
const PENDING_TIME = 15 * 60_000;

const beginSignIn = () => writeSecret('oauth_pending', `${Date.now()} ${generateUID()}`);

/** Whether this device has begun a sign-in lately. The answer is yes once. */
async function endSignIn() {
  const [begun] = (await readSecret('oauth_pending')).split(' ');
  await writeSecret('oauth_pending', '');
  return Boolean(begun) && Date.now() - Number(begun) < PENDING_TIME;
}

async function findPage(provider: string) {
  const query = [
    'app=app',
    `dev=${isDebug()}`,
    `appVersion=${getVersion()}`,
    'pro=true',
    `deviceToken=${getDeviceToken()}`,
    `appPlatform=${getPlatform()}`,
  ].join('&');
  const answer = await api.get<Record<string, string>>(
    `/m-api/v6/${getLangForApi()}/oauth/authorize-url/?${query}`,
  );
  const address = answer.ok && answer.data?.[provider];
  if (!address) throw new Error('There is no such page.');
  return address;
}

let isOpening = false;

/** Opens a provider's sign-in page. Done when it opens, and until then no other one is. */
export async function oauthLogin(provider: string, onError?: (failed: true) => void) {
  if (loggedIn() || isOpening) return;
  isOpening = true;
  const fail = () => {
    informUser({type: 'danger', message: translate('error_NETWORK_ERROR')});
    onError?.(true);
  };
  try {
    const address = await findPage(provider);
    await beginSignIn();
    analyticsServices.appsFlyer.rest().catch(() => {});
    openInApp(address).catch(fail);
  } catch {
    fail();
  } finally {
    isOpening = false;
  }
}

/** The user may have left the screen while the provider's page was open. */
const openAuthScreen = () => navigationRef.navigate('AuthScreen', undefined, {pop: true, merge: true});

const deletedAccounts = ['error.client_disabled', 'error.your_account_has_been_deleted'];

async function showSignInError(query: URLSearchParams) {
  const code = query.get('error') ?? '';
  if (!deletedAccounts.includes(code)) {
    informUser({type: 'danger', message: translate('error.title')});
    return;
  }
  openAuthScreen();
  await asyncDelay(1000);
  informUser({type: 'warning', message: query.get('message') ?? ''});
  store.dispatch(authErrorAction({code, daysCount: Number(query.get('daysCount') ?? 0)}));
}

/**
 * The link by which a provider's sign-in comes back. Anyone can open such a link: it counts only for one begun here, and
 * not when the user has signed in another way meanwhile, whose record would then stand beside the tokens of the link.
 */
export async function oauthDeeplinking(link: string) {
  try {
    const query = new URL(link).searchParams;
    if (!(await endSignIn()) || loggedIn()) return;
    store.dispatch(authErrorAction({}));
    const token = query.get('token');
    const refreshToken = query.get('refreshToken');
    if (!token || !refreshToken) {
      await showSignInError(query);
      return;
    }
    const userData = (JSON.parse(query.get('userData') || '{}') ?? {}) as AuthPayload;
    await saveAuthTokens({token, refreshToken});
    const isNew = Object.keys(userData).length ? !userData.nickname : query.get('shouldSetNickname');
    if (isNew) {
      store.dispatch(userReducerSetParam({key: 'oauth_should_confirm', value: true}));
      openAuthScreen();
      return;
    }
    // The record comes from the server, not from the link.
    await actualizeTokens(true);
    if (loggedIn()) return;
    await logoutUser();
    informUser({type: 'danger', message: translate('error.title')});
  } catch (error) {
    metricaReportError('APP', `DEEPLINK; ${error}`);
  }
}

/** The token with which the user of an e-mail address may set a new password. */
export const saveRecoveryToken = ({email, token}: {email: string; token: string}) =>
  writeEncrypted(email, token);

export async function retrieveRecoveryToken({email}: {email: string}) {
  try {
    return {recoveryToken: await readEncrypted(email)};
  } catch {
    return {recoveryToken: ''};
  }
}

/** Keeps the address of the last sign-in or, without one, gives it. */
export async function cacheEmail(address = '') {
  if (!address) return readSecret('cached_email');
  await writeSecret('cached_email', address);
  return '';
}
