import {AppConstants} from '#/constants/AppConstants';
import {store} from '#/store/store';
import type {ServerLanguage} from '#/types/init';
import {oncePer} from '../app/oncePer';

export type LanguageOption = {
  /** The language's own name. */
  key: string;
  /** Upper-case code. */
  value: string;
  rtl?: boolean;
  analytics_name?: string;
};

// Asked for every number on the screen, so a list of the server is turned into options once.
const optionsOf = oncePer((languages: ServerLanguage[]) =>
  languages.map(({name, code, rtl, analyticsName}) => ({
    rtl,
    key: name,
    value: code.toUpperCase(),
    analytics_name: analyticsName?.toLowerCase(),
  })),
);

/** The offered interface languages: the server's, or the built-in ones until it has sent some. */
export function getSupportedLangs(): readonly LanguageOption[] {
  const languages = store.getState().app.init_response_data?.languages;
  return languages?.length ? optionsOf(languages) : AppConstants.languages;
}

/** The analytics name of a language: "english" for "EN"; empty while the server's list is unknown. */
export const langCode2Name = (code: string) =>
  getSupportedLangs().find(({value}) => value === code.toUpperCase())?.analytics_name ?? '';

/** The analytics name of the interface language. */
export const getLang = () => langCode2Name(store.getState().lang.locale || 'EN');
