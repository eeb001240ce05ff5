import isEqual from 'fast-deep-equal';
import {translations} from '#/translations';
import type {LangCode, TranslationTable} from '#/types/lang';
import {action, reducer} from '../core/slice';

export const langSetAction = action('LANG_SET', 'locale')<LangCode>();
/** With the server's texts of the language, which go before the built-in ones. */
export const apiLangSetAction = action('API_LANG_SET', 'api_payload')<{
  lang: LangCode;
  translations: TranslationTable;
}>();

const initialState = {
  locale: 'EN' as LangCode,
  payload: null as TranslationTable | null,
};
export type LangState = typeof initialState;

const builtIn = (lang: LangCode): TranslationTable =>
  Object.hasOwn(translations, lang) ? translations[lang as keyof typeof translations] : {};

export const LangReducer = reducer(initialState, {
  LANG_SET: (state, {locale}: ReturnType<typeof langSetAction>) => ({
    ...state,
    locale,
    payload: builtIn(locale),
  }),
  // Each start brings the texts anew. Mostly they are the same, and then nothing must be drawn again.
  API_LANG_SET: (state, {api_payload: {lang, translations: own}}: ReturnType<typeof apiLangSetAction>) => {
    const next = {...state, locale: lang, payload: {...builtIn(lang), ...own}};
    return isEqual(next, state) ? state : next;
  },
});
