import {newsLanguages} from '#/store/selectors/languages';
import {store} from '#/store/store';
import {areas, EndpointTable, type Area} from './endpoints';

// What request functions build their paths, queries and headers from.

/** The device token that the server issued in its start response. */
export const getDeviceToken = () => store.getState().app.device_token || '';

/** The token of the push service. */
export const getPushToken = () => store.getState().app.push_token || '';

export const getLangForApi = () => (store.getState().lang.locale || 'EN').toLowerCase();

/** The path of an area; the root of all for one that isn't listed. */
export const getPath = (area: Area, language = getLangForApi()) =>
  EndpointTable[areas[area] ?? areas.root].replace('[lang]', language);

/** Hours ahead of UTC; a fraction in some zones. */
export const getTimeZone = () => -new Date().getTimezoneOffset() / 60;

export function getAllNewsSources() {
  const {web, twitter} = store.getState().news.sources_payload ?? {};
  return [...(web ?? []), ...(twitter ?? [])];
}

/** The languages of a news request: one for the path, the others as a part of the query. */
export function genSeparateNewsLangs() {
  const [main, ...others] = newsLanguages(store.getState());
  return {main, codes: others.length ? `&langCodes=${others.join(',')}` : ''};
}

export const getNewsLangCodes = () => genSeparateNewsLangs().codes;

/** Who is signed in; nobody while an account has no record yet. */
export const getSignedInId = () => store.getState().user.auth_payload?.id;

/** What a request function answers when it decides not to send. */
export const notSent = {ok: false, status: null, problem: null} as const;
