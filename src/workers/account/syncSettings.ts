import type {Action} from 'redux';
import {call, put, select} from 'typed-redux-saga';
import {userSettings} from '#/api/account';
import {appStart} from '#/api/start';
import {isDeviceDark} from '#/platform/device/colorScheme';
import {exportedSettings, soundSettings, withOwnSettings} from '#/store/session/accountSettings';
import {appReducerMassImport} from '#/store/slices/app';
import * as user from '#/store/slices/user';
import type {RootState} from '#/store/store';
import type {ExportedSettings} from '#/types/settings';
import {recordOf} from '../checks/recordOf';
import {oneByOne} from '../oneByOne';
import {ownChanges} from '../ownChanges';
import {ask, refusal, worker} from '../worker';

type AppState = RootState['app'];
type Settings = Partial<ExportedSettings>;

const appState = ({app}: RootState) => app;

/** Where the theme follows the system, another device's system says nothing of this one. */
const withOwnTheme = (settings: Settings): Settings =>
  settings.style_params?.system_theme
    ? {...settings, style_params: {...settings.style_params, dark_theme: isDeviceDark()}}
    : settings;

/** Takes over the account's settings, but for what the user has chosen here and the account doesn't know yet. */
export function settingsReceived(app: AppState, answer: Settings): Action {
  const newest = soundSettings(answer);
  return appReducerMassImport({
    ...withOwnTheme(withOwnSettings(app, newest)),
    known_settings: {...(app.known_settings ?? exportedSettings(app)), ...newest},
  });
}

/** The account once no upload is on its way. */
const readAccount = ownChanges.settings.settled(appStart);
const saveSettings = ownChanges.settings.noting(oneByOne(userSettings, () => 0));

/** The whole record travels, so another phone's choices must be in it: the start's answer alone brings them. */
export function* sendSettings() {
  const {client, settings} = recordOf(yield* ask(readAccount, {}));
  // An account may have no settings yet. An answer that says nothing of the user at all must not pass for that.
  if (!client && !settings) throw refusal;
  yield* put(settingsReceived(yield* select(appState), settings ?? {}));
  const app = yield* select(appState);
  const sent = exportedSettings(app);
  const record = withOwnSettings(app, settings ?? {});
  yield* ask(saveSettings, record);
  // What was chosen while it was on its way is still to be sent.
  const now = yield* select(appState);
  yield* put(settingsReceived({...now, known_settings: sent}, record));
}

export const upload = worker(user.userSettingsRequestAction, user.userSettingsErrorAction, function* () {
  yield* call(sendSettings);
  return user.userSettingsSuccessAction();
});
