import {Linking} from 'react-native';

/** Reports the link that started the app, if one did, and each that reaches it later; returns what ends this. */
export function onLink(listener: (link: string) => void) {
  let isOver = false;
  void Linking.getInitialURL().then(link => {
    if (link && !isOver) listener(link);
  });
  const subscription = Linking.addEventListener('url', ({url}) => listener(url));
  return () => {
    isOver = true;
    subscription.remove();
  };
}
