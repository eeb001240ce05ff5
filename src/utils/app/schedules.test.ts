/*
 * Checks both schedules against a fixed clock: when the app asks for a rating, and when the
 * server's rules redirect the user. The time is passed in as an argument, so the limits can be
 * tested to the second.
 */
import {checkRedirect, shouldAskToRate} from './schedules';

jest.mock('#/store/store', () => ({}));

const DAY = 86400;
const now = 1_700_000_000;

// Each state is laid over an unrated app with no starts. Once rate_seen is set, the start counter
// no longer counts: 90 starts don't help one second before the 14 days are over.
test.each([
  ['after 15 starts', {app_start_counter: 15}, true],
  ['not after 14', {app_start_counter: 14}, false],
  ['again 14 days after the last time', {rate_seen: now - 14 * DAY}, true],
  ['not a second earlier', {rate_seen: now - 14 * DAY + 1, app_start_counter: 90}, false],
  ['never once the app was rated', {store_rated: true, app_start_counter: 90}, false],
])('the app asks for a rating %s', (_, state, asks) =>
  expect(shouldAskToRate({store_rated: false, rate_seen: 0, app_start_counter: 0, ...state}, now)).toBe(asks),
);

/**
 * A count of 0 is taken as 1, and any start number divides by 1.
 */
const schedule = {
  everyThird: {type: 'sessions', count: 3, active: true},
  everyStart: {type: 'sessions', count: 0, active: true},
  twoDays: {type: 'days', count: 2, active: true},
  off: {type: 'days', count: 2, active: false},
};
const never = {conditionsMet: false, redirectNow: false};
const thisStart = {conditionsMet: true, redirectNow: false};
const atOnce = {conditionsMet: true, redirectNow: true};

// Start 6 fits a count of 3 since 6 % 3 is 0, while 4 % 3 leaves 1. Force stands in for the active
// flag alone: it can't make up for a rule that isn't there.
test.each([
  ['everyThird', 0, false, thisStart],
  ['everyThird', 6, false, thisStart],
  ['everyThird', 4, false, never],
  ['everyStart', 4, false, thisStart],
  ['twoDays', 1, false, atOnce],
  ['off', 1, false, never],
  ['off', 1, true, atOnce],
  ['unknown', 1, true, never],
])('the redirect "%s" on start %d, forced: %p', (key, app_start_counter, force, result) => {
  const app = {app_start_counter, init_response_data: {schedule_app_display: schedule}};
  expect(checkRedirect(app as never, {key, since: now - 2 * DAY, force}, now)).toEqual(result);
});

test('a redirect after days waits for its second, and for the start data', () => {
  const app = {app_start_counter: 1, init_response_data: {schedule_app_display: schedule}};
  expect(checkRedirect(app as never, {key: 'twoDays', since: now - 2 * DAY + 1, force: false}, now)).toEqual(
    never,
  );
  expect(
    checkRedirect(
      {app_start_counter: 0, init_response_data: null},
      {key: 'twoDays', since: 0, force: true},
      now,
    ),
  ).toEqual(never);
});
