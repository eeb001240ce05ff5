import {AppConstants} from '#/constants/AppConstants';
import {oncePer} from '#/platform/running/oncePer';
import type {ServerLanguage} from '#/types/init';
import type {RootState} from '../store';
import {isSignedIn} from './account';

export type LanguageOption = {
  /** The language's own name. */
  key: string;
  /** Upper-case code. */
  value: string;
  rtl?: boolean;
  analytics_name?: string;
};

// Asked for every number on the screen, so a list of the server is turned into options once. The list is kept over
// restarts, and no start gets past a language that can't be read: it is left out.
const optionsOf = oncePer((languages: ServerLanguage[]): readonly LanguageOption[] => {
  const options = languages
    .filter(language => typeof language?.code === 'string')
    .map(({name, code, rtl, analyticsName}) => ({
      rtl,
      key: name,
      value: code.toUpperCase(),
      analytics_name: String(analyticsName ?? '').toLowerCase(),
    }));
  return options.length ? options : AppConstants.languages;
});

/** The offered interface languages: the server's, or the built-in ones until it has sent some. */
export function languages({app}: RootState): readonly LanguageOption[] {
  const sent = app.init_response_data?.languages;
  return Array.isArray(sent) ? optionsOf(sent) : AppConstants.languages;
}

/** The analytics name of a language: "english" for "EN"; empty while the server's list is unknown. */
export const languageName = (state: RootState, code: string) =>
  languages(state).find(({value}) => value === code.toUpperCase())?.analytics_name ?? '';

/** The analytics name of the interface language. */
export const ownLanguageName = (state: RootState) => languageName(state, state.lang.locale || 'EN');

/**
 * The languages in which news are read, in lower case, the interface language first; a new list each time. A guest reads
 * that one alone.
 */
export function newsLanguages(state: RootState): string[] {
  const own = (state.lang.locale || 'EN').toLowerCase();
  const chosen = isSignedIn(state) ? (state.app.notif_params?.languages ?? []) : [];
  const languages = [...new Set(chosen.length ? chosen.map(code => code.toLowerCase()) : [own])];
  return languages.sort((a, b) => Number(b === own) - Number(a === own));
}
