import type {Action} from 'redux';
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/notifications';
import {transformNotifParamsResponse} from '#/client/serverData';
import {withPicked} from '#/model/pushTopics';
import {withChoices} from '#/store/session/withChoices';
import {appReducerMassImport, appReducerSetParam} from '#/store/slices/app';
import type {RootState} from '#/store/store';
import type {NotifParams, PushSettings} from '#/types/notifications';
import {utils} from '#/utils';
import {partOf} from '../checks/recordOf';
import {oneByOne} from '../oneByOne';
import {ownChanges} from '../ownChanges';
import {ask, refusal} from '../worker';

type AppState = RootState['app'];

const appState = ({app}: RootState) => app;

/** An answer without settings changes nothing. */
export const saysPushes = (answer: PushSettings | null | undefined): answer is PushSettings =>
  partOf(answer).main != null;

/** What was chosen since the sign-in, laid over the account's. */
function withOwnPushes(newest: NotifParams, {notif_params, known_pushes}: AppState) {
  const laid = withChoices<Partial<NotifParams>>(newest, notif_params, known_pushes);
  return {...laid, topics: withPicked(newest.topics, known_pushes?.topics, notif_params.topics)};
}

/**
 * Takes over the account's push settings, unless the user has changed them here and the account doesn't know it yet. Those
 * that he found when he signed in weren't his: of them only his changes count.
 */
export function pushSettingsReceived(app: AppState, answer: PushSettings): Action | null {
  if (app.has_unsent_pushes && !app.known_pushes) return null;
  const newest = transformNotifParamsResponse(answer);
  return appReducerMassImport({
    notif_params: app.has_unsent_pushes ? withOwnPushes(newest, app) : newest,
    known_pushes: null,
  });
}

/** As they are once no change is on its way: an older answer would undo it. */
export const readPushSettings = ownChanges.pushSettings.settled(api.getPushSettings);
const save = ownChanges.pushSettings.noting(oneByOne(api.savePushSettings, () => 0));

/** The whole record is saved, so the account's must have come before. */
function* awaitPushSettings() {
  if (!utils.loggedIn() || !(yield* select(appState)).known_pushes) return;
  const answer = yield* ask(readPushSettings);
  if (!saysPushes(answer)) throw refusal;
  const change = pushSettingsReceived(yield* select(appState), answer);
  if (change) yield* put(change);
}

export function* savePushSettings() {
  yield* call(awaitPushSettings);
  const {notif_params} = yield* select(appState);
  yield* ask(save, notif_params);
  // What was changed while they were on their way is still to be sent.
  const now = yield* select(appState);
  if (now.notif_params === notif_params)
    yield* put(appReducerSetParam({key: 'has_unsent_pushes', value: false}));
}
