import {Linking} from 'react-native';
import {wasRestarted} from '../device/restart';

/** Reports the link that started the app, if one did, and each that reaches it later; returns what ends this. */
export function onLink(listener: (link: string) => void) {
  let isOver = false;
  // After a restart the system still names the link that had opened the app.
  void Promise.all([Linking.getInitialURL(), wasRestarted()]).then(([link, isOld]) => {
    if (link && !isOld && !isOver) listener(link);
  });
  const subscription = Linking.addEventListener('url', ({url}) => listener(url));
  return () => {
    isOver = true;
    subscription.remove();
  };
}
