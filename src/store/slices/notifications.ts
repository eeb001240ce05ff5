/*
 * Holds the notification list, the unread mark and the flags of the requests to list, check, read,
 * delete and configure notifications. Handlers from `kind` follow each request under its prefix.
 * Signing out or deleting the user lays `told` over the state, which puts the list and the unread
 * mark back to their starting values and leaves the request flags as they are.
 */
import type {NotificationPage, NotifParams} from '#/types/notifications';
import {queued} from '../core/queued';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

type NotificationList = Partial<NotificationPage>;

export const notifsListRequestAction = action('NOTIFS_LIST_REQUEST', 'notifs_list_data')<{page: number}>();
export const notifsListSuccessAction = action(
  'NOTIFS_LIST_SUCCESS',
  'notifs_list_payload',
)<NotificationList>();
export const notifsListErrorAction = signal('NOTIFS_LIST_ERROR');

export const notifsUnreadRequestAction = signal('NOTIFS_UNREAD_REQUEST');
export const notifsUnreadSuccessAction = action('NOTIFS_UNREAD_SUCCESS', 'notifs_unread_payload')<boolean>();
export const notifsUnreadErrorAction = signal('NOTIFS_UNREAD_ERROR');

/**
 * `id?: undefined` lets code read `id` before checking `type`, while a `read-all` that carries a
 * number is still a type error.
 */
type Read = {type: 'read'; id: number} | {type: 'read-all'; id?: undefined};
export const notifsReadRequestAction = queued(action('NOTIFS_READ_REQUEST', 'notifs_read_data')<Read>());
export const notifsReadSuccessAction = signal('NOTIFS_READ_SUCCESS');
export const notifsReadErrorAction = signal('NOTIFS_READ_ERROR');

/**
 * Built like `Read`: a single deletion needs its id, and `delete-all` rules one out. Unlike
 * reading, the request isn't wrapped in `queued`.
 */
type Deletion = {type: 'delete'; id: number} | {type: 'delete-all'; id?: undefined};
export const notifsDelRequestAction = action('NOTIFS_DEL_REQUEST', 'notifs_del_data')<Deletion>();
export const notifsDelSuccessAction = signal('NOTIFS_DEL_SUCCESS');
export const notifsDelErrorAction = signal('NOTIFS_DEL_ERROR');

/** With nothing the settings are fetched, otherwise saved. */
export const notifsNewsSettingsRequestAction = action('NOTIFS_NEWS_SETTINGS_REQUEST', 'news_settings_data')<
  Partial<NotifParams>
>();
export const notifsNewsSettingsSuccessAction = signal('NOTIFS_NEWS_SETTINGS_SUCCESS');
export const notifsNewsSettingsErrorAction = signal('NOTIFS_NEWS_SETTINGS_ERROR');

/** Much of it may concern the signed-in user. */
const told = {
  notifs_list_payload: {} as NotificationList,
  /** There are unread notifications. */
  notifs_unread_payload: false,
};

/**
 * Spreading `told` here makes the starting values and those after signing out the same. A new
 * field with the user's data belongs in `told`, or it would outlive the session.
 */
const initialState = {
  ...told,
  ...idle('notifs_list'),
  ...idle('notifs_unread'),
  ...idle('notifs_read'),
  ...idle('notifs_del'),
  ...idle('news_settings'),
};
export type NotificationsState = typeof initialState;

const kind = requestKind<NotificationsState>();

export const NotificationsReducer = reducer(initialState, {
  ...kind(notifsListSuccessAction, 'notifs_list'),
  ...kind(notifsUnreadSuccessAction, 'notifs_unread'),
  ...kind(notifsReadSuccessAction, 'notifs_read'),
  ...kind(notifsDelSuccessAction, 'notifs_del'),
  ...kind(notifsNewsSettingsSuccessAction, 'news_settings'),

  // Whoever only has to sign in again reads on.
  LOGOUT_SUCCESS: state => ({...state, ...told}),
  // With a loaded page and the unread mark true, this leaves an empty list and false.
  USER_DELETE_SUCCESS: state => ({...state, ...told}),
});
