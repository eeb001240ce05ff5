import {deviceLanguage} from '#/platform/device/language';
import {setRTL} from '#/platform/drawing/layoutDirection';
import {apiLangSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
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

/** Shows the app in a language, with the server's texts. */
export async function applyLanguage(locale = chosenLanguage()) {
  const own = (latest = {});
  const translations = await utils.getApiDictionary(locale);
  // Another choice may have been made meanwhile.
  if (own !== latest) return;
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
