import {AppConstants} from '#/constants/AppConstants';
import {store} from '#/store/store';
import type {InitResponse} from '#/types/init';

export type LanguageOption = {
  /** The language's own name. */
  key: string;
  /** Upper-case code. */
  value: string;
  rtl?: boolean;
  analytics_name?: string;
};
type ServerLanguages = InitResponse['languages'];

// Asked for every number on the screen, so each list of the server is turned into options once.
const optionsOf = new WeakMap<NonNullable<ServerLanguages>, LanguageOption[]>();

/** The offered interface languages: the server's, or the built-in ones until it has sent some. */
export function languageOptions(languages: ServerLanguages | undefined): LanguageOption[] {
  if (!languages?.length) return AppConstants.languages;
  let options = optionsOf.get(languages);
  if (!options) {
    options = languages.map(({name, code, rtl, analyticsName}) => ({
      rtl,
      key: name,
      value: code.toUpperCase(),
      analytics_name: analyticsName?.toLowerCase(),
    }));
    optionsOf.set(languages, options);
  }
  return options;
}

export const getSupportedLangs = () => languageOptions(store.getState().app.init_response_data?.languages);

/** The analytics name of a language: "english" for "EN"; empty while the server's list is unknown. */
export const langCode2Name = (code: string) =>
  getSupportedLangs().find(({value}) => value === code.toUpperCase())?.analytics_name ?? '';

/** The analytics name of the interface language. */
export const getLang = () => langCode2Name(store.getState().lang.locale || 'EN');
