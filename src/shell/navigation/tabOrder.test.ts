/*
 * Checks that the main screen comes first and Settings last, that Selvar appears only when
 * enabled, and that News leads when Selvar is wanted but disabled or nothing is chosen.
 */
import {tabOrder} from './tabOrder';

test.each([
  ['Folio', false, 'Portfolio News Market Settings'],
  ['Folio', true, 'Portfolio News Market Selvar Settings'],
  ['Selvar', false, 'News Market Portfolio Settings'],
  ['Selvar', true, 'Selvar News Market Portfolio Settings'],
  ['Coins', false, 'Market News Portfolio Settings'],
  [undefined, true, 'News Market Selvar Portfolio Settings'],
] as const)('main screen %s, posts platform %s: %s', (mainScreen, hasSelvar, expected) => {
  expect(tabOrder(mainScreen, hasSelvar).join(' ')).toBe(expected);
});
