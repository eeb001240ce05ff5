import {Appearance} from 'react-native';

export const isDeviceDark = () => Appearance.getColorScheme() === 'dark';

/** Calls the listener when the device changes between light and dark; returns what ends this. */
export function onDeviceTheme(listener: (isDark: boolean) => void) {
  const subscription = Appearance.addChangeListener(({colorScheme}) => listener(colorScheme === 'dark'));
  return () => subscription.remove();
}
