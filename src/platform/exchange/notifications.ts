import {File, Paths} from 'expo-file-system';
import * as Notifications from 'expo-notifications';
import {getPlatform} from '../device/device';
import {limitedTimeExec} from '../running/timing';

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

/** What the user sees of a notification, and what it carries along. */
type NotificationContent = {
  title: string;
  message: string;
  /** Address of a picture. */
  picture?: string;
  /** Comes back when the user taps it. */
  data: Record<string, unknown>;
};

const contentOf = ({request: {content, trigger}}: Notifications.Notification): NotificationContent => {
  // What a push carries stands with its trigger on an iPhone.
  const pushed = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return {title: content.title ?? '', message: content.body ?? '', data: {...pushed, ...content.data}};
};

type Listener = (notification: NotificationContent) => void;

/** Calls the listener with each notification that arrives while the app is in front. */
export const onNotification = (listener: Listener) =>
  void Notifications.addNotificationReceivedListener(notification => listener(contentOf(notification)));

/** Calls the listener once for each notification that the user taps, also for the one that has opened the app. */
export function onNotificationTap(listener: Listener) {
  let last = '';
  function report(response: Notifications.NotificationResponse | null) {
    if (response?.actionIdentifier !== Notifications.DEFAULT_ACTION_IDENTIFIER) return;
    const {date, request} = response.notification;
    const tapped = `${request.identifier} ${date}`;
    // The one that has opened the app is kept by the system and may be reported, too.
    if (tapped === last) return;
    last = tapped;
    // An app that begins anew without having been closed would find it again.
    Notifications.clearLastNotificationResponse();
    listener(contentOf(response.notification));
  }
  Notifications.addNotificationResponseReceivedListener(report);
  report(Notifications.getLastNotificationResponse());
}

/** The app's channel on Android. */
const CHANNEL = 'quorvin_channel';
/** Those of earlier versions. */
const OLD_CHANNELS = ['default_chanel', 'sound-channel-id'];

async function createDefaultChannels() {
  if (getPlatform() !== 'android') return;
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'Quorvin channel',
    description: 'A Quorvin channel',
    importance: Notifications.AndroidImportance.HIGH,
    enableVibrate: true,
  });
  await Promise.all(OLD_CHANNELS.map(Notifications.deleteNotificationChannelAsync));
}

/** Takes the number from the app's icon. */
async function clearBadge() {
  if ((await Notifications.getBadgeCountAsync()) > 0) await Notifications.setBadgeCountAsync(0);
}

/** Sets up what notifications need; without it they are only less pretty, so nobody waits for it. */
export const prepareNotifications = () => void Promise.allSettled([createDefaultChannels(), clearBadge()]);

/** A picture as iPhones take it: from a file, which they then keep themselves. Without it the text is shown alone. */
async function attachmentsOf(picture?: string) {
  const url =
    picture &&
    (await limitedTimeExec({
      valueKey: 'uri',
      callback: () => File.downloadFileAsync(picture, Paths.cache, {idempotent: true}),
    }));
  return url ? [{identifier: null, url, type: null}] : undefined;
}

/** Shows a notification, as soon as its picture is there. */
export async function showNotification({title, message, picture, data}: NotificationContent) {
  const attachments = await attachmentsOf(picture);
  await Notifications.scheduleNotificationAsync({
    content: {title, body: message, data, sound: true, attachments},
    trigger: getPlatform() === 'android' ? {channelId: CHANNEL} : null,
  });
}
