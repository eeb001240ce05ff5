import {hasPassed} from '#/platform/running/timing';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {renewInfo} from './maintenance/freshData';
import {savePushSettings} from './push';
import {syncUserSettings} from './settingsInStep';
import {repeatFailedStarts} from './startAgain';

/** The seconds from one refresh to the next. */
const PAUSE = 120;

let last = 0;
let interval: ReturnType<typeof setInterval> | undefined;

/** Refreshes the shown data now, unless that has just been done. */
export function refreshNow() {
  const now = utils.currentSeconds();
  if (!hasPassed(PAUSE, last, now)) return;
  last = now;
  repeatFailedStarts();
  // Only a start answer brings it.
  if (!store.getState().app.device_token) return;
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
  interval = setInterval(refreshNow, 1000 * PAUSE);
}
