import {setRTL, setTextLanguage} from '#/platform/drawing/layoutDirection';
import {apiLangSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import type {LangCode} from '#/types/lang';
import {restartApp} from '../app/restart';
import {setDateLocale} from './dates';
import {getApiDictionary} from './dictionary';
import {getSupportedLangs} from '../storeNow';

/** Written from right to left, whether or not the server's list of languages is there yet. */
const knownRTL = ['AR', 'FA', 'HE', 'UR'];

/** Layout, numbers and dates follow the language. */
export function followLanguage(locale: LangCode) {
  const offered = getSupportedLangs().find(({value}) => value === locale);
  setRTL(offered ? Boolean(offered.rtl) : knownRTL.includes(locale));
  setTextLanguage(locale.toLowerCase());
  setDateLocale(locale);
}

let latest = {};

async function show(locale: LangCode) {
  const own = (latest = {});
  followLanguage(locale);
  const translations = await getApiDictionary(locale);
  if (own !== latest) return false;
  store.dispatch(apiLangSetAction({lang: locale, translations}));
  return true;
}

/** The user's choice is on its way, and the app starts anew with it: what a start answer asks for comes too late. */
let isChanging = false;

/** Shows the app in a language, with the server's texts; false when another one was chosen meanwhile. */
export const showLanguage = async (locale: LangCode) => !isChanging && show(locale);

/**
 * The user has chosen another language. Phones turn the layout round only at a start, so the app starts anew once the
 * choice is saved. No screen can wait for that: the language's change closes them all.
 */
export async function changeLanguage(locale: LangCode) {
  isChanging = true;
  // After two quick taps the later choice starts the app anew, once it is stored.
  if (await show(locale)) await restartApp();
}
