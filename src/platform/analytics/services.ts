import {settings} from '#/settings';
import {isDebug} from '../device/build';
import {getPlatform} from '../device/device';
import {amplitude} from './amplitude';
import {recorded} from './recorded';

const keys = settings.analytics;
const isAndroid = getPlatform() === 'android';

const firstKey = isDebug()
  ? {android: keys.AMPLITUDE_API_KEY_DEBUG_ANDROID, ios: keys.AMPLITUDE_API_KEY_DEBUG_IOS}
  : {android: keys.AMPLITUDE_API_KEY_RELEASE_ANDROID, ios: keys.AMPLITUDE_API_KEY_RELEASE_IOS};

const appsFlyerApp = isAndroid ? keys.APPSFLYER_SENDER_ID_ANDROID : keys.APPSFLYER_SENDER_ID_IOS;

export const analyticsServices = {
  metrica: recorded('AppMetrica', keys.YANDEX),
  first: amplitude(firstKey[getPlatform()]),
  /** Of releases only. */
  second: amplitude(isDebug() ? undefined : keys.AMPLITUDE_API_KEY_PROD),
  flurry: recorded('Flurry', isAndroid ? keys.FLURRY_ANDROID : keys.FLURRY_IOS),
  appsFlyer: recorded('AppsFlyer', appsFlyerApp && keys.APPSFLYER_ANALYTICS_API_KEY),
  /** It has no key of its own. */
  crashLog: recorded('Crashlytics', isDebug() ? undefined : 'on'),
};
