import isEqual from 'fast-deep-equal';
import type {Action} from 'redux';
import {transformNotifParamsResponse} from '#/client/serverData';
import {appReducerSetParam, settingsNotifParamsAction} from '#/store/slices/app';
import type {RootState} from '#/store/store';
import type {NotifParams, PushSettings} from '#/types/notifications';
import {utils} from '#/utils';

type AppState = RootState['app'];

/** Whether the user has chosen pushes or news languages that the account doesn't know yet, as after a change offline. */
export const hasUnsavedPushSettings = ({notif_params, saved_notif_params}: AppState) =>
  saved_notif_params !== null && !isEqual(notif_params, saved_notif_params);

export const pushSettingsSaved = (value: Partial<NotifParams>) =>
  appReducerSetParam({key: 'saved_notif_params', value: utils.loggedIn() ? value : null});

/** Takes over the account's push settings, unless those of the device are newer. */
export function pushSettingsReceived(app: AppState, answer: PushSettings): Action[] {
  if (hasUnsavedPushSettings(app)) return [];
  const value = transformNotifParamsResponse(answer);
  return [settingsNotifParamsAction(value), pushSettingsSaved(value)];
}
