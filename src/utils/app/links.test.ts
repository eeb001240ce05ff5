/*
 * Checks which links yield a host and what a farming link sets off. The store and the slice's
 * action creator are mocked, so what reaches dispatch is the bare key and value.
 */
import {store} from '#/store/store';
import {farmingDeeplinking, getHostnameFromRegex} from './links';

jest.mock('#/store/store', () => ({store: {dispatch: jest.fn()}}));
jest.mock('#/store/slices/app', () => ({appReducerSetParam: (param: object) => param}));

test.each([
  ['https://Example.com:8080/news?id=1', 'Example.com:8080'],
  ['HTTP://example.com#top', 'example.com'],
  ['quorvin://farming', null],
  ['see https://example.com', null],
  [undefined, null],
])('the host of %p is %p', (link, host) => expect(getHostnameFromRegex(link)).toBe(host));

test('a referral link opens the game and keeps its code; without a code none is kept', () => {
  const open = jest.fn();
  farmingDeeplinking('quorvin://farming?code=AB12', open);
  expect(open).toHaveBeenCalledWith({type: 'farming', value: {code: 'AB12', from: 'Referal link'}});
  farmingDeeplinking('quorvin://farming', open);
  expect(open).toHaveBeenCalledTimes(2);
  // One entry after two calls: the second link dispatches nothing, so a code kept earlier isn't
  // overwritten.
  expect(jest.mocked(store.dispatch).mock.calls).toEqual([[{key: 'farming_referral_code', value: 'AB12'}]]);
});
