import * as Notifications from 'expo-notifications';
import {getPlatform} from '../device/device';

// While the app is open the system asks what to show. On an iPhone the app itself shows the pushes that arrive then.
Notifications.setNotificationHandler({
  async handleNotification({request: {trigger}}) {
    const isPush = trigger !== null && 'type' in trigger && trigger.type === 'push';
    const isShown = getPlatform() === 'android' || !isPush;
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    };
  },
});

const isAllowed = ({granted, ios}: Notifications.NotificationPermissionsStatus) =>
  granted || Boolean(ios?.allowsAlert || ios?.allowsDisplayInNotificationCenter);

/** Whether the system lets the app show notifications. */
export const notificationsAllowed = async () => isAllowed(await Notifications.getPermissionsAsync());

/** Asks the user where the system has not yet done so, and gives the device's push token; null without one. */
export async function requestPushToken(): Promise<string | null> {
  try {
    const answer = await Notifications.requestPermissionsAsync();
    // Android also receives pushes that it may not show.
    if (getPlatform() === 'ios' && !isAllowed(answer)) return null;
    return (await Notifications.getDevicePushTokenAsync()).data;
  } catch {
    return null;
  }
}

export type LocalNotification = {
  title: string;
  message: string;
  /** Comes back when the user taps it. */
  data: Record<string, unknown>;
};

/** The notification that the user has tapped to open the app; null when it was opened otherwise. */
export function openingNotification(): LocalNotification | null {
  const content = Notifications.getLastNotificationResponse()?.notification.request.content;
  return content ? {title: content.title ?? '', message: content.body ?? '', data: content.data ?? {}} : null;
}

const CHANNEL = 'quorvin_channel';

/** Shows a notification at once. */
export async function showNotification({title, message, data}: LocalNotification) {
  await Notifications.scheduleNotificationAsync({
    content: {title, body: message, data, sound: true},
    trigger: getPlatform() === 'android' ? {channelId: CHANNEL} : null,
  });
}
