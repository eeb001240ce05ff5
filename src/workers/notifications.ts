/*
 * Answers requests about notifications by calling the server and returning an action that carries
 * the outcome to the store. A page is joined to the list that the store holds, while push settings
 * are saved or fetched, as the request's params decide. The workers are exported in two groups,
 * because read marks must not replace one another.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/notifications';
import * as notifs from '#/store/slices/notifications';
import type {RootState} from '#/store/store';
import {joinPages} from './pages';
import {pushSettingsReceived, savePushSettings} from './pushSettings';
import {recordsOf} from './recordOf';
import {told} from './told';
import {ask, plain, worker} from './worker';

const held = ({notifications}: RootState) => notifications.notifs_list_payload;
const appState = ({app}: RootState) => app;

const list = worker(notifs.notifsListRequestAction, notifs.notifsListErrorAction, function* ({page}) {
  const data = yield* ask(api.getNotifCenterList, {page});
  const {items} = yield* select(held);
  return notifs.notifsListSuccessAction({...data, items: joinPages(items, recordsOf(data.items), page)});
});

const settings = worker(
  notifs.notifsNewsSettingsRequestAction,
  notifs.notifsNewsSettingsErrorAction,
  function* (params) {
    // Params with a key mean a save and {} means a fetch; the params themselves aren't handed on.
    if (Object.keys(params).length) {
      yield* call(savePushSettings);
      return notifs.notifsNewsSettingsSuccessAction();
    }
    const answer = yield* ask(api.getPushSettings);
    // The state is read after the answer, so it includes what was changed while that was on its
    // way.
    yield* put(pushSettingsReceived(yield* select(appState), answer));
    return notifs.notifsNewsSettingsSuccessAction();
  },
);

export const latest = [
  list,
  plain(notifs, 'notifsUnread', api.getUnreadNotifs),
  plain(notifs, 'notifsDel', told(api.notifsDel)),
  settings,
];

/** Held while offline and then sent one after another, so none may take another's place. */
export const every = [plain(notifs, 'notifsRead', api.notifsMarkRead)];
