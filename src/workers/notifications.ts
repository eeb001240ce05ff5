import {put, select} from 'typed-redux-saga';
import * as api from '#/api/notifications';
import * as notifs from '#/store/slices/notifications';
import type {RootState} from '#/store/store';
import {together} from '#/store/together';
import {ownChanges} from './ownChanges';
import {joinPages} from './pages';
import {pushSettingsReceived, pushSettingsSaved} from './pushSettings';
import {recordsOf} from './recordOf';
import {ask, plain, worker} from './worker';

const held = ({notifications}: RootState) => notifications.notifs_list_payload;
const appState = ({app}: RootState) => app;

const list = worker(notifs.notifsListRequestAction, notifs.notifsListErrorAction, function* ({page}) {
  const data = yield* ask(api.getNotifCenterList, {page});
  const {items} = yield* select(held);
  return notifs.notifsListSuccessAction({...data, items: joinPages(items, recordsOf(data.items), page)});
});

const savePushSettings = ownChanges.pushSettings.noting(api.savePushSettings);
const settings = worker(
  notifs.notifsNewsSettingsRequestAction,
  notifs.notifsNewsSettingsErrorAction,
  function* (params) {
    if (Object.keys(params).length) {
      yield* ask(savePushSettings, params);
      yield* put(pushSettingsSaved(params));
      return notifs.notifsNewsSettingsSuccessAction();
    }
    const before = yield* select(appState);
    const answer = yield* ask(api.getPushSettings);
    const now = yield* select(appState);
    // What the user has changed since the question is newer than its answer.
    if (now.notif_params === before.notif_params) yield* put(together(pushSettingsReceived(now, answer)));
    return notifs.notifsNewsSettingsSuccessAction();
  },
);

export const latest = [
  list,
  plain(notifs, 'notifsUnread', api.getUnreadNotifs),
  plain(notifs, 'notifsDel', api.notifsDel),
  settings,
];

/** Held while offline and then sent one after another, so none may take another's place. */
export const every = [plain(notifs, 'notifsRead', api.notifsMarkRead)];
