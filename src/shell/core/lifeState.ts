import {onLifeState} from '#/platform/device/lifeState';
import {clearPictureMemory} from '#/platform/drawing/picture';
import {appSetBackgroundAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {followConnection, unfollowConnection} from './connection';
import {refreshNow, startRefreshing, stopRefreshing} from './refresh';

/** Somebody who only looks at the time needs no fresh data; in milliseconds. */
const REFRESH_DELAY = 2000;

/** Keeps the store told whether the app is in front, for the whole run. */
export const followLifeState = () => onLifeState(state => store.dispatch(appSetBackgroundAction(state)));

/** The app has come to the front or left it. */
export function lifeStateChanged() {
  const isActive = utils.isAppForeground();
  if (isActive) {
    startRefreshing();
    followConnection();
    setTimeout(() => utils.isAppForeground() && refreshNow(), REFRESH_DELAY);
  } else {
    stopRefreshing();
    unfollowConnection();
    clearPictureMemory();
  }
  if (utils.getApiDebugSettings().isLoggingErrorsEnabled)
    void utils.logger({data: `App FG/BG: ${isActive ? 'Restored' : 'Minified'}`});
}
