import {call, put, select} from 'typed-redux-saga';
import {transformNotifParamsResponse} from '#/api/client/serverData';
import * as api from '#/api/notifications';
import {settingsNotifParamsAction} from '#/store/slices/app';
import * as notifs from '#/store/slices/notifications';
import type {RootState} from '#/store/store';
import type {NotificationPage} from '#/types/notifications';
import {utils} from '#/utils';
import {ask, plain, worker} from './worker';

const held = ({notifications}: RootState) => notifications.notifs_list_payload;
const pushSettings = ({app}: RootState) => app.notif_params;

/** The held entries with one more page; page 1 begins anew. */
export const withNotifications = (list: Partial<NotificationPage>, answer: NotificationPage, page: number) =>
  page === 1 || !list.items ? answer : {...answer, items: utils.uniqueById([...list.items, ...answer.items])};

const list = worker(notifs.notifsListRequestAction, notifs.notifsListErrorAction, function* ({page}) {
  const data = yield* ask(api.getNotifCenterList, {page});
  return notifs.notifsListSuccessAction(withNotifications(yield* select(held), data, page));
});

const settings = worker(
  notifs.notifsNewsSettingsRequestAction,
  notifs.notifsNewsSettingsErrorAction,
  function* (params) {
    if (Object.keys(params).length) {
      const saved = yield* call(api.savePushSettings, params);
      return saved.ok ? notifs.notifsNewsSettingsSuccessAction() : notifs.notifsNewsSettingsErrorAction();
    }
    const before = yield* select(pushSettings);
    const answer = yield* call(api.getPushSettings);
    if (!answer.ok) return notifs.notifsNewsSettingsErrorAction();
    // What the user has changed since the question is newer than its answer.
    if ((yield* select(pushSettings)) === before)
      yield* put(settingsNotifParamsAction(transformNotifParamsResponse(answer.data)));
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
