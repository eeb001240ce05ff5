import isEqual from 'fast-deep-equal';
import {isDeviceDark} from '#/platform/device/colorScheme';
import {inTurn} from '#/platform/running/inTurn';
import {appReducerSetParam} from '#/store/slices/app';
import {userSettingsRequestAction} from '#/store/slices/user';
import {store, type RootState} from '#/store/store';
import type {ExportedSettings} from '#/types/settings';
import {utils} from '#/utils';

type AppState = RootState['app'];
type Settings = Partial<ExportedSettings>;

/** All devices of a user start their uploads at different moments; in milliseconds. */
const uploadDelay = () => 5000 + Math.floor(Math.random() * 20_001);

/** What the account is known to hold; settings that equal it need no upload. */
let inAccount: Settings | null = null;
let sent: Settings | null = null;
/** A change made after the start was asked for is newer than the settings in its answer. */
let changedSinceAsked = false;
let upload: ReturnType<typeof setTimeout> | undefined;

// The mark lies in the secure store. Reading and writing wait for each other, so the last change counts.
const turn = inTurn();
const isPending = () => turn(() => utils.scheduleSync());
const mark = (pending: boolean) =>
  void turn(() => utils.scheduleSync(false, pending ? '1' : '0')).catch(() => {});

/** The start is being asked for. */
export const settingsAsked = () => void (changedSinceAsked = false);

/** Notes that settings which travel with the account wait for their upload. */
export function noteChangedSettings(before: AppState, now: AppState) {
  if (!utils.loggedIn()) return;
  const [old, settings] = [before, now].map(utils.exportedSettings);
  if (isEqual(old, settings) || isEqual(settings, inAccount)) return;
  changedSinceAsked = true;
  mark(true);
}

/** Uploads the settings if they wait for it. */
export async function syncUserSettings() {
  if (!utils.loggedIn() || !(await isPending()) || !utils.loggedIn()) return;
  sent = utils.exportSettings();
  store.dispatch(userSettingsRequestAction(sent));
}

/** Where the theme follows the system, another device's system says nothing of this one. */
const withOwnTheme = (settings: Settings): Settings =>
  settings.style_params?.system_theme
    ? {...settings, style_params: {...settings.style_params, dark_theme: isDeviceDark()}}
    : settings;

/** Takes over the account's settings that a start answer brought, or uploads the device's when they are newer. */
export async function applyUserSettings(received: Settings) {
  const settings = withOwnTheme(received);
  const waits = await isPending();
  if (waits || changedSinceAsked) {
    clearTimeout(upload);
    upload = setTimeout(syncUserSettings, uploadDelay());
  } else if (utils.loggedIn() && Object.keys(settings).length) {
    inAccount = utils.exportedSettings({...store.getState().app, ...settings});
    utils.importSettings(settings);
  }
}

/** An upload has succeeded. What was changed while it ran still waits. */
export function settingsUploaded() {
  inAccount = sent;
  // A start answer that is still on its way holds what was there before.
  changedSinceAsked = true;
  if (isEqual(sent, utils.exportSettings())) mark(false);
}

/** The settings belonged to the account that was left. */
export function forgetAccountSettings() {
  inAccount = null;
  clearTimeout(upload);
  mark(false);
  store.dispatch(appReducerSetParam({key: 'saved_notif_params', value: null}));
}
