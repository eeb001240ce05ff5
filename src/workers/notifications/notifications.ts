/*
 * Fetches pages of notifications, reads or saves the push settings, and sends deletions and read
 * marks to the server. Answers to the two fetches are checked before they reach the store, and a
 * page is joined to the list held there. Deletions and read marks pass through noting, which
 * records them in ownChanges with the moment of their acceptance, so that an answer asked for
 * earlier can be told to be out of date.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/notifications';
import * as notifs from '#/store/slices/notifications';
import type {RootState} from '#/store/store';
import {utils} from '#/utils';
import {recordOf, recordsOf} from '../checks/recordOf';
import {ownChanges} from '../ownChanges';
import {joinPages} from '../pages';
import {tellingFailure} from '../tellUser';
import {ask, plain, refusal, worker} from '../worker';
import {pushSettingsReceived, readPushSettings, savePushSettings, saysPushes} from './pushSettings';

const held = ({notifications}: RootState) => notifications.notifs_list_payload;
const appState = ({app}: RootState) => app;

const list = worker(notifs.notifsListRequestAction, notifs.notifsListErrorAction, function* ({page}) {
  const reader = utils.getUserId();
  const data = recordOf(yield* ask(api.getNotifCenterList, {page}));
  // The device asks, but much of the answer concerns the user, who may have left meanwhile.
  if (utils.getUserId() !== reader) throw refusal;
  // Selected after the answer, so that the page joins the list as it is by now.
  const {items} = yield* select(held);
  return notifs.notifsListSuccessAction({...data, items: joinPages(items, recordsOf(data.items), page)});
});

const settings = worker(
  notifs.notifsNewsSettingsRequestAction,
  notifs.notifsNewsSettingsErrorAction,
  function* (params) {
    // {} asks for the settings; params with a key ask for a save, which takes its record from the
    // store.
    if (Object.keys(params).length) {
      yield* call(savePushSettings);
      return notifs.notifsNewsSettingsSuccessAction();
    }
    const answer = yield* ask(readPushSettings);
    if (!saysPushes(answer)) return notifs.notifsNewsSettingsErrorAction();
    const change = pushSettingsReceived(yield* select(appState), answer);
    // There is no change when unsent choices stand here without known_pushes. The request still
    // succeeds, and the device keeps what was chosen.
    if (change) yield* put(change);
    return notifs.notifsNewsSettingsSuccessAction();
  },
);

export const latest = [list, plain(notifs, 'notifsUnread', api.getUnreadNotifs, answer => answer === true)];

const {noting} = ownChanges.notifications;

// What the user does: none of it may take another's place.
export const every = [
  settings,
  plain(notifs, 'notifsDel', tellingFailure(noting(api.notifsDel))),
  plain(notifs, 'notifsRead', noting(api.notifsMarkRead)),
];
