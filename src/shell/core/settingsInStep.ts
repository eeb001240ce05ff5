import {hasUnsentSettings} from '#/store/session/accountSettings';
import {userSettingsRequestAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {utils} from '#/utils';

/** All devices of a user start their uploads at different moments; in milliseconds. */
const uploadDelay = () => 5000 + Math.floor(Math.random() * 20_001);

let upload: ReturnType<typeof setTimeout> | undefined;

/** Sends the settings that the user has chosen and his account doesn't know yet. */
export function syncUserSettings() {
  if (utils.loggedIn() && hasUnsentSettings(store.getState().app))
    store.dispatch(userSettingsRequestAction());
}

/** The same a while after a start. */
export function syncUserSettingsLater() {
  clearTimeout(upload);
  upload = setTimeout(syncUserSettings, uploadDelay());
}
