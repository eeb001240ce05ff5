/*
 * Checks which counted form translate picks, and that a missing text comes out empty. The store is
 * replaced by an object that a test can change, and calls without a table of their own read from
 * it.
 */
import {translate} from './translate';

const mockState = {lang: {payload: {'bookmarks.title': 'Закладки'} as Record<string, string>}};
jest.mock('#/store/store', () => ({store: {getState: () => mockState}}));

const coins = {
  payload: {
    'folio.coinCount': 'coins',
    'folio.coinCount.single': 'монета',
    'folio.coinCount.plural': 'монеты',
    'folio.coinCount.regular': 'монет',
  },
};

test.each([
  ['монета', [1, 21, 101, -1]],
  ['монеты', [2, 3, 4, 22, 104, 1.5, -2]],
  ['монет', [0, 5, 11, 12, 14, 19, 20, 25, 111, 112, 0.5, NaN]],
  ['coins', [undefined, '3']],
])('"%s" goes with %j', (text, counts) => {
  // The sign is ignored, 111 and 112 are regular by their last two digits, and 1.5 is plural
  // because it lies between 1 and 5.
  for (const count of counts) expect(translate('folio.coinCount', coins, count)).toBe(text);
});

test('the language in use is asked at every call', () => {
  expect(translate('bookmarks.title')).toBe('Закладки');
  mockState.lang = {payload: {'bookmarks.title': 'Saved\\narticles'}};
  expect(translate('bookmarks.title', null)).toBe('Saved\narticles');
});

test('a missing text is empty, even when a counted form exists', () => {
  expect(translate('folio.coinCount', {payload: {'folio.coinCount.single': 'coin'}})).toBe('');
  expect(translate('bookmarks.title', {payload: null}, 2)).toBe('');
  expect(translate('constructor' as 'bookmarks.title', coins)).toBe('');
});
