/*
 * Runs the language reducer from its initial state and checks which texts result: server texts win
 * over built-in ones key by key, and a language without a table gets an empty one.
 */
import {translations} from '#/translations';
import {apiLangSetAction, LangReducer, langSetAction} from './lang';

test.each([
  ['built-in texts alone', langSetAction('DE'), 'DE', translations.DE],
  [
    'server texts before the built-in ones',
    apiLangSetAction({lang: 'EN', translations: {'news.title': 'Fresh', 'server.only': 'New'}}),
    'EN',
    {...translations.EN, 'news.title': 'Fresh', 'server.only': 'New'},
  ],
  ['a language without a table', langSetAction('FR'), 'FR', {}],
  [
    'a language that only the server knows',
    apiLangSetAction({lang: 'FR', translations: {'news.title': 'Actualités'}}),
    'FR',
    {'news.title': 'Actualités'},
  ],
])('%s', (_, action, locale, payload) => {
  expect(LangReducer(undefined, action)).toEqual({locale, payload});
});

test('texts that stayed the same cause no redrawing', () => {
  const action = apiLangSetAction({lang: 'EN', translations: {'news.title': 'Fresh'}});
  const state = LangReducer(undefined, action);
  // The spread makes a new object with equal contents, so `toBe` passes only if the old state
  // itself comes back.
  expect(LangReducer(state, {...action})).toBe(state);
});
