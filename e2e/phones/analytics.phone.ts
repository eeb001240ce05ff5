/*
 * Starts the app and expects both analytics services to be set up with their options, the first
 * event and profile values to be sent, and the debug screen to show the profile's hash.
 */
import {phoneVisit} from './phoneVisit';

phoneVisit('AppsFlyer and AppMetrica learn what they are meant to', async ({see, open, ask}) => {
  await see('Bitcoin');
  // Both keys and the app's id are put in by `bundles.ts` at build time.
  await ask(
    'start AppsFlyer {"devKey":"key-of-flyer","appId":"the-app","isDebug":false,' +
      '"timeToWaitForATTUserAuthorization":10,"onInstallConversionDataListener":true}',
  );
  await ask(
    'start AppMetrica {"apiKey":"key-of-metrica","crashReporting":true,"nativeCrashReporting":true,' +
      '"sessionsAutoTracking":true,"appOpenTrackingEnabled":false}',
  );
  await ask('report "AppStarted"');
  await ask('set NumberValue QtPortfolio 0');
  await ask('set StringValue LtTheme "light"');
  await ask('set BooleanValue LtExtendedMarketCap true');
  await open('DebugScreen');
  await see('AppMetrica profile:');
  await see('hash-of-the-phone');
});
