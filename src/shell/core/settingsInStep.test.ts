/*
 * Checks whose settings hold when a start answer brings those of the account. A choice made here
 * before or after the start was asked for outlasts the answer, even if its upload ended meanwhile;
 * otherwise the account's are taken over.
 */
import {isDeviceDark} from '#/platform/device/colorScheme';
import {coinsSetPinnedAction} from '#/store/slices/app';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import {
  applyUserSettings,
  noteChangedSettings,
  settingsAsked,
  settingsUploaded,
  syncUserSettings,
} from './settingsInStep';

const app = () => store.getState().app;

function pin(coins: number[]) {
  const before = app();
  store.dispatch(coinsSetPinnedAction(coins));
  noteChangedSettings(before, app());
}
async function upload() {
  await syncUserSettings();
  settingsUploaded();
}

// Coin 1 is pinned and reported as uploaded, so that no case inherits an unsent choice from the
// one before.
beforeEach(async () => {
  jest.useFakeTimers();
  store.dispatch(userReducerSetParam({key: 'auth_payload', value: {id: 1}}));
  pin([1]);
  await upload();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['were chosen before and not uploaded', () => pin([2]), () => {}, [2]],
  ['were chosen meanwhile', () => {}, () => pin([2]), [2]],
  ['were uploaded meanwhile', () => pin([2]), upload, [2]],
  ['are those of the account', () => {}, () => {}, [9]],
])('settings that %s meet a start answer', async (_, before, meanwhile, pinned) => {
  before();
  settingsAsked();
  await meanwhile();
  await applyUserSettings({pinned_coins: [9]});
  expect(app().pinned_coins).toEqual(pinned);
});

test("a theme that follows the system doesn't follow another device's", async () => {
  settingsAsked();
  // The theme sent is the opposite of this device's, so taking it over unchanged would fail the
  // test.
  const style_params = {...app().style_params, system_theme: true, dark_theme: !isDeviceDark()};
  await applyUserSettings({style_params});
  expect(app().style_params).toEqual({...style_params, dark_theme: isDeviceDark()});
});
