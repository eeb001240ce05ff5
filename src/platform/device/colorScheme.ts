import {Appearance} from 'react-native';

export const isDeviceDark = () => Appearance.getColorScheme() === 'dark';

/** Reports now and at each change whether the device is dark; returns what ends this. */
export function onDeviceTheme(listener: (isDark: boolean) => void) {
  listener(isDeviceDark());
  const subscription = Appearance.addChangeListener(({colorScheme}) => listener(colorScheme === 'dark'));
  return () => subscription.remove();
}
