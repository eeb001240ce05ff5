import {fontScaling} from '#/components/text/fontScaling';
import {AppConstants} from '#/constants/AppConstants';
import {analyticsServices} from '#/platform/analytics/services';
import {isDeviceDark} from '#/platform/device/colorScheme';
import {lockPortrait} from '#/platform/device/orientation';
import {reportLinkOfWindow} from '#/platform/exchange/incomingLinks';
import {settingsStyleParamsAction} from '#/store/slices/app';
import {store, type RootState} from '#/store/store';
import {utils} from '#/utils';
import {startController} from './core/controller';
import {fetchFirstScreen} from './core/fetchAhead';
import {getRun, quickAnswer} from './core/run';

/** Starts the analytics services. The app waits for none of them, and one that fails only stays silent. */
function initAnalytics() {
  const {first, second, appsFlyer} = analyticsServices;
  Object.values(analyticsServices).forEach(service => service.start().catch(() => {}));
  const {analytics} = AppConstants;
  utils.analyticsLogger({
    analyticsEvent: 'App init with api keys:',
    eventPayload: {
      YANDEX: Boolean(analytics.YANDEX),
      FLURRY_IOS: Boolean(analytics.FLURRY_IOS),
      FLURRY_ANDROID: Boolean(analytics.FLURRY_ANDROID),
      AMPLITUDE: first.isOn,
      APPSFLYER_SENDER_ID: appsFlyer.isOn,
      APPSFLYER_ANALYTICS_API_KEY: Boolean(analytics.APPSFLYER_ANALYTICS_API_KEY),
      AMPLITUDE_SECOND: second.isOn,
    },
  });
}

/** Whether texts follow the system's text size; on Android inputs always do. */
function setFontScaling({app}: RootState) {
  fontScaling.text = app.scale_fonts ?? false;
  if (utils.getPlatform() === 'ios') fontScaling.input = fontScaling.text;
}

function applyDeviceTheme({app}: RootState) {
  if (app.style_params.system_theme) {
    store.dispatch(settingsStyleParamsAction({field: 'dark_theme', value: isDeviceDark()}));
  }
}

async function begin() {
  await startController();
  initAnalytics();
}

let begun: Promise<void> | undefined;

/**
 * Begins the run with the restored state; done when it is time to draw. Android draws the app anew when its user has
 * changed the size of fonts or of everything, or has swiped it away and comes back soon: the run goes on then.
 */
export async function beforeFirstScreen() {
  const state = store.getState();
  setFontScaling(state);
  applyDeviceTheme(state);
  if (begun) void reportLinkOfWindow();
  else begun = begin();
  void fetchFirstScreen();
  lockPortrait().catch(() => {});
  await begun;
  // A screen that a push has asked for opens only after the first drawing, and the splash stays until then.
  const opensOnTabs = state.app.agreed && !store.getState().app.screen_data;
  if (opensOnTabs && getRun().showLoader) await quickAnswer();
}
