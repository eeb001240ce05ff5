/*
 * Lets two language changes and a start answer overlap, then checks which texts, layout and
 * restart remain.
 */
import {reloadScripts} from '#/platform/device/restart';
import {isRTL} from '#/platform/drawing/layoutDirection';
import {appReducerSetParam} from '#/store/slices/app';
import {langSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import {showLanguage, changeLanguage} from './changeLanguage';
import {getSetDictionary} from './dictionary';

jest.mock('#/platform/device/restart', () => ({reloadScripts: jest.fn()}));
// Remembers the last value given to setRTL, so isRTL can show which language set the layout last.
jest.mock('#/platform/drawing/layoutDirection', () => {
  let rtl = false;
  return {isRTL: () => rtl, setRTL: (value: boolean) => void (rtl = value), setTextLanguage: () => {}};
});

const languages = [
  {name: 'English', code: 'en', rtl: false, analyticsName: 'English'},
  {name: 'العربية', code: 'ar', rtl: true, analyticsName: 'Arabic'},
];

test('the language chosen last brings its layout and texts, and no start answer undoes it before the restart', async () => {
  store.dispatch(appReducerSetParam({key: 'init_response_data', value: {languages} as never}));
  store.dispatch(langSetAction('EN'));
  await getSetDictionary({ar: {'common.close': 'من الخادم'}} as never);

  // Neither change waits for the other: AR replaces the latest token while EN still reads its
  // dictionary, so EN's show gives false and only AR restarts. showLanguage comes while isChanging
  // is set and does nothing.
  const changing = Promise.all([changeLanguage('EN'), changeLanguage('AR')]);
  await showLanguage('EN');
  await changing;
  expect(store.getState().lang).toMatchObject({locale: 'AR', payload: {'common.close': 'من الخادم'}});
  expect(isRTL()).toBe(true);
  expect(reloadScripts).toHaveBeenCalledTimes(1);
});
