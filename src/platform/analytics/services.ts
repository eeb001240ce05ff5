/*
 * Creates the app's analytics services once, with keys chosen by platform and by debug or release
 * build. Creating them sends nothing: each waits for its start().
 */
import {settings} from '#/settings';
import {isDebug} from '../device/build';
import {getPlatform} from '../device/device';
import {amplitude} from './amplitude';
import {appMetrica} from './appMetrica';
import {appsFlyer} from './appsFlyer';

const keys = settings.analytics;

const firstKey = isDebug()
  ? {android: keys.AMPLITUDE_API_KEY_DEBUG_ANDROID, ios: keys.AMPLITUDE_API_KEY_DEBUG_IOS}
  : {android: keys.AMPLITUDE_API_KEY_RELEASE_ANDROID, ios: keys.AMPLITUDE_API_KEY_RELEASE_IOS};

const appsFlyerApp = {android: keys.APPSFLYER_SENDER_ID_ANDROID, ios: keys.APPSFLYER_SENDER_ID_IOS};

/**
 * A missing key does not fail here; it leaves that service off, with isOn false.
 */
export const analyticsServices = {
  metrica: appMetrica(keys.YANDEX),
  first: amplitude(firstKey[getPlatform()]),
  /** Of releases only. */
  second: amplitude(isDebug() ? undefined : keys.AMPLITUDE_API_KEY_PROD),
  appsFlyer: appsFlyer(keys.APPSFLYER_ANALYTICS_API_KEY, appsFlyerApp[getPlatform()]),
};
