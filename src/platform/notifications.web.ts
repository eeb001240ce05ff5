/*
 * Notifications by the browser's own Notification API: showing one checks the permission first and
 * does nothing without it.
 */
import type * as phone from './notifications';

export const notificationsAllowed: typeof phone.notificationsAllowed = async () =>
  typeof Notification !== 'undefined' && Notification.permission === 'granted';

export const showNotification: typeof phone.showNotification = async ({title, message, data}) => {
  if (await notificationsAllowed()) new Notification(title, {body: message, data});
};
