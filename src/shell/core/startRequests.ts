import {analyticsServices} from '#/platform/analytics/services';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {appSetDeviceToken, appStartRequestAction} from '#/store/slices/app';
import {newsGetAdsRequestAction} from '#/store/slices/news';
import {pollsRequestAction} from '#/store/slices/polls';
import {folioRequestAction} from '#/store/slices/trevano';
import {store, type RootState} from '#/store/store';
import {utils} from '#/utils';
import {forgetFailedStarts} from '#/workers/responseMonitor';
import {fetchAhead, fetchFirstScreen} from './fetchAhead';
import {startLeft} from './handOver';
import {applyChosenLanguage} from './language';
import {extractInstallReferrer} from './maintenance/referral';
import {setNeedsUpdate} from './maintenance/updates';
import {schedulePromotions} from './promotions';
import {requestPushPermission, sendUnsentPushes, subscribeToPushes} from './push';
import {startRefreshing} from './refresh';
import {quickAnswer, setRun} from './run';
import {syncUserSettingsLater} from './settingsInStep';
import {startQuery} from './startQuery';

/** The last start has failed; from then on the refresh repeats it. */
let hasFailed = false;

/** Asks for everything that the app starts with; also after signing in or out, and when the user tries again. */
export function requestStart() {
  hasFailed = false;
  forgetFailedStarts();
  store.dispatch(appStartRequestAction(startQuery(store.getState().app)));
  void requestPushPermission();
}

/** The first screen does without them, and is there sooner when they are asked for after it. */
async function requestOthers() {
  await quickAnswer();
  afterTransition(() => {
    store.dispatch(newsGetAdsRequestAction());
    store.dispatch(pollsRequestAction());
  });
}

/** The language is known, so the servers can be asked. */
export function languageSet() {
  requestStart();
  void requestOthers();
  startRefreshing();
}

/** A start request has ended, and there are start data: its own, or those of an earlier run. */
export function startDataCame() {
  const {agreed, device_token, init_response_data} = store.getState().app;
  const issued = init_response_data?.device?.deviceToken;
  if (!device_token && issued) store.dispatch(appSetDeviceToken(issued));
  const inLanguage = applyChosenLanguage();
  // The splash stays until there is something beneath it; the consent is only asked for in the user's language.
  void Promise.all([fetchFirstScreen(), agreed ? startLeft() : inLanguage]).then(() =>
    setRun({showLoader: false}),
  );
  void fetchAhead();
}

const isAskingFolios = ({trevano}: RootState) =>
  trevano.folio_fetching ||
  trevano.folio_edit_fetching ||
  trevano.folio_coin_action_fetching ||
  trevano.folio_transaction_fetching ||
  trevano.folio_restore_fetching ||
  trevano.folio_migration_fetching;

function setAnalyticsUserIds() {
  const token = utils.getAnalyticsDeviceToken();
  if (!token) return;
  analyticsServices.first.setUser?.(token);
  if (!utils.isDebug()) analyticsServices.second.setUser?.(token);
}

let successes = 0;

/** A start request has ended, well or not. */
export function startEnded() {
  const {app} = store.getState();
  const hasFailedAgain = hasFailed && Boolean(app.init_error);
  hasFailed = Boolean(app.init_error);
  // It is repeated until it comes, and nobody wants to be asked for an update each time.
  if (hasFailedAgain) return;
  setNeedsUpdate();
  if (utils.loggedIn() && !isAskingFolios(store.getState())) store.dispatch(folioRequestAction());
  void extractInstallReferrer();
  setAnalyticsUserIds();
  if (!app.init_error) {
    successes += 1;
    syncUserSettingsLater();
    subscribeToPushes();
    sendUnsentPushes();
  }
  if (successes <= 1) schedulePromotions();
}
