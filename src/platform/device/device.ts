import {Dimensions, Platform, StatusBar} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

/** The browser preview counts as an iPhone. */
export const getPlatform = (): 'android' | 'ios' => (Platform.OS === 'android' ? 'android' : 'ios');

type Size = {width: number; height: number};

export const windowSize = (): Size => Dimensions.get('window');

export const getStatusBarHeight = () =>
  getPlatform() === 'android' ? (StatusBar.currentHeight ?? 0) : (initialWindowMetrics?.insets.top ?? 0);

/** The height of Android's navigation bar; 0 where there is none. */
export function getNavigationBarHeight() {
  if (getPlatform() === 'ios') return 0;
  const hidden = Dimensions.get('screen').height - windowSize().height - getStatusBarHeight();
  return Math.max(0, initialWindowMetrics?.insets.bottom || hidden);
}

type ScreenMetrics = Size & {
  platform: 'android' | 'ios';
  /** Of the window at the start; either may be unknown. */
  frameHeight?: number;
  bottomInset?: number;
  statusBarHeight: number;
  navigationBarHeight: number;
};

/** What is known of the screen and of the system's bars on it. */
export const screenMetrics = (): ScreenMetrics => ({
  platform: getPlatform(),
  ...windowSize(),
  frameHeight: initialWindowMetrics?.frame.height,
  bottomInset: initialWindowMetrics?.insets.bottom,
  statusBarHeight: getStatusBarHeight(),
  navigationBarHeight: getNavigationBarHeight(),
});
