/*
 * Decides what has to follow when the state of the run changes. The table pairs a test on two
 * moments, the earlier and the later one, with the function that does the work. stepsAfter only
 * runs the tests and gives back the names of those that hold, in the order of the table; calling
 * `then` is left to whoever asked. Every test but that of handOver compares the two moments, so a
 * step answers a change and not a lasting state.
 */
import isEqual from 'fast-deep-equal';
import {selectors} from '#/store/selectors';
import {utils} from '#/utils';
import {setBarStyle} from './barStyle';
import {
  accountFoliosCame,
  fetchFolioCoins,
  foliosChangedHere,
  folioUploadEnded,
  goOnWithHeld,
} from './foliosInStep';
import {goOn, handOver} from './handOver';
import {lookForHints} from './hints';
import {lifeStateChanged} from './lifeState';
import {inviteToPoll} from './invitation';
import {openHeldLink} from './links';
import {countMailTimer} from './mailTimer';
import {canGoOn, isFilled, type Moment} from './moment';
import {offlineNewsCame} from './offlineNews';
import {retryMissedPromotions, schedulePromotions} from './promotions';
import {pushSettingsChanged} from './push';
import {signedIn, signedOut} from './signedInOut';
import {languageSet, requestStart, startDataCame, startEnded} from './startRequests';

type Step = {
  when: (before: Moment, now: Moment) => boolean;
  /** It may look at the two moments, or at what the store holds by now. */
  then: (before: Moment, now: Moment) => void;
};

const hasStartEnded = (before: Moment, now: Moment) => before.app.init_fetching && !now.app.init_fetching;

/**
 * A request that is cleared doesn't count, nor does a new object with the same contents, as the
 * comparison goes by value.
 */
const isScreenAsked = ({app: before}: Moment, {app: now}: Moment) =>
  isFilled(now.screen_data) && !isEqual(now.screen_data, before.screen_data);

/**
 * Staying on CoreScreen is no return: the moment before must have shown something else.
 */
const isBackAtStart = ({nav: before}: Moment, {nav: now}: Moment) =>
  now.current === 'CoreScreen' && before.current !== 'CoreScreen';

const isBackInFront = ({app: before}: Moment, {app: now}: Moment) =>
  now.app_state === 'active' && before.app_state !== 'active';

/**
 * Both halves are needed, and whichever comes last makes it true. claimDrafts waits for that turn.
 */
const isUserSettled = ({user, run}: Moment) => isFilled(user.auth_payload) && run.isSettled;

/** What follows when one moment of the run became the next, in this order. */
export const steps = {
  retryMissedPromotions: {
    when: (before, now) => now.nav.current !== before.nav.current,
    then: retryMissedPromotions,
  },
  handOver: {
    // Looks at the later moment alone, so it holds again at each comparison until run.navigated is
    // set. It also waits for a current screen.
    when: (_, now) => canGoOn(now) && !now.run.navigated && now.nav.current !== null,
    then: handOver,
  },
  consentGiven: {
    when: (before, now) => now.app.agreed && !before.app.agreed,
    then() {
      openHeldLink();
      schedulePromotions();
    },
  },
  startDataCame: {
    // When the fetch ends with data, startEnded holds for the same pair too, but this one stands
    // earlier in the table. Without data only startEnded is left.
    when: (before, now) => hasStartEnded(before, now) && isFilled(now.app.init_response_data),
    then: startDataCame,
  },
  goOn: {
    // The counterpart of handOver: that one needs run.navigated to be false and this one needs it
    // true, so no pair of moments gives both.
    when: (before, now) => now.run.navigated && (isScreenAsked(before, now) || isBackAtStart(before, now)),
    then: goOn,
  },
  languageSet: {
    when: (before, now) => now.run.langSet && !before.run.langSet,
    then: languageSet,
  },
  colourBars: {
    // A change of theme counts at any time, but a change of the loader only once the user has
    // agreed.
    when: (before, now) =>
      now.app.style_params.dark_theme !== before.app.style_params.dark_theme ||
      (now.app.agreed && now.run.showLoader !== before.run.showLoader),
    // The arrow drops the two moments, which would otherwise arrive as arguments of setBarStyle.
    then: () => setBarStyle(),
  },
  signedIn: {
    // Only the turn from empty to filled counts. A payload that changes while it stays filled is
    // neither a sign-in nor a sign-out.
    when: (before, now) => isFilled(now.user.auth_payload) && !isFilled(before.user.auth_payload),
    then: signedIn,
  },
  signedOut: {
    when: (before, now) => !isFilled(now.user.auth_payload) && isFilled(before.user.auth_payload),
    then: signedOut,
  },
  claimDrafts: {
    // After a sign-in, and once in each run: the last one may have ended before it was done.
    when: (before, now) => isUserSettled(now) && !isUserSettled(before),
    then: () => void utils.safeExec(utils.claimDrafts),
  },
  connectionCame: {
    // Only `offline` is compared; `app` and `run` are read from the later moment. A start that
    // didn't fail, or a language that isn't set yet, gives no new request.
    when: ({offline: before}, {offline: now, app, run}) =>
      now.isConnected && !before.isConnected && run.langSet && app.init_error === true,
    // What a start without a connection couldn't fill comes now.
    then: requestStart,
  },
  startEnded: {when: hasStartEnded, then: startEnded},
  folioUploadEnded: {
    when: ({trevano: before}, {trevano: now}) =>
      before.folio_migration_fetching && !now.folio_migration_fetching,
    then: folioUploadEnded,
  },
  accountFoliosCame: {
    // Also when the answer is the same as the last one: the phone's list may have changed since.
    when: ({trevano: before}, {trevano: now}) =>
      Array.isArray(now.folio_payload) && now.folio_payload !== before.folio_payload,
    then: accountFoliosCame,
  },
  foliosChangedHere: {
    // With an account, they change only after that has changed.
    when: (before, now) =>
      !isFilled(now.user.auth_payload) && !isEqual(now.app.folio_all, before.app.folio_all),
    then: foliosChangedHere,
  },
  foliosUnlocked: {
    // Shares its function with modalsClosed. If both changes fall between the same two moments,
    // both names are returned.
    when: (before, now) => selectors.isFolioLocked(before) && !selectors.isFolioLocked(now),
    then: goOnWithHeld,
  },
  fetchFolioCoins: {
    // Coming to Portfolio is enough, even when the folios are the same as before.
    when: (before, now) =>
      !isEqual(now.app.folio_all, before.app.folio_all) ||
      (now.nav.current === 'Portfolio' && before.nav.current !== 'Portfolio'),
    then: fetchFolioCoins,
  },
  offlineNewsCame: {
    // A list that has become empty is no news, though it differs from the last one.
    when: ({pro: before}, {pro: now}) =>
      now.downloaded_news.length > 0 && !isEqual(now.downloaded_news, before.downloaded_news),
    then: offlineNewsCame,
  },
  pushSettingsChanged: {
    when: ({app: before}, {app: now}) =>
      now.push_token !== before.push_token ||
      now.device_token !== before.device_token ||
      !isEqual(now.notif_params, before.notif_params),
    then: pushSettingsChanged,
  },
  countMailTimer: {
    when: (before, now) => !isEqual(now.timers, before.timers),
    then: countMailTimer,
  },
  pollsCame: {
    // Only the first polls count: going from 0 to 3 holds, going from 3 to 4 doesn't.
    when: ({polls: before}, {polls: now}) => now.polls_payload.length > 0 && !before.polls_payload.length,
    then: inviteToPoll,
  },
  modalsClosed: {
    when: (before, now) => before.modals.any_modal_active && !now.modals.any_modal_active,
    then: goOnWithHeld,
  },
  lookForHints: {
    // Any of four changes is enough: another screen, another news tab, newly measured tooltip
    // places or the app's return to the front.
    when: (before, now) =>
      now.nav.current !== before.nav.current ||
      now.app.news_tab_key !== before.app.news_tab_key ||
      !isEqual(now.tooltips.tooltips_dimensions, before.tooltips.tooltips_dimensions) ||
      isBackInFront(before, now),
    then: lookForHints,
  },
  lifeStateChanged: {
    // Holds for every change of app_state, in either direction, unlike isBackInFront, which wants
    // it to become active.
    when: (before, now) => now.app.app_state !== before.app.app_state,
    then: lifeStateChanged,
  },
} satisfies Record<string, Step>;

/**
 * `satisfies` checks the entries without widening the keys, so this is a union of the exact names
 * and not just string.
 */
type StepName = keyof typeof steps;

/**
 * Object.keys keeps the order in which the table is written, so moving an entry changes the order
 * of the result. All tests are over before the caller gets a name, so no step can change which
 * others were chosen for this pair. The cast is needed because Object.keys is typed as string[].
 */
export const stepsAfter = (before: Moment, now: Moment) =>
  (Object.keys(steps) as StepName[]).filter(name => steps[name].when(before, now));
