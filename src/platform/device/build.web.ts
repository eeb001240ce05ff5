/*
 * Takes the version from Expo's configuration and marks it "-dev" in development or under another
 * bundle id; an unset id counts as released.
 */
import Constants from 'expo-constants';
import type * as phone from './build';

export const isDebug: typeof phone.isDebug = () =>
  __DEV__ || (process.env.EXPO_PUBLIC_BUNDLE_ID ?? 'com.quorvin') !== 'com.quorvin';

export const installedVersion: typeof phone.installedVersion = () => Constants.expoConfig?.version ?? '';

export const getVersion: typeof phone.getVersion = () => installedVersion() + (isDebug() ? '-dev' : '');
