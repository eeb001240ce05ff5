/*
 * Pins down the limits at which ages and times change their unit or format.
 */
import {getOffsetTimestamp, setDateLocale, stamp2time, time2String, timeFrom} from './dates';

/**
 * Made from local time, so the expected 12:30 holds in whatever time zone the tests run.
 */
const noon = new Date(2024, 2, 5, 12, 30).getTime() / 1000;

afterEach(() => setDateLocale('en'));

// The unit is chosen before rounding: 59.6 is below 60, so it reads 60 minutes rather than 1 hour.
test.each([
  [-3, '0', 'minutes'],
  [0, '0', 'minutes'],
  [59.4, '59', 'minutes'],
  [59.6, '60', 'minutes'],
  [60, '1', 'hours'],
  [1439, '23', 'hours'],
])('%d minutes ago reads %s %s', (minutes, value, unit) =>
  expect(time2String(minutes, noon)).toEqual({translation: `date.converted.count.${unit}`, value}),
);

// The age only picks the format; the date shown comes from noon. Exactly 365 days, 525600 minutes,
// still has the short form.
test.each([
  ['EN', 1440, '05 Mar 12:30'],
  ['EN', 525600, '05 Mar 12:30'],
  ['EN', 525601, 'Mar 5, 2024'],
  ['RU', 525601, '5 мар. 2024 г.'],
  ['DE', 525601, '5. März 2024'],
  ['ES', 525601, '5 de mar de 2024'],
  ['xx', 525601, 'Mar 5, 2024'],
])('in %s something %d minutes old reads %s', (language, minutes, value) => {
  setDateLocale(language);
  expect(time2String(minutes, noon)).toEqual({translation: null, value});
});

test.each([
  [0, '00:00'],
  [3600, '01:00'],
  [86399, '23:59'],
  [86400, '00:00'],
  ['later', 'later'],
])('%p seconds after midnight it is %s', (seconds, text) => expect(stamp2time(seconds)).toBe(text));

test('times are counted in whole seconds', () => {
  // 600.9 seconds are cut to 600, and 30 seconds since 570 make 0.5 minutes.
  jest.useFakeTimers({now: 600_900});
  expect(timeFrom(570)).toBe(0.5);
  expect(getOffsetTimestamp()).toBe(600);
  expect(getOffsetTimestamp(1000)).toBe(1000 - new Date().getTimezoneOffset() * 60);
  jest.useRealTimers();
});
