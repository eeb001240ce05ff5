/*
 * Checks how typed and pasted texts become plain decimal texts, and where the caret goes
 * afterwards. The tables differ in what is known of the text before: without `shown` nothing is,
 * an empty `shown` means an empty field and so perhaps a pasted number, and any other one tells
 * which separators the field had written itself.
 */
import {caretAfter, transformInput} from './masking';

const english = {thousandsSeparator: ',', decimalPartSeparator: '.'};
const russian = {thousandsSeparator: '\u00A0', decimalPartSeparator: ','};
const german = {thousandsSeparator: '.', decimalPartSeparator: ','};
/**
 * 21 digits, more than the 17 that a fraction keeps. Behind "0." they all stay, because such a
 * text is returned before the cut.
 */
const many = '123456789012345678901';

// A comma between digits groups, while one at the end begins a fraction: "1,2345" gives 12345, but
// "12," gives "12.".
test.each([
  ['1,234.5', '1234.5'],
  ['1,2345', '12345'],
  ['12,', '12.'],
  ['12.5.', '12.5'],
  ['12..', '12'],
])('in English %j is %j', (typed, data) => expect(transformInput(typed, english)).toBe(data));

// A point is taken as well as the comma. In "12,5." the comma splits off the fraction, the final
// point is added to "12.5", and the second point makes the last character go again.
test.each([
  ['1\u00A0234,5', '1234.5'],
  ['1\u00A0234.5', '1234.5'],
  ['12,', '12.'],
  ['12.', '12.'],
  ['12,5,', '12.5'],
  ['12,5.', '12.5'],
  ['12,,', '12'],
])('in Russian %j is %j', (typed, data) => expect(transformInput(typed, russian)).toBe(data));

test.each([
  ['0.', '0.'],
  [`0.${many}`, `0.${many}`],
  [`1.${many}`, `1.${many.slice(0, 17)}`],
  ['-5', '5'],
  ['abc', ''],
  ['00012', '00012'],
  ['١٢٫٥', '12.5'],
  ['.', '0.'],
  [',', '0.'],
  ['٫', '0.'],
  ['.5', '.5'],
  [',5', '.5'],
  ['٫٥', '.5'],
  ['0,05', '0.05'],
  ['0,', '0.'],
  ['-', ''],
])('everywhere %j is %j', (typed, data) => {
  expect(transformInput(typed, english)).toBe(data);
  expect(transformInput(typed, russian)).toBe(data);
  expect(transformInput(typed, german)).toBe(data);
});

// A single "." depends on what stood there: over "12" it begins a fraction, but after "0." it is
// the rest of a deleted 0 and leaves nothing. In an empty field "1,5" is a fraction, while "1,234"
// has three digits behind the comma and is grouped.
test.each([
  ['a digit behind a grouped number', '1,234', '1,2345', '12345'],
  ['a digit taken from it', '1,234', '1,23', '123'],
  ['a pasted grouped number', '', '1,234', '1234'],
  ['a price pasted from a German page', '', '1,5', '1.5'],
  ['a number with another digit behind it', '', '1,2345', '12345'],
  ['an amount from there', '', '1.234,56 €', '1234.56'],
  ['an amount grouped by spaces', '', '1\u00A0234,56', '1234.56'],
  ['millions from there', '', '1.234.567', '1234567'],
  ['millions with cents', '', '$1,234,567.89', '1234567.89'],
  ['a digit and a point before the digit was drawn', '', '5.', '5.'],
  ['the first digit taken from a grouped number', '10,856', '0,856', '0856'],
  ['the 0 before a point taken away', '0.', '.', ''],
  ['a point typed over a number', '12', '.', '0.'],
])('in English, %s', (_, shown, typed, data) => expect(transformInput(typed, english, shown)).toBe(data));

// The point is the hard case, as it groups here but may also be typed as a decimal sign. From
// "1.234" to "1.2.34" the second point is the new part and stays, the first is taken out, and
// 12.34 is left. "0.00" holds no digit above 0, so its point isn't taken for grouping.
test.each([
  ['a digit behind a grouped number', '1.234', '1.2345', '12345'],
  ['a digit taken from it', '1.234', '1.23', '123'],
  ['a point in it', '1.234', '1.2.34', '12.34'],
  ['a point behind it', '1.234', '1.234.', '1234.'],
  ['a fraction', '1.234,', '1.234,5', '1234.5'],
  ['the first digit taken from it', '10.856', '0.856', '0856'],
  ['another first digit', '0.856', '20.856', '20856'],
  ['a digit behind a zero fraction', '0.00', '0.005', '0.005'],
  ['a digit before a zero fraction', '0.00', '10.00', '10.00'],
  ['a pasted number', '', '1.234,56', '1234.56'],
  ['a pasted plain number', '', '1234.56', '1234.56'],
  ['millions pasted from an English page', '', '1,234,567', '1234567'],
])('in German, %s', (_, shown, typed, data) => expect(transformInput(typed, german, shown)).toBe(data));

// "|" marks the caret.
test.each([
  ['a digit at the end', '1234|', '1,234|'],
  ['a digit in the middle', '1,29|34', '12,9|34'],
  ['a digit taken away', '1,|34', '1|34'],
  ['a separator taken away', '1|234', '1|,234'],
  ['a typed point', '1,234.|', '1,234.|'],
  ['a point at the beginning', '.|', '0.|'],
  ['a comma for a point', '12,|', '12.|'],
  ['the digit behind the point taken away', '12.|5', '12.|5'],
  ['a letter that is dropped', '12x|3', '12|3'],
  ['an emptied field', '|', '|'],
])('after %s the caret stays with its digit', (_, typed, expected) => {
  // Removing the mark gives the text, and its index the caret. "1,29|34" has three digits before
  // the caret; counting three in "12,934" ends at index 4, behind the 9.
  const edit = {typed: typed.replace('|', ''), caret: typed.indexOf('|'), shown: expected.replace('|', '')};
  expect(caretAfter(edit, english)).toBe(expected.indexOf('|'));
});
