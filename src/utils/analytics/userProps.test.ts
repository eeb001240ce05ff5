/*
 * Checks which properties go to each service and when a change of the store sends them again. The
 * services, the notifications and the advertising ID are mocks; the store is real and carries over
 * from test to test. The order of the tests therefore matters: the first needs a store without a
 * user, and later ones rely on the device token that the second one stores.
 */
import {analyticsServices} from '#/platform/analytics/services';
import {notificationsAllowed} from '#/platform/exchange/notifications';
import {
  analyticsButtonAction,
  appAgreementSetAction,
  appReducerMassImport,
  appStartSuccessAction,
  coinsPinCoinAction,
  newsSeenSetAction,
} from '#/store/slices/app';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {setUserProps, watchForUserPropChanges} from './userProps';

jest.mock('#/platform/device/advertising', () => ({advertisingId: async () => 'advertising-id'}));
// Permission is granted by default. clearAllMocks keeps this implementation, so a test that needs
// a failure overrides it for one call.
jest.mock('#/platform/exchange/notifications', () => ({
  notificationsAllowed: jest.fn(async () => true),
  prepareNotifications: jest.fn(),
}));
// These services have no setUser, so the optional call in setUserProps is skipped here.
jest.mock('#/platform/analytics/services', () => {
  const service = () => ({userProperties: jest.fn(), deviceId: async () => 'device-id'});
  return {analyticsServices: {metrica: service(), first: service(), second: service()}};
});
const {metrica, first, second} = analyticsServices;
const pushes = () => jest.mocked(first.userProperties).mock.calls;

/**
 * Gives the newest record sent to first, which is the one without amp_user_id.
 */
async function properties() {
  await setUserProps();
  return pushes().at(-1)![0];
}

beforeEach(() => jest.clearAllMocks());

test('a guest before the first answer of the server: what is unknown is empty', async () => {
  // AdvID is empty although the mock would give an ID, because nobody has agreed yet. The cohort
  // fields have no creation date to start from, and the missing specialisation and coin turn from
  // undefined into empty strings.
  expect(await properties()).toMatchObject({
    Platform: 'iOs',
    AdvID: '',
    Amplitude: 'device-id',
    Authorized: false,
    AllowNotifications: true,
    User_ID: '-1',
    LtTheme: 'light',
    MainScreen: 'News',
    QtAlerts: 0,
    cohort_day: '',
    cohort_week: '',
    cohort_month: '',
    cohort_year: '',
    Main_Specialisation: '',
    Secondary_Specialisation: '',
    FavoriteCoin: '',
    Services: 0,
  });
});

test('a user is described by settings and habits, without name and address', async () => {
  const spec = (id: number, name: string) => ({id, name: {en: name}});
  const {style_params} = store.getState().app;
  store.dispatch(
    appStartSuccessAction({
      device: {deviceToken: '', createdAt: '2024-03-01 23:30:00'},
      specializations: [spec(0, 'None'), spec(1, 'Trader'), spec(2, 'Miner')],
    }),
  );
  store.dispatch(
    appReducerMassImport({
      device_token: 'token',
      pinned_coins: [1, 2],
      style_params: {...style_params, system_theme: true, dark_theme: true, main_screen: 'Selvar'},
    }),
  );
  store.dispatch(appAgreementSetAction());
  store.dispatch(
    authSuccessAction({
      id: 7,
      nickname: 'Satoshi',
      email: 'a@b.c',
      specializations: {base: 0, additional: [1, 2]},
      favoriteCoin: {id: 1, symbol: 'BTC'},
      service: {name: 'Advice', price: 1, description: ''},
    }),
  );
  // The cohort comes from 2024-03-01: 31 + 29 + 1 makes day 61 of a leap year, and the month
  // counts from 1. The system theme wins over the dark one, and specialisation 0 is a real entry
  // with the name 'None', not a missing one.
  const sent = await properties();
  expect(sent).toMatchObject({
    AdvID: 'advertising-id',
    Authorized: true,
    User_ID: '7',
    LtTheme: 'os',
    MainScreen: 'Selvar',
    QtFixedCoins: 2,
    cohort_day: 61,
    cohort_month: 3,
    cohort_year: 2024,
    Main_Specialisation: 'None',
    Secondary_Specialisation: 'Miner,Trader',
    FavoriteCoin: 'BTC',
    Services: 1,
  });
  // The whole record is searched as text, so a name or address under a new property would be
  // caught too.
  expect(JSON.stringify(sent)).not.toMatch(/Satoshi|a@b\.c/);
  expect(second.userProperties).toHaveBeenCalledWith(sent);
  expect(metrica.userProperties).toHaveBeenCalledWith({...sent, amp_user_id: 'tokenA'});
});

test('fields that the server leaves null empty only their own property', async () => {
  // Defaults in destructuring replace undefined but not null, so these nulls get as far as
  // selectors.specNames. The cast lets through what the type forbids.
  const user = {id: 7, specializations: {base: null, additional: null}, favoriteCoin: null, service: null};
  store.dispatch(authSuccessAction(user as never));
  expect(await properties()).toMatchObject({User_ID: '7', Secondary_Specialisation: '', FavoriteCoin: ''});
});

test('when a fact cannot be had, only the name of the device is sent', async () => {
  // One rejected fact empties the whole record, but the token is read apart from it and still goes
  // to metrica. The rejection holds for one call, so the next test has permission again.
  jest.mocked(notificationsAllowed).mockRejectedValueOnce(new Error());
  store.dispatch(analyticsButtonAction(true));
  expect(await properties()).toEqual({});
  expect(metrica.userProperties).toHaveBeenCalledWith({amp_user_id: 'tokenA'});
  expect(store.getState().analytics.events).toEqual([expect.stringContaining('USER PROPERTIES')]);
});

test('a burst of changes is sent once, a second after its end; other changes are not sent', async () => {
  jest.useFakeTimers();
  const stop = watchForUserPropChanges();
  // The first change is in a part that isn't watched. The second puts an equal copy in a watched
  // part: another record, but the same text when compared, so no timer starts.
  store.dispatch(newsSeenSetAction(1));
  store.dispatch(appReducerMassImport({pinned_coins: [...store.getState().app.pinned_coins]}));
  await jest.advanceTimersByTimeAsync(5000);
  expect(pushes()).toHaveLength(0);

  store.dispatch(coinsPinCoinAction({id: 3}));
  await jest.advanceTimersByTimeAsync(500);
  store.dispatch(coinsPinCoinAction({id: 1}));
  // 1499 ms have passed since the first pin but 999 since the second, which restarted the wait.
  await jest.advanceTimersByTimeAsync(999);
  expect(pushes()).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(5000);
  expect(pushes()).toHaveLength(1);
  stop();
  jest.useRealTimers();
});
