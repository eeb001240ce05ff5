/*
 * Gives the store a usable start: languages and a currency, translations, links, the life state
 * and the connection. `startProvisionally` first fills in what can be had without the network,
 * then subscribes; the first connection sets off `load`, which replaces the provisional currencies
 * by those of the server.
 */
import {getCurrencies} from '#/api/coins';
import {setRTL} from '#/platform/drawing/layoutDirection';
import {onLink} from '#/platform/exchange/incomingLinks';
import {onLifeState} from '#/platform/device/lifeState';
import {onConnection} from '#/platform/device/network';
import {marketRequest} from '#/screens/market/marketData';
import {appSetBackgroundAction, appStartSuccessAction} from '#/store/slices/app';
import {apiLangSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import type {ServerLanguage} from '#/types/init';
import {utils} from '#/utils';

// Does what the market list relies on until the root screen runs the start.

const languages: ServerLanguage[] = [
  {code: 'en', name: 'English', analyticsName: 'English'},
  {code: 'de', name: 'Deutsch', analyticsName: 'German'},
  {code: 'ru', name: 'Русский', analyticsName: 'Russian'},
  {code: 'es', name: 'Español', analyticsName: 'Spanish'},
  {code: 'ar', name: 'العربية', analyticsName: 'Arabic', rtl: true},
];

/** Shows the app in a language. */
export async function applyLanguage(locale: string) {
  // Awaited before anything is changed, so direction and texts switch together, and neither does
  // if the fetching fails.
  const translations = await utils.getApiDictionary(locale);
  // The codes here are in lower case, the locale may not be: "AR" has to match "ar". A language
  // that isn't listed runs left to right.
  setRTL(languages.some(({code, rtl}) => rtl && code === locale.toLowerCase()));
  store.dispatch(apiLangSetAction({lang: locale, translations}));
}

async function load() {
  const {app} = store.getState();
  // Sent before the currencies are awaited, so the market doesn't wait for them.
  store.dispatch(marketRequest(app.active_sort));
  const answer = await getCurrencies({});
  if (answer.ok) store.dispatch(appStartSuccessAction({languages, currencies: answer.data.items}));
}

export function startProvisionally() {
  const {app, lang} = store.getState();
  // Start data that is already there is kept. Otherwise the dollar alone will do, as prices in it
  // need no conversion.
  if (!app.init_response_data) {
    const currencies = [{name: 'USD', symbol: '$', priceUsd: 1}];
    store.dispatch(appStartSuccessAction({languages, currencies}));
  }
  void applyLanguage(lang.locale);
  onLink(link => {
    if (new URL(link).host === 'oauth') void utils.oauthDeeplinking(link);
  });
  // The last run was left in the background.
  store.dispatch(appSetBackgroundAction('active'));
  onLifeState(state => store.dispatch(appSetBackgroundAction(state)));

  let isLoaded = false;
  // The store learns of the connection before `load` sends its requests. Going offline and online
  // again reports both changes but doesn't load a second time.
  onConnection(isConnected => {
    store.dispatch({type: isConnected ? 'ONLINE' : 'OFFLINE'});
    if (isConnected && !isLoaded) void load();
    isLoaded ||= isConnected;
  });
}
