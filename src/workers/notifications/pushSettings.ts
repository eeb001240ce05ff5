import type {Action} from 'redux';
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/notifications';
import {transformNotifParamsResponse} from '#/client/serverData';
import {appReducerMassImport, appReducerSetParam} from '#/store/slices/app';
import type {RootState} from '#/store/store';
import type {PushSettings} from '#/types/notifications';
import {partOf} from '../checks/recordOf';
import {oneByOne} from '../oneByOne';
import {ownChanges} from '../ownChanges';
import {ask} from '../worker';

type AppState = RootState['app'];

const appState = ({app}: RootState) => app;

/** An answer without settings changes nothing. */
export const saysPushes = (answer: PushSettings | null | undefined): answer is PushSettings =>
  partOf(answer).main != null;

/** Takes over the account's push settings, unless the user has changed them here and the account doesn't know it yet. */
export const pushSettingsReceived = (app: AppState, answer: PushSettings): Action | null =>
  app.has_unsent_pushes ? null : appReducerMassImport({notif_params: transformNotifParamsResponse(answer)});

/** As they are once no change is on its way: an older answer would undo it. */
export const readPushSettings = ownChanges.pushSettings.settled(api.getPushSettings);
const save = ownChanges.pushSettings.noting(oneByOne(api.savePushSettings, () => 0));

export function* savePushSettings() {
  const {notif_params} = yield* select(appState);
  yield* ask(save, notif_params);
  // What was changed while they were on their way is still to be sent.
  const now = yield* select(appState);
  if (now.notif_params === notif_params)
    yield* put(appReducerSetParam({key: 'has_unsent_pushes', value: false}));
}
