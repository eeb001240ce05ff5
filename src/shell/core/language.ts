import {deviceLanguage} from '#/platform/device/language';
import {setRTL} from '#/platform/drawing/layoutDirection';
import {apiLangSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import type {LangCode} from '#/types/lang';
import {utils} from '#/utils';
import {setRun} from './run';

/** The user's language or, before the consent, the device's when it is offered. */
function chosenLanguage() {
  const {app, lang} = store.getState();
  if (app.agreed) return lang.locale;
  const own = deviceLanguage();
  return own && utils.getSupportedLangs().some(({value}) => value === own) ? own : 'EN';
}

/** Layout, numbers and dates follow the language. */
function follow(locale: string) {
  setRTL(utils.getSupportedLangs().some(({value, rtl}) => rtl && value === locale));
  utils.setDateLocale(locale);
}

let latest = {};

/** Shows the app in its language or, when one is given, in that one, with the server's texts. */
export async function applyLanguage(wanted?: LangCode) {
  const own = (latest = {});
  const locale = wanted ?? chosenLanguage();
  const translations = await utils.getApiDictionary(locale);
  // The user may have chosen another one meanwhile.
  if (own !== latest || (!wanted && locale !== chosenLanguage())) return;
  follow(locale);
  store.dispatch(apiLangSetAction({lang: locale, translations}));
  setRun({langSet: true});
}

/** At the start the texts of the last run stand in, so that nothing waits for the file with the server's. */
export function beginLanguage() {
  const {app, lang} = store.getState();
  follow(lang.locale);
  if (app.agreed && lang.payload) setRun({langSet: true});
  return applyLanguage();
}
