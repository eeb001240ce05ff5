import type {Action} from 'redux';
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/notifications';
import {transformNotifParamsResponse} from '#/client/serverData';
import {withOwnPushes} from '#/store/accountSettings';
import {appReducerMassImport} from '#/store/slices/app';
import type {RootState} from '#/store/store';
import type {NotifParams, PushSettings} from '#/types/notifications';
import {oneByOne} from './accountTurn';
import {ownChanges} from './ownChanges';
import {ask} from './worker';

type AppState = RootState['app'];
type Params = Partial<NotifParams>;

const appState = ({app}: RootState) => app;

const taken = (app: AppState, newest: Params): Action =>
  appReducerMassImport({notif_params: withOwnPushes(app, newest), known_notif_params: newest});

/** Takes over the account's push settings, but for what the user has chosen here and the account doesn't know yet. */
export const pushSettingsReceived = (app: AppState, answer: PushSettings) =>
  taken(app, transformNotifParamsResponse(answer));

const save = ownChanges.pushSettings.noting(oneByOne(api.savePushSettings, () => 0));

/** The whole record travels, so another phone's choices must be in it. */
export function* savePushSettings() {
  const newest = transformNotifParamsResponse(yield* ask(api.getPushSettings));
  const app = yield* select(appState);
  const record = withOwnPushes(app, newest);
  yield* ask(save, record);
  const now = yield* select(appState);
  yield* put(taken({...now, known_notif_params: app.notif_params}, record));
}
