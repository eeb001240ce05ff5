/*
 * Follows numbers to their display text: by language, by size, with options, while being typed and
 * abbreviated, then the helpers below. A mocked store supplies the language and the server's list;
 * speak switches the language, and English is restored before each test.
 */
import {abbreviateNumber, getNumberPostfix} from './abbreviateNumber';
import {formatNumber, removeSciNot, removeTrailingZeroes, type NumberFormat} from './formatNumber';
import {toPlainDecimal} from './plainDecimal';
import {thousandsFormatter} from './separators';

/**
 * The codes are simply the first two letters, "sp" for Spanish, because speak cuts the locale from
 * the name in the same way.
 */
const languages = ['english', 'spanish', 'russian', 'german', 'arabic'].map(name => ({
  name,
  code: name.slice(0, 2),
  rtl: name === 'arabic',
  analyticsName: name,
}));
const mockState = {
  lang: {locale: 'EN'},
  app: {init_response_data: {languages} as {languages?: typeof languages}},
};
// Jest hoists this call above the imports. The factory may use mockState because its name starts
// with "mock", and the state is read only when getState runs.
jest.mock('#/store/store', () => ({store: {getState: () => mockState}}));
const speak = (language: string) => {
  mockState.lang = {locale: language.slice(0, 2).toUpperCase()};
};
/** Makes the no-break spaces visible. */
const visible = (text: unknown) => (typeof text === 'string' ? text.replaceAll('\u00A0', '_') : text);

beforeEach(() => speak('english'));

test.each([
  ['english', '1,234,567.89'],
  ['spanish', '1,234,567.89'],
  ['russian', '1_234_567,89'],
  ['german', '1.234.567,89'],
  ['arabic', '1_234_567,89'],
  ['a language the server did not name', '1_234_567,89'],
])('in %s a million reads %s', (language, text) => {
  // In the last row this sets the locale "A ", which matches no code in the list, so the number is
  // spaced.
  speak(language);
  expect(visible(formatNumber({n: 1234567.891}))).toBe(text);
});

test('before the language list is known, numbers are spaced', () => {
  mockState.app.init_response_data = {};
  expect(visible(formatNumber({n: 1234.5}))).toBe('1_234,5');
  // beforeEach resets the language alone; without this line the later tests would run without a
  // language list.
  mockState.app.init_response_data = {languages};
});

// Sizes from 1000 on keep two decimals, from 10 four, from 0.000001 eight, and smaller ones a
// single significant digit. 999.99999 is rounded to 1000.0000 before its separator is set. From
// 1e21 on toFixed would answer with an exponent, so the given number is spelled out instead.
test.each<[NumberFormat['n'], string]>([
  [1234.5678, '1,234.57'],
  [1234, '1,234'],
  [-1234.5, '-1,234.5'],
  [-123456, '-123,456'],
  [999.99999, '1,000'],
  [15, '15'],
  [15.123456, '15.1235'],
  [9.999999999, '10'],
  [3.14159265358, '3.14159265'],
  [0.000123456789, '0.00012346'],
  [0.000001, '0.000001'],
  [0.0000001234, '0.0000001'],
  [-4.9e-7, '-0.0000005'],
  [1e21, '1,000,000,000,000,000,000,000'],
  [1.5e21, '1,500,000,000,000,000,000,000'],
  [' 42.10 ', '42.1'],
  [Infinity, '0'],
  [NaN, '0'],
])('%p reads %s', (n, text) => expect(formatNumber({n})).toBe(text));

test('0 and what is no number come back as given', () => {
  // toBe asks for the very same value: "0." must not turn into "0", and "12," is no number because
  // of its comma.
  for (const n of [0, '0', '0.', '', 'abc', '12,', null, undefined]) expect(formatNumber({n})).toBe(n);
});

// 1.005 is stored slightly below its written value, so it gives 1.00, while 0.125 is exact and
// rounds up. -0.001 becomes -0.00, and dropping the zeros drops the sign too.
test.each<[Omit<NumberFormat, 'n'>, NumberFormat['n'], string]>([
  [{skipFormatting: true}, 15, '15.0000'],
  [{skipFormatting: true}, 1234.5, '1234.50'],
  [{precision: 2}, 0.5, '0.5'],
  [{precision: 2, removeInsignificantZeroes: false}, 0.5, '0.50'],
  [{precision: 2, removeInsignificantZeroes: false}, 1.005, '1.00'],
  [{precision: 2}, 0.125, '0.13'],
  [{precision: 0}, 12.34, '12'],
  [{precision: 2}, -0.001, '0'],
  [{replaceTrailing: true}, 1234.567, '1,234'],
  [{abs: true}, -5.5, '5.5'],
  [{toNearestDecimal: true}, 0.0123456, '0.012'],
  [{toNearestDecimal: true}, 12.3456789, '12.3457'],
  [{rule3: 0}, 1234.5, '1,235'],
])('with %j %p reads %s', (options, n, text) => expect(formatNumber({...options, n})).toBe(text));

describe('a number that is being typed', () => {
  const typed = (n: string) =>
    formatNumber({n, maskedInput: true, keepZeros: true, removeInsignificantZeroes: false});

  // A closing point returns as the language's decimal separator, so "1234." reads "1.234," in
  // German. The last row has more digits than a number can hold; they survive because the fraction
  // is copied from the text.
  test.each([
    ['english', '12.', '12.'],
    ['russian', '12.', '12,'],
    ['german', '1234.', '1.234,'],
    ['english', '12.50', '12.50'],
    ['english', '12.00', '12.00'],
    ['english', '0.050', '0.050'],
    ['english', '-1234.50', '-1,234.50'],
    ['english', '1.123456789012345678', '1.123456789012345678'],
  ])('in %s "%s" stays readable as "%s"', (language, n, text) => {
    speak(language);
    expect(typed(n)).toBe(text);
  });
});

// The unit is chosen before rounding: 999999 falls under K, and 999.999 then rounds to 1000.
// Infinity gets no unit and reads 0 through formatNumber.
test.each<[number, object, string]>([
  [999, {}, '999'],
  [1500, {}, '1.5K'],
  [2000, {}, '2K'],
  [-2500000, {}, '-2.5M'],
  [999999, {}, '1000K'],
  [1234567890, {precision: 2}, '1.23B'],
  [1.5e12, {}, '1500B'],
  [1.5e12, {trillions: true}, '1.5T'],
  [2e15, {trillions: true}, '2Q'],
  [NaN, {}, '--'],
  [Infinity, {}, '0'],
])('%d is abbreviated with %j to %s', (num, options, text) =>
  expect(abbreviateNumber({num, ...options})).toBe(text),
);

test('abbreviations speak the language and leave texts alone', () => {
  speak('russian');
  expect(abbreviateNumber({num: 1500})).toBe('1,5K');
  expect(abbreviateNumber({num: '5'})).toBe('5');
});

// Negative values get no letter here, whereas abbreviateNumber goes by the absolute size.
test.each([
  [undefined, false, ''],
  [999, false, ''],
  [-5000, false, ''],
  [1000, false, 'K'],
  [5e12, false, 'B'],
  [5e12, true, 'T'],
  [5e15, true, 'T'],
  [5e15, false, 'Q'],
])('the axis of %p (trillions: %p) ends in "%s"', (n, trillions, letter) =>
  expect(getNumberPostfix(n, trillions)).toBe(letter),
);

test.each([
  [5e-7, '0.0000005'],
  [-1.25e-7, '-0.000000125'],
  [1.5e21, '1500000000000000000000'],
  ['1.2345e2', '123.45'],
  [0.1, '0.1'],
  ['12.50', '12.50'],
  ['12.', '12.'],
])('%p without exponent is %s', (n, text) => expect(toPlainDecimal(n)).toBe(text));

test('the small helpers keep what they cannot improve', () => {
  expect(removeTrailingZeroes({n: '12.500'})).toBe('12.5');
  expect(removeTrailingZeroes({n: 'abc'})).toBe('abc');
  expect(removeSciNot(1e-7)).toBe('0.0000001');
  // From 1 on the number itself comes back, not a text.
  expect(removeSciNot(1234.5)).toBe(1234.5);
  const separators = {thousandsSeparator: ' ', decimalPartSeparator: ','};
  expect(thousandsFormatter({num: -1234567.125, ...separators})).toBe('-1 234 567,125');
});
