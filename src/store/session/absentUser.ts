/*
 * Sets the leaving user's unsent choices, offline queue and unfinished polls aside in
 * `absent_user`, under his id. It has to run while he is still signed in, since without a user id
 * it does nothing.
 */
import {appReducerSetParam} from '../slices/app';
import type {AbsentUser, AppState} from '../slices/appState';
import {store, type RootState} from '../store';
import {exportedSettings, hasUnsentSettings} from './accountSettings';
import {collectWork} from './keptWork';

/**
 * `known_settings` goes along as the base that shows which settings differ. With nothing unsent
 * the result is `{}`.
 */
const unsentChoices = (app: AppState): AbsentUser['choices'] => ({
  ...(hasUnsentSettings(app) && {
    ...exportedSettings(app),
    known_settings: app.known_settings,
  }),
  ...(app.has_unsent_pushes && {
    notif_params: app.notif_params,
    known_pushes: app.known_pushes,
    has_unsent_pushes: true,
  }),
});

const absentUser = (id: number, {app, offline, polls}: RootState): AbsentUser => ({
  id,
  choices: unsentChoices(app),
  queue: offline.queue,
  unfinished_polls: polls.unfinished_polls,
});

/** Right before the session ends: what the user's account doesn't know yet waits for him. */
export function setUserAside() {
  const {id} = store.getState().user.auth_payload ?? {};
  if (id === undefined) return;
  collectWork();
  store.dispatch(appReducerSetParam({key: 'absent_user', value: absentUser(id, store.getState())}));
}
