/*
 * Checks the path and the query part that request functions get from the shared store's state. The
 * news cases put a user and the chosen languages there first, since both decide the result.
 */
import {appReducerSetParam} from '#/store/slices/app';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {genSeparateNewsLangs, getPath} from './requestParts';

test('paths carry the interface language unless the request names another', () => {
  expect(getPath('folio')).toBe('m-api/v6/en/trevano');
  expect(getPath('articles', 'ru')).toBe('m-api/v6/ru/articles');
  // An area without an entry falls back to the root path, so nothing follows the language.
  expect(getPath('elsewhere' as never)).toBe('m-api/v6/en');
});

test.each([
  ['a guest', false, ['RU', 'DE'], {main: 'en', codes: ''}],
  ['a user without the interface language', true, ['RU', 'DE', 'ru'], {main: 'ru', codes: '&langCodes=de'}],
  ['a user with it', true, ['DE', 'RU', 'EN'], {main: 'en', codes: '&langCodes=de,ru'}],
  ['a user who chose none', true, [], {main: 'en', codes: ''}],
])('news languages of %s', (_, signedIn, languages, expected) => {
  // An empty record is also what a sign-out leaves.
  store.dispatch(authSuccessAction(signedIn ? {id: 1} : {}));
  const notifParams = {...store.getState().app.notif_params, languages};
  store.dispatch(appReducerSetParam({key: 'notif_params', value: notifParams}));
  expect(genSeparateNewsLangs()).toEqual(expected);
});
