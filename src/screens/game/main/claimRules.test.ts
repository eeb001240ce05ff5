/*
 * Checks the claim's rules against one fixed second: the countdown's text, whether a claim is
 * possible, and where the bar ends.
 */
import {barPercent, barPlace, countdown, isClaimable} from './claimRules';

const NOW = 1_800_000_000;
const DAY = 86_400;

// 3725 seconds are 3600 + 120 + 5, hence "01:02:05". In the last case `active` alone allows the
// claim while the time still runs.
test.each([
  ['', {}, '00:00:00', false],
  [
    'an hour, two minutes and five seconds before',
    {lastTimestamp: NOW - 10, nextTimestamp: NOW + 3725},
    '01:02:05',
    false,
  ],
  ['more than a day before', {lastTimestamp: NOW, nextTimestamp: NOW + DAY + 3600}, '25:00:00', false],
  ['when it is due', {lastTimestamp: NOW - DAY, nextTimestamp: NOW}, '00:00:00', true],
  ['later', {lastTimestamp: NOW - DAY, nextTimestamp: NOW - 5}, '00:00:00', true],
  [
    'when the server allows it sooner',
    {active: true, lastTimestamp: NOW, nextTimestamp: NOW + 60},
    '00:01:00',
    true,
  ],
])('the claim %s', (_, claim, text, claimable) => {
  expect(countdown(claim, NOW)).toBe(text);
  expect(isClaimable(claim, NOW)).toBe(claimable);
});

test.each([
  [55, {width: 55, shift: 0}],
  [4, {width: 10, shift: -6}],
  [0, {width: 10, shift: -10}],
])('the bar ends at %d percent with a whole round end', (percent, place) => {
  // The span is 100 seconds, so a second is one percent: 55 means begun 55 seconds ago and due in
  // 45.
  const claim = {lastTimestamp: NOW - percent, nextTimestamp: NOW + 100 - percent};
  expect(barPercent(claim, NOW)).toBe(percent);
  expect(barPlace(percent)).toEqual(place);
});
