import {useEffect} from 'react';
import {endOf} from '#/store/endOf';
import {usePagedList} from '#/store/hooks/usePagedList';
import {
  notifsDelRequestAction,
  notifsListRequestAction,
  notifsListSuccessAction,
  notifsReadRequestAction,
  notifsUnreadRequestAction,
} from '#/store/slices/notifications';
import {store} from '#/store/store';
import type {NotificationItem} from '#/types/notifications';
import {utils} from '#/utils';
import {without, withRead} from './notificationList';

const held = () => store.getState().notifications.notifs_list_payload;

const askUnread = () => void store.dispatch(notifsUnreadRequestAction());

const report = (Action: 'read' | 'readAll' | 'remove' | 'removeAll') =>
  utils.eventReporter({analyticsEvent: 'NotifiCenterAction', data: {Action, Language: utils.getLang()}});

/** The entries of the notification center, page by page, and what can be done with them. */
export function useNotifications() {
  const list = usePagedList({
    held: ({notifications}) => notifications.notifs_list_payload,
    ask: page => notifsListRequestAction({page}),
  });
  useEffect(() => askUnread(), []);

  /** A deletion moves an entry up to the last page. The pages above it stay in place. */
  const loadAfter = (end: string) => {
    askUnread();
    if (end === 'accepted') list.renewEnd();
    else list.reload();
  };

  // The first page takes away all that an earlier visit has loaded, so nobody may be reading there when it comes.
  const firstPage = Math.ceil(list.rows.length / (list.list?.page || 1));
  return {
    ...list,
    rows: list.hasBegun ? list.rows : list.rows.slice(0, firstPage),
    total: list.list?.total ?? 0,
    refresh: () => {
      askUnread();
      list.refresh();
    },
    /** Marks one entry, or without one all of them. */
    markRead: (entry?: NotificationItem) => {
      const {items: loaded} = held();
      if (entry ? entry.read : loaded?.every(({read}) => read)) return;
      report(entry ? 'read' : 'readAll');
      const request = notifsReadRequestAction(entry ? {type: 'read', id: entry.id} : {type: 'read-all'});
      store.dispatch(notifsListSuccessAction(withRead(held(), entry?.id)));
      // Also after the screen was left: the mark on the bell follows.
      void endOf(request).then(loadAfter);
    },
    /** Deletes one entry, or without one all of them. */
    remove: async (entry?: NotificationItem) => {
      report(entry ? 'remove' : 'removeAll');
      const request = notifsDelRequestAction(entry ? {type: 'delete', id: entry.id} : {type: 'delete-all'});
      const end = await endOf(request);
      if (end === 'accepted') store.dispatch(notifsListSuccessAction(without(held(), entry?.id)));
      loadAfter(end);
    },
  };
}
