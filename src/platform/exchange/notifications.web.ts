/*
 * Shows notifications through the browser's own `Notification`, provided that permission has been
 * granted already, since nothing here asks for it. Listeners for arrivals and taps are never
 * called.
 */
import type * as phone from './notifications';

/**
 * Where a browser has no `Notification`, reading its permission would throw; `typeof` does not.
 */
export const notificationsAllowed: typeof phone.notificationsAllowed = async () =>
  typeof Notification !== 'undefined' && Notification.permission === 'granted';

/** The servers push to phones only. */
export const requestPushToken: typeof phone.requestPushToken = async () => null;

export const onNotification: typeof phone.onNotification = () => {};
export const onNotificationTap: typeof phone.onNotificationTap = () => {};
export const prepareNotifications: typeof phone.prepareNotifications = () => {};

export const showNotification: typeof phone.showNotification = async ({title, message, picture, data}) => {
  if (await notificationsAllowed()) new Notification(title, {body: message, icon: picture, data});
};
