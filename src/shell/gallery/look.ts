/*
 * Keeps the look in the address and brings the store and the text direction in step with it.
 * openLook writes the hash; the hashchange listener reads it back into the module's look and tells
 * React. startLook does the first reading and has to run before the first render.
 */
import {useSyncExternalStore} from 'react';
import {setRTL} from '#/platform/drawing/layoutDirection';
import {appStartSuccessAction, settingsStyleParamsAction} from '#/store/slices/app';
import {langSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';

/** What the gallery shows, as written in the address: "?gallery#basics,dark,AR,1.4", in any order. */
export type Look = {page: string; isDark: boolean; locale: string; fontSize: number};

const languages = {EN: 'English', RU: 'Russian', DE: 'German', ES: 'Spanish', AR: 'Arabic'};
const locales = Object.keys(languages);

function readLook(hash: string): Look {
  const words = hash.replace('#', '').split(',').filter(Boolean);
  // A page is any word that the other rules don't claim: "#game,dark,AR,1.4" gives the page game,
  // and an empty hash gives drawings, light, EN and 1.
  const isPage = (word: string) => word !== 'dark' && !locales.includes(word) && !Number(word);
  return {
    page: words.find(isPage) ?? 'drawings',
    isDark: words.includes('dark'),
    locale: words.find(word => locales.includes(word)) ?? 'EN',
    fontSize: words.map(Number).find(Boolean) ?? 1,
  };
}

let look = readLook('');

/** Separators, dates and a few pictures ask the store or the document for the look. */
function applyLook() {
  look = readLook(window.location.hash);
  setRTL(look.locale === 'AR');
  store.dispatch(settingsStyleParamsAction({field: 'dark_theme', value: look.isDark}));
  store.dispatch(langSetAction(look.locale));
}

export function startLook() {
  const known = Object.entries(languages).map(([code, name]) => ({
    code: code.toLowerCase(),
    name,
    analyticsName: name,
  }));
  store.dispatch(appStartSuccessAction({languages: known, currencies: []}));
  applyLook();
}

const onAddress = (tell: () => void) => {
  const listen = () => {
    // The look must be replaced before tell: React then compares snapshots and skips the render if
    // the object is the same.
    applyLook();
    tell();
  };
  window.addEventListener('hashchange', listen);
  return () => window.removeEventListener('hashchange', listen);
};

export const useLook = () => useSyncExternalStore(onAddress, () => look);

export const openLook = ({page, isDark, locale, fontSize}: Look) => {
  window.location.hash = [page, isDark && 'dark', locale, fontSize].filter(Boolean).join(',');
};

/**
 * The last wraps round: AR has index 4, and (4 + 1) % 5 is 0, EN.
 */
export const nextLocale = (locale: string) => locales[(locales.indexOf(locale) + 1) % locales.length]!;
