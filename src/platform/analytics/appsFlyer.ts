import {Linking} from 'react-native';
import {getPlatform} from '../device/device';
import {loadAppsFlyer} from './phonePackages';

const ignore = () => {};

/**
 * Learns from which advertisement a user has come, and gets nothing else from the app. But on Android it sends on each
 * link that leads into the app, and that of a sign-in holds tokens: it rests until the app is started without one.
 */
export const appsFlyer = (devKey: string | undefined, appId: string | undefined) => ({
  isOn: Boolean(devKey && appId),
  async start() {
    if (!devKey || !appId) return;
    const service = await loadAppsFlyer();
    if (!service || (await Linking.getInitialURL())?.includes('://oauth')) return;
    const options = {
      devKey,
      appId,
      isDebug: false,
      timeToWaitForATTUserAuthorization: 10,
      onInstallConversionDataListener: true,
    };
    service.stop(false, ignore);
    service.initSdk(options, ignore, ignore);
  },
  /** To be called before a sign-in by a link begins. */
  async rest() {
    if (getPlatform() === 'android') (await loadAppsFlyer())?.stop(true, ignore);
  },
});
