import {savedRecord} from '../phone';
import type {Platform} from './nativeSources';

/** The file with the saved state. */
export const STATE = 'file:///documents/storage/persist%253Aroot.json';

/** Copies of the portfolios are kept in Dropbox. */
const pro = JSON.stringify({backup_params: {bkp_dropbox: true}});

/** What outlives the app: a restart finds it as the app left it. */
export function createDevice(platform: Platform) {
  return {
    platform,
    isOnline: true,
    isDark: false,
    /** The system mirrors every layout from the next start on. */
    isRTL: false,
    /** The link that the user opened the app with. */
    link: null as string | null,
    /** By address; folders exist by their files. The app has run before. */
    files: new Map([[STATE, JSON.stringify({...JSON.parse(savedRecord()), pro})]]),
    secrets: new Map([['dropbox_5f_token', '=token0']]),
    /** What the app keeps in the user's iCloud, by name. */
    cloud: new Map<string, string>(),
    /** What the app has asked the system and the analytics services for, in words. */
    asked: [] as string[],
  };
}
export type Device = ReturnType<typeof createDevice>;

/** As the system describes the connection. */
export const connectionOf = ({isOnline}: Device) => ({
  type: isOnline ? 'wifi' : 'none',
  isConnected: isOnline,
  isInternetReachable: null,
  details: null,
});

export const screenSize = {width: 392, height: 851};
export const insets = {top: 24, right: 0, bottom: 24, left: 0};
