/*
 * Sets the kept start data in the real store and checks which interface languages are offered:
 * readable entries, or the built-in list when none is left.
 */
import {AppConstants} from '#/constants/AppConstants';
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import type {InitResponse} from '#/types/init';
import {languages as offered} from './languages';

const german = {name: 'Deutsch', code: 'de', analyticsName: 'German'};

// A bare 'de' fails the array check, while ['de'] passes it but holds no entry with a string code.
test.each<[unknown, unknown]>([
  [[german], [{key: 'Deutsch', value: 'DE', analytics_name: 'german'}]],
  [[null, {name: 'English'}, german], [{key: 'Deutsch', value: 'DE', analytics_name: 'german'}]],
  [[], AppConstants.languages],
  [['de'], AppConstants.languages],
  ['de', AppConstants.languages],
])('of the kept languages %j the readable ones are offered', (languages, expected) => {
  store.dispatch(appReducerSetParam({key: 'init_response_data', value: {languages} as InitResponse}));
  // Options also carry an undefined `rtl`, which toEqual ignores.
  expect(offered(store.getState())).toEqual(expected);
});
