/*
 * Checks what reaches the services and the developer's list, with mocks for the services and the
 * build flag but a real store. The recorded calls are compared whole, so an extra call fails a
 * test too. The debug switch is turned off before each test, while the language and the sign-in
 * stay in the store.
 */
import {metricaReportError} from '#/platform/analytics/metricaReportError';
import {analyticsServices} from '#/platform/analytics/services';
import {isDebug} from '#/platform/device/build';
import {analyticsButtonAction, appStartSuccessAction} from '#/store/slices/app';
import {langSetAction} from '#/store/slices/lang';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {eventReporter, onNewsPreviewStateChange} from './analytics';

// The rest of the build module stays real. A return value given to isDebug outlives clearAllMocks,
// which empties only the records.
jest.mock('#/platform/device/build', () => ({
  ...jest.requireActual('#/platform/device/build'),
  isDebug: jest.fn(),
}));
// The reporter takes the services out of this object when it loads, so the mocks are made once and
// shared; tests clear them instead of replacing them.
jest.mock('#/platform/analytics/services', () => {
  const service = () => ({event: jest.fn(), error: jest.fn()});
  return {analyticsServices: {metrica: service(), first: service(), second: service()}};
});
const {metrica, first, second} = analyticsServices;
const log = () => store.getState().analytics.events;

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(analyticsButtonAction(false));
});

const MINUTE = 60_000;
test.each([
  [999, null],
  [0, null],
  [-5, null],
  [NaN, null],
  [1000, '0-3 secs'],
  [3000, '0-3 secs'],
  [3001, '3-10 secs'],
  [3 * MINUTE, '1-3 mins'],
  [60 * MINUTE, '30-60 mins'],
  [60 * MINUTE + 1, '1+ hours'],
])('a view of %d ms is reported as %p', (ViewInterval, label) => {
  const data = {Name: 'News', ViewInterval};
  eventReporter({analyticsEvent: 'ScreenView', data});
  const calls = label ? [['ScreenView', {Name: 'News', ViewInterval: label}]] : [];
  for (const service of [metrica, first, second])
    expect(jest.mocked(service.event).mock.calls).toEqual(calls);
});

test('the developer sees the events, newest first, only while the switch is on', () => {
  eventReporter({analyticsEvent: 'Unseen', data: {}});
  store.dispatch(analyticsButtonAction(true));
  eventReporter({analyticsEvent: 'First', data: {Language: 'english'}});
  // 5 ms is no view, so this event is dropped before the list is written; 5000 ms becomes '3-10
  // secs' and is listed.
  eventReporter({analyticsEvent: 'ScreenView', data: {ViewInterval: 5}});
  eventReporter({analyticsEvent: 'Second', data: {ViewInterval: 5000}});
  expect(log()).toEqual([
    expect.stringContaining('\n\nSecond\n\n{\n  "ViewInterval": "3-10 secs"\n}'),
    expect.stringContaining('\n\nFirst\n\n{\n  "Language": "english"\n}'),
  ]);
});

test.each([
  [false, 'API.PROD'],
  [true, 'API.DEBUG'],
])('a fault is reported by kind and build; debug build: %p', (debug, identifier) => {
  jest.mocked(isDebug).mockReturnValue(debug);
  metricaReportError('API', 'STATUS: 500');
  metricaReportError('API', new Error('no text'));
  expect(jest.mocked(metrica.error).mock.calls).toEqual([[identifier, 'STATUS: 500']]);
});

test("a guest's summary event names the variant of the text that the guest was shown", () => {
  store.dispatch(langSetAction('DE'));
  const languages = [{code: 'de', name: 'Deutsch', analyticsName: 'German'}];
  store.dispatch(appStartSuccessAction({languages, appDictIds: {'newspreview.access.auth': 12}}));
  // Must run before the sign-in: a guest gets variant 12, a user an empty VariantID. The language
  // is set as 'DE' but found under 'de', and its analytics name is sent in small letters.
  onNewsPreviewStateChange(true);
  store.dispatch(authSuccessAction({id: 1}));
  onNewsPreviewStateChange();
  expect(jest.mocked(first.event).mock.calls).toEqual([
    ['Summary GPT', {VariantID: 12, Language: 'german', Visiblity: 'Show'}],
    ['Summary GPT', {VariantID: '', Language: 'german', Visiblity: 'Hide'}],
  ]);
});
