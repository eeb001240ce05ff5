import {Linking} from 'react-native';
import {wasRestarted} from '../device/restart';
import {hasPassed} from '../running/timing';

type Listener = (link: string) => void;

/** A link may reach the run while its window is still being made, which then names it, too; in milliseconds. */
const MAKING = 5000;

const listeners = new Set<Listener>();
const last = {link: '', at: 0};

/** Reports the link that started the app, if one did, and each that reaches it later; returns what ends this. */
export function onLink(listener: Listener) {
  // After a restart the system still names the link that had opened the app.
  void Promise.all([Linking.getInitialURL(), wasRestarted()]).then(([link, isOld]) => {
    if (link && !isOld && listeners.has(listener)) listener(link);
  });
  return onLaterLink(listener);
}

/** Reports each link that reaches the app from now on; returns what ends this. */
export function onLaterLink(listener: Listener) {
  const subscription = Linking.addEventListener('url', ({url}) => {
    Object.assign(last, {link: url, at: Date.now()});
    listener(url);
  });
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    subscription.remove();
  };
}

/**
 * Reports the link for which Android has made a new window: the run goes on when its window has been swiped away, and
 * hears nothing of such a link.
 */
export async function reportLinkOfWindow() {
  const link = await Linking.getInitialURL();
  if (!link || (link === last.link && !hasPassed(MAKING, last.at))) return;
  listeners.forEach(listener => listener(link));
}
