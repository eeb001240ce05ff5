import {onLifeState} from '#/platform/device/lifeState';
import {appSetBackgroundAction} from '#/store/slices/app';
import {store} from '#/store/store';

/** Keeps the store told whether the app is in front, for the whole run. */
export const followLifeState = () => onLifeState(state => store.dispatch(appSetBackgroundAction(state)));

/** The app has come to the front or left it. */
export function lifeStateChanged() {}
