import * as Notifications from 'expo-notifications';
import {getPlatform} from './device';

/** Whether the system lets the app show notifications. */
export async function notificationsAllowed() {
  const {granted, ios} = await Notifications.getPermissionsAsync();
  return granted || Boolean(ios?.allowsAlert || ios?.allowsDisplayInNotificationCenter);
}

export type LocalNotification = {
  title: string;
  message: string;
  /** Comes back when the user taps it. */
  data: Record<string, unknown>;
};

const CHANNEL = 'quorvin_channel';

/** Shows a notification at once. */
export async function showNotification({title, message, data}: LocalNotification) {
  await Notifications.scheduleNotificationAsync({
    content: {title, body: message, data, sound: true},
    trigger: getPlatform() === 'android' ? {channelId: CHANNEL} : null,
  });
}
