/*
 * Runs the reporters and the watcher for user properties against the store, with a spy on one
 * method of each service: events on first, errors on metrica, properties on second. The spies call
 * through, and clearing them between tests empties their records but leaves them in place. The
 * store isn't reset, so what one test dispatches is still there for the next.
 */
import {analyticsServices} from '#/platform/analytics/services';
import {authSuccessAction} from '#/store/slices/user';
import {settingsStyleParamsAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {eventReporter, metricaReportError} from './analytics';
import {setUserProps, watchForUserPropChanges} from './userProps';

const {metrica, first, second} = analyticsServices;
const event = jest.spyOn(first, 'event');
const error = jest.spyOn(metrica, 'error');
const properties = jest.spyOn(second, 'userProperties');
beforeEach(() => jest.clearAllMocks());

// Both edges count: 1000 is the shortest view that gets a label, and 3000 stays in the row that
// 3001 leaves. NaN fails the comparison with a second, so nothing is sent.
test.each([
  [999, null],
  [1000, '0-3 secs'],
  [3000, '0-3 secs'],
  [3001, '3-10 secs'],
  [60_000, '30-60 secs'],
  [3_600_000, '30-60 mins'],
  [3_600_001, '1+ hours'],
  [NaN, null],
])('a view of %p ms is reported as %p', (ViewInterval, label) => {
  eventReporter({analyticsEvent: 'News', data: {ViewInterval}});
  expect(event.mock.calls).toEqual(label ? [['News', {ViewInterval: label}]] : []);
});

test('only texts are reported as errors', () => {
  metricaReportError('API', 'GET /; 500');
  metricaReportError('API', {} as string);
  expect(error.mock.calls).toEqual([[expect.stringMatching(/^API\.(DEBUG|PROD)$/), 'GET /; 500']]);
});

test('what a user is like is told without a name, and unknown things as empty', async () => {
  store.dispatch(authSuccessAction({id: 7, nickname: 'Ada', email: 'ada@example.com'}));
  await setUserProps();
  const [told] = properties.mock.lastCall!;
  expect(told).toMatchObject({User_ID: '7', Authorized: true, cohort_day: '', LtTheme: expect.any(String)});
  expect(JSON.stringify(told)).not.toMatch(/Ada|ada@/);
});

test('a burst of changes is told once, and a change back to the same not at all', async () => {
  jest.useFakeTimers();
  const stop = watchForUserPropChanges();
  const set = (value: boolean) => store.dispatch(settingsStyleParamsAction({field: 'is_large_cards', value}));
  set(true);
  // 900 ms is short of the quiet second, so the next change restarts the wait: 999 ms after it,
  // 1899 have passed since the first change and still nothing is sent.
  await jest.advanceTimersByTimeAsync(900);
  set(false);
  await jest.advanceTimersByTimeAsync(999);
  expect(properties).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(10);
  expect(properties).toHaveBeenCalledTimes(1);
  set(false);
  await jest.advanceTimersByTimeAsync(2000);
  expect(properties).toHaveBeenCalledTimes(1);
  stop();
  jest.useRealTimers();
});
