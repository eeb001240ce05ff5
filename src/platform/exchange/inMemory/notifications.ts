/*
 * Stands in for the phone's notifications with fixed answers: permission is refused, there is no
 * push token, listeners are dropped uncalled and nothing is shown.
 */
import type * as phone from '../notifications';

// A device whose user allows no notifications.

export const notificationsAllowed: typeof phone.notificationsAllowed = async () => false;
export const requestPushToken: typeof phone.requestPushToken = async () => null;
export const onNotification: typeof phone.onNotification = () => {};
export const onNotificationTap: typeof phone.onNotificationTap = () => {};
export const prepareNotifications: typeof phone.prepareNotifications = () => {};
export const showNotification: typeof phone.showNotification = async () => {};
