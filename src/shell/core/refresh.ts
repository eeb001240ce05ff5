import {hasPassed} from '#/platform/running/timing';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {renewInfo} from './maintenance/freshData';
import {savePushSettings} from './push';
import {syncUserSettings} from './settingsInStep';

/** The least seconds between two refreshes, and the milliseconds between two tries. */
const PAUSE = 120;
const INTERVAL = 120_000;

let last = 0;
let interval: ReturnType<typeof setInterval> | undefined;

/** Refreshes the shown data now, unless that has just been done. */
export function refreshNow() {
  const now = utils.currentSeconds();
  if (!store.getState().app.device_token || !hasPassed(PAUSE, last, now)) return;
  last = now;
  renewInfo();
  syncUserSettings();
  savePushSettings();
}

export function stopRefreshing() {
  clearInterval(interval);
  interval = undefined;
}

/** Refreshes every two minutes; there is never more than one interval. */
export function startRefreshing() {
  stopRefreshing();
  interval = setInterval(refreshNow, INTERVAL);
}
