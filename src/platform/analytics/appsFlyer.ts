import {loadAppsFlyer} from './phonePackages';

/** Learns from which advertisement a user has come. It gets nothing else of the app. */
export const appsFlyer = (devKey: string | undefined, appId: string | undefined) => ({
  isOn: Boolean(devKey && appId),
  async start() {
    if (!devKey || !appId) return;
    const service = await loadAppsFlyer();
    const options = {
      devKey,
      appId,
      isDebug: false,
      timeToWaitForATTUserAuthorization: 10,
      onInstallConversionDataListener: true,
    };
    const ignore = () => {};
    service?.initSdk(options, ignore, ignore);
  },
});
