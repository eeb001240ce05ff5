import {useEffect, useEffectEvent, useState} from 'react';
import {useAppSelector} from '#/store/hooks';
import {onRequestEnd} from '#/store/requestEnds';
import {
  notifsDelRequestAction,
  notifsListRequestAction,
  notifsListSuccessAction,
  notifsReadRequestAction,
  notifsUnreadRequestAction,
} from '#/store/slices/notifications';
import {store} from '#/store/store';
import {useOwnRequest} from '#/store/useOwnRequest';
import type {NotificationItem} from '#/types/notifications';
import {utils} from '#/utils';
import {without, withRead} from './notificationList';

const none: NotificationItem[] = [];
const held = () => store.getState().notifications.notifs_list_payload;

const report = (Action: 'read' | 'readAll' | 'remove' | 'removeAll') =>
  utils.eventReporter({analyticsEvent: 'NotifiCenterAction', data: {Action, Language: utils.getLang()}});

/** The entries of the notification center, page by page, and what can be done with them. */
export function useNotifications() {
  const list = useAppSelector(({notifications}) => notifications.notifs_list_payload);
  const {items = none, page = 1, pages = 0, total = 0} = list;
  const {state, isRunning, send} = useOwnRequest();
  const more = useOwnRequest();
  const [isPulled, setPulled] = useState(false);

  const load = (wanted = 1) => {
    store.dispatch(notifsUnreadRequestAction());
    send(notifsListRequestAction({page: wanted}), () => setPulled(false));
  };
  const loadMore = () => {
    if (page < pages && !more.isRunning) more.send(notifsListRequestAction({page: page + 1}));
  };
  const begin = useEffectEvent(() => load());
  useEffect(() => begin(), []);

  /** The last page is asked for again, since a deletion moves an entry up to it. The pages above it stay in place. */
  const loadAfter = (end: string) => load(end === 'accepted' ? held().page : 1);

  return {
    items,
    total,
    /** The list is the server's, of this visit. */
    isFresh: state === 'accepted',
    hasFailed: state === 'refused' || (more.state === 'refused' && page < pages),
    isLoading: isRunning,
    isPaging: more.isRunning,
    isPulled,
    hasMore: page < pages,
    tryAgain: () => (state === 'refused' ? load() : loadMore()),
    refresh: () => {
      setPulled(true);
      load();
    },
    loadMore,
    /** Marks one entry, or without one all of them. */
    markRead: (entry?: NotificationItem) => {
      const {items: loaded} = held();
      if (entry ? entry.read : loaded?.every(({read}) => read)) return;
      report(entry ? 'read' : 'readAll');
      const request = notifsReadRequestAction(entry ? {type: 'read', id: entry.id} : {type: 'read-all'});
      // Also after the screen was left: the mark on the bell follows.
      onRequestEnd(request, loadAfter);
      store.dispatch(notifsListSuccessAction(withRead(held(), entry?.id)));
      store.dispatch(request);
    },
    /** Deletes one entry, or without one all of them. */
    remove: (entry?: NotificationItem) => {
      const request = notifsDelRequestAction(entry ? {type: 'delete', id: entry.id} : {type: 'delete-all'});
      onRequestEnd(request, end => {
        if (end === 'accepted') store.dispatch(notifsListSuccessAction(without(held(), entry?.id)));
        loadAfter(end);
      });
      store.dispatch(request);
      report(entry ? 'remove' : 'removeAll');
    },
  };
}
