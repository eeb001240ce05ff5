import {useSyncExternalStore} from 'react';

/** What the gallery shows, as written in the address: "?gallery#basics,dark,AR,1.4", in any order. */
export type Look = {page: string; isDark: boolean; locale: string; fontSize: number};

const locales = ['EN', 'RU', 'DE', 'ES', 'AR'];

export function readLook(hash: string): Look {
  const words = hash.replace('#', '').split(',').filter(Boolean);
  const isPage = (word: string) => word !== 'dark' && !locales.includes(word) && !Number(word);
  return {
    page: words.find(isPage) ?? 'drawings',
    isDark: words.includes('dark'),
    locale: words.find(word => locales.includes(word)) ?? 'EN',
    fontSize: words.map(Number).find(Boolean) ?? 1,
  };
}

const onAddress = (tell: () => void) => {
  window.addEventListener('hashchange', tell);
  return () => window.removeEventListener('hashchange', tell);
};

export const useLook = () => readLook(useSyncExternalStore(onAddress, () => window.location.hash));

export const openLook = ({page, isDark, locale, fontSize}: Look) => {
  window.location.hash = [page, isDark && 'dark', locale, fontSize].filter(Boolean).join(',');
};

export const nextLocale = (locale: string) => locales[(locales.indexOf(locale) + 1) % locales.length]!;
