import {getPlatform} from '#/platform/device/device';
import {settings} from '#/settings';
import type {RootState} from '../store';

// This device and its connection to the server.

export const isInFront = ({app}: RootState) => app.app_state === 'active';

/** The main server's base address: the one chosen on the developer screen, else production. */
export const apiUrl = ({app}: RootState): string => app.api_url || settings.servers.main;

/** The device's name for the analytics; those of iPhones end in "A". */
export function analyticsToken({app: {device_token}}: RootState) {
  if (!device_token) return '';
  return getPlatform() === 'ios' ? `${device_token}A` : device_token;
}

/** Which variant of a text the server gave this device. */
export const textVariant = ({app}: RootState, key: string) => app.init_response_data?.appDictIds?.[key] ?? '';

export const isMigrated = ({app}: RootState) => app.is_migrated ?? false;
export const isDebugLoggingEnabled = ({app}: RootState) => app.analytics_button ?? false;
