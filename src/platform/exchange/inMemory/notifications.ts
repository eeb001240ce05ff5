import type * as phone from '../notifications';

// A device whose user allows no notifications.

export const notificationsAllowed: typeof phone.notificationsAllowed = async () => false;
export const requestPushToken: typeof phone.requestPushToken = async () => null;
export const openingNotification: typeof phone.openingNotification = () => null;
export const showNotification: typeof phone.showNotification = async () => {};
