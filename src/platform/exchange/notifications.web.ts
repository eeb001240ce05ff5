import type * as phone from './notifications';

export const notificationsAllowed: typeof phone.notificationsAllowed = async () =>
  typeof Notification !== 'undefined' && Notification.permission === 'granted';

/** The servers push to phones only. */
export const requestPushToken: typeof phone.requestPushToken = async () => null;

export const openingNotification: typeof phone.openingNotification = () => null;

export const showNotification: typeof phone.showNotification = async ({title, message, data}) => {
  if (await notificationsAllowed()) new Notification(title, {body: message, data});
};
