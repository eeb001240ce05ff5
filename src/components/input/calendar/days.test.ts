/*
 * Checks the calendar's arithmetic on months whose weeks are known, and the reading of day texts.
 */
import {monthTitle, parseDay, weeksOf} from './days';

/**
 * Months count from 0 within the year, so 2 is March.
 */
const march = 2024 * 12 + 2;
const numbers = (month: number) =>
  weeksOf(month, {today: '2024-03-15'}).map(week => week.map(day => day?.day ?? 0).join(' '));

test('weeks begin on Monday, and the neighbours stay out', () => {
  expect(monthTitle(march)).toBe('03.2024');
  expect(numbers(march)).toEqual([
    '0 0 0 0 1 2 3',
    '4 5 6 7 8 9 10',
    '11 12 13 14 15 16 17',
    '18 19 20 21 22 23 24',
    '25 26 27 28 29 30 31',
  ]);
  // a leap day; and a month that fills its weeks exactly
  expect(numbers(march - 1).at(-1)).toBe('26 27 28 29 0 0 0');
  // February 2027 begins on a Monday and has 28 days: four weeks without an empty cell.
  expect(numbers(2027 * 12 + 1)).toHaveLength(4);
});

test('days before the first possible one are disabled, and today is known', () => {
  const days = weeksOf(march, {today: '2024-03-15', minDate: '2024-03-15'}).flat();
  // March 1 to 14; `minDate` itself can still be picked.
  expect(days.filter(day => day?.isDisabled)).toHaveLength(14);
  expect(days.find(day => day?.isToday)).toMatchObject({day: 15, isDisabled: false});
});

// A text may have the right form and still name no day.
test.each([
  ['2024-02-29', {month: march - 1, day: 29}],
  ['2023-02-29', null],
  ['2024-13-01', null],
  ['05.03.2024', null],
  [undefined, null],
])('the day %j', (text, day) => expect(parseDay(text)).toEqual(day));
