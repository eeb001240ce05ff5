import type {Action} from 'redux';
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/notifications';
import {transformNotifParamsResponse} from '#/client/serverData';
import {hasUnsentPushes, withOwnPushes} from '#/store/accountSettings';
import {appReducerMassImport, appReducerSetParam} from '#/store/slices/app';
import type {RootState} from '#/store/store';
import type {NotifParams, PushSettings} from '#/types/notifications';
import {oneByOne} from './accountTurn';
import {ownChanges} from './ownChanges';
import {partOf} from './recordOf';
import {ask, refusal} from './worker';

type AppState = RootState['app'];
type Params = Partial<NotifParams>;

const appState = ({app}: RootState) => app;

const taken = (app: AppState, newest: Params): Action =>
  appReducerMassImport({
    notif_params: withOwnPushes(app, newest),
    known_notif_params: newest,
    sent_notif_params: null,
  });

const isFilled = (answer: PushSettings | null) => partOf(answer).main != null;

/**
 * Takes over the account's push settings, but for what the user has chosen here and the account doesn't know yet. An
 * answer without settings changes nothing.
 */
export const pushSettingsReceived = (app: AppState, answer: PushSettings | null) =>
  isFilled(answer) && taken(app, transformNotifParamsResponse(answer!));

/** As they are once no change is on its way: an older answer would undo it. */
export const readPushSettings = ownChanges.pushSettings.settled(api.getPushSettings);
const save = ownChanges.pushSettings.noting(oneByOne(api.savePushSettings, () => 0));

/** The whole record travels, so another phone's choices must be in it. */
export function* savePushSettings() {
  const answer = yield* ask(readPushSettings);
  if (!isFilled(answer)) throw refusal;
  const newest = transformNotifParamsResponse(answer);
  yield* put(taken(yield* select(appState), newest));
  const app = yield* select(appState);
  if (!hasUnsentPushes(app)) return;
  const sent = app.notif_params;
  const record = withOwnPushes(app, newest);
  yield* put(appReducerSetParam({key: 'sent_notif_params', value: sent}));
  yield* ask(save, record);
  const now = yield* select(appState);
  yield* put(taken({...now, known_notif_params: sent, sent_notif_params: null}, record));
}
