/*
 * Checks that a choice gives the sorted list to store, the items that differ and the kind of
 * change, or null when there is nothing to store.
 */
import {hiddenTabsAfter, languagesAfter, toggled} from './newsSettings';

test.each([
  ['another language', ['EN'], toggled(['EN'], 'DE'), {value: ['DE', 'EN'], changed: ['DE'], Item: 'add'}],
  ['one less', ['DE', 'EN'], toggled(['DE', 'EN'], 'EN'), {value: ['DE'], changed: ['EN'], Item: 'remove'}],
  ['the last one', ['EN'], toggled(['EN'], 'EN'), null],
  ['the same ones', ['EN'], ['EN'], null],
])('news languages: %s', (_, stored, chosen, expected) =>
  expect(languagesAfter(stored, chosen)).toEqual(expected),
);

// Ids sort as text, so 20 stands before 3. The list holds hidden tabs, hence a longer one counts
// as 'remove'.
test.each([
  ['hiding a tab', [3], toggled([3], 20), {value: [20, 3], changed: [20], Item: 'remove'}],
  ['showing the last hidden one', [3], toggled([3], 3), {value: [], changed: [3], Item: 'add'}],
  ['no change', [3], [3], null],
])('news tabs: %s', (_, stored, chosen, expected) =>
  expect(hiddenTabsAfter(stored, chosen)).toEqual(expected),
);
