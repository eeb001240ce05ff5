/*
 * Compares two successive moments of the app and names what has to follow, without doing any of
 * it. stepsAfter puts the pair to each check and returns the names of those that hold, in the
 * order in which they are written. Nothing is remembered here between calls, so the caller keeps
 * the earlier moment and passes both. All checks but handOver look at what changed, and so they
 * fall silent when the same moment is passed twice.
 */
import isEqual from 'fast-deep-equal';
import type {RootState} from '#/store/store';
import type {Run} from './run';

/** All that the steps are decided from. */
export type Moment = RootState & {run: Run};

/**
 * An empty object or array counts as not filled, like null; a key whose value is undefined still
 * counts as content.
 */
export const isFilled = (value: object | null | undefined) => Boolean(value && Object.keys(value).length);

/** Whether the app may leave the start. */
export const canGoOn = ({app, run}: Pick<Moment, 'app' | 'run'>) =>
  run.langSet &&
  // Only a screen that somebody asked for writes files that the clean-up would take for old ones.
  (run.isClean || !app.screen_data) &&
  app.agreed &&
  isFilled(app.init_response_data);

/** What has to follow when one moment became the next: each check whose condition holds, in this order. */
const checks = {
  retryMissedPromotions: (before, now) => now.nav.current !== before.nav.current,
  // Holds at every moment until run.navigated is set, so the step itself has to set it, or it
  // would be repeated with each change.
  handOver: (_, now) => canGoOn(now) && !now.run.navigated && now.nav.current !== null,
  consentGiven: (before, now) => now.app.agreed && !before.app.agreed,
  startDataCame: (before, now) => startEnded(before, now) && isFilled(now.app.init_response_data),
  goOn: (before, now) => now.run.navigated && (screenAsked(before, now) || isBackAtStart(before, now)),
  languageSet: (before, now) => now.run.langSet && !before.run.langSet,
  // Before the consent, a change of the loader leaves the bars alone; a change of theme never
  // does.
  colourBars: (before, now) =>
    now.app.style_params.dark_theme !== before.app.style_params.dark_theme ||
    (now.app.agreed && now.run.showLoader !== before.run.showLoader),
  signedIn: (before, now) => isFilled(now.user.auth_payload) && !isFilled(before.user.auth_payload),
  signedOut: (before, now) => !isFilled(now.user.auth_payload) && isFilled(before.user.auth_payload),
  connectionCame: ({offline: before}, {offline: now, app, run}) =>
    now.isConnected && !before.isConnected && run.langSet && app.init_error === true,
  appChanged: (before, now) => now.app !== before.app,
  startEnded: (before, now) => startEnded(before, now),
  folioUploadEnded: (before, now) =>
    before.trevano.folio_migration_fetching && !now.trevano.folio_migration_fetching,
  // A first answer of [] counts as news after null, while a refresh that brings equal portfolios
  // doesn't.
  accountFoliosCame: ({trevano: before}, {trevano: now}) =>
    Array.isArray(now.folio_payload) && !isEqual(now.folio_payload, before.folio_payload),
  fetchFolioCoins: (before, now) =>
    !isEqual(now.app.folio_all, before.app.folio_all) ||
    (now.nav.current === 'Portfolio' && before.nav.current !== 'Portfolio'),
  offlineNewsCame: ({pro: before}, {pro: now}) =>
    now.downloaded_news.length > 0 && !isEqual(now.downloaded_news, before.downloaded_news),
  pushSettingsChanged: ({app: before}, {app: now}) =>
    now.push_token !== before.push_token ||
    now.device_token !== before.device_token ||
    !isEqual(now.notif_params, before.notif_params),
  countMailTimer: (before, now) => !isEqual(now.timers, before.timers),
  modalsClosed: (before, now) => before.modals.any_modal_active && !now.modals.any_modal_active,
  lifeStateChanged: (before, now) => now.app.app_state !== before.app.app_state,
  settingsUploaded: (before, now) =>
    before.user.user_settings_fetching && !now.user.user_settings_fetching && !now.user.user_settings_error,
} satisfies Record<string, (before: Moment, now: Moment) => boolean>;

/**
 * True for a failed start as well; startDataCame adds the condition that data is there. The checks
 * above may use it because they run only after the module has loaded.
 */
const startEnded = (before: Moment, now: Moment) => before.app.init_fetching && !now.app.init_fetching;

/**
 * Clearing the request doesn't count as asking. It also lets the same screen be asked for twice:
 * without null in between, the second request would be equal and go unseen.
 */
const screenAsked = ({app: before}: Moment, {app: now}: Moment) =>
  isFilled(now.screen_data) && !isEqual(now.screen_data, before.screen_data);

const isBackAtStart = ({nav: before}: Moment, {nav: now}: Moment) =>
  now.current === 'CoreScreen' && before.current !== 'CoreScreen';

/**
 * With satisfies the checks keep their literal names; annotated as a Record, they would make this
 * any string.
 */
export type Step = keyof typeof checks;

/**
 * When init_fetching ends with data, the result holds startDataCame, appChanged and startEnded, in
 * that order; with empty data the first is missing.
 */
export const stepsAfter = (before: Moment, now: Moment): Step[] =>
  (Object.keys(checks) as Step[]).filter(step => checks[step](before, now));
