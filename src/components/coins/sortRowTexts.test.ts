/*
 * Checks how the choices of a drop-down and its field are worded, using the English texts and the
 * real filters for exchanges. Choices name the order they would bring, the field names the present
 * one.
 */
import {AppConstants} from '#/constants/AppConstants';
import {translations, type TextKey} from '#/translations';
import {currentSortText, sortOptions} from './sortRowTexts';

// Jest lifts this above the imports, so a module that imports the store gets an empty object and
// the real one isn't built.
jest.mock('#/store/store', () => ({}));

const texts: Partial<Record<string, string>> = translations.EN;
const lang = (key: TextKey) => texts[key] ?? key;
const {coinExchangeFilters} = AppConstants;
const price = (order: 'asc' | 'desc') => ({sort_by: 'price', order});

test('each choice turns the order, and says to which one', () => {
  const labels = sortOptions(coinExchangeFilters, price('asc'), lang).map(({label, order}) => [label, order]);
  // Both choices carry 'desc' because 'asc' is in force; the first shows no order in its label,
  // yet turns it all the same.
  expect(labels.slice(0, 2)).toEqual([
    [lang('coinPrice.sort.rating'), 'desc'],
    [`Price (${lang('sort.fromGreaterToLesser')})`, 'desc'],
  ]);
  expect(sortOptions(coinExchangeFilters, price('desc'), lang)[1]!.label).toBe(
    `Price (${lang('sort.fromLesserToGreater')})`,
  );
});

test('the field names the sort in force', () => {
  expect(currentSortText(coinExchangeFilters, price('asc'), lang)).toBe(
    `Price (${lang('sort.fromLesserToGreater')})`,
  );
  expect(currentSortText(coinExchangeFilters, {sort_by: 'gone', order: 'asc'}, lang)).toBe('');
});

test('a sort by date is named by its order alone', () => {
  const byDate = {
    key: 'filter_date',
    localized: 'coinPrice.sort.name',
    value: 'date',
    asc: 'sort.fromLesserToGreater',
    desc: 'sort.fromGreaterToLesser',
  } as const;
  const [option] = sortOptions([byDate], {sort_by: 'date', order: 'asc'}, lang);
  // Compared in lower case, since `sortText` capitalizes its result. The name is left out although
  // the filter has one.
  expect(option!.label.toLowerCase()).toBe(lang('sort.fromGreaterToLesser').toLowerCase());
});
