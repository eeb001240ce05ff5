import {areas, EndpointTable, type Area} from '#/api/endpoints';
import {store} from '#/store/store';
import {services} from './services';

// What request functions build their paths, queries and headers from.

/** The device token that the server issued in its start response. */
export const getDeviceToken = () => store.getState().app.device_token || '';

/** The token of the push service. */
export const getPushToken = () => store.getState().app.push_token || '';

export const getLangForApi = () => (store.getState().lang.locale || 'EN').toLowerCase();

export const getPath = (area: Area, language = getLangForApi()) =>
  EndpointTable[areas[area]].replace('[lang]', language);

/** Hours ahead of UTC; a fraction in some zones. */
export const getTimeZone = () => -new Date().getTimezoneOffset() / 60;

export function getAllNewsSources() {
  const {web, twitter} = store.getState().news.sources_payload ?? {};
  return [...(web ?? []), ...(twitter ?? [])];
}

/** The languages of a news request: one for the path, the others as a part of the query. */
export function genSeparateNewsLangs() {
  const own = getLangForApi();
  if (!services().loggedIn()) return {main: own, codes: ''};
  const chosen = store.getState().app.notif_params?.languages ?? [];
  const languages = [...new Set(chosen.length ? chosen.map(code => code.toLowerCase()) : [own])];
  const [main, ...others] = languages.sort((a, b) => Number(b === own) - Number(a === own));
  return {main, codes: others.length ? `&langCodes=${others.join(',')}` : ''};
}

export const getNewsLangCodes = () => genSeparateNewsLangs().codes;

/** Who is signed in; nobody while an account has no record yet. */
export const getSignedInId = () => store.getState().user.auth_payload?.id;

/**
 * The header of a signed-in user, with a fresh token; nothing for a guest. Fails when somebody else has signed in
 * meanwhile: what one user asked for must not happen in the next one's account.
 */
export async function getAuthTokenHeader(
  signInRequired = true,
): Promise<{headers?: {Authorization: string}}> {
  const {loggedIn, actualizeTokens, retrieveAuthTokens} = services();
  if (signInRequired && !loggedIn()) return {};
  const asker = getSignedInId();
  await actualizeTokens();
  const {auth_token} = await retrieveAuthTokens();
  const now = getSignedInId();
  if (asker !== undefined && now !== undefined && now !== asker) throw new Error('The user has changed.');
  return auth_token ? {headers: {Authorization: `Bearer ${auth_token}`}} : {};
}

/** What a request function answers when it decides not to send. */
export const notSent = {ok: false, status: null, problem: null} as const;
