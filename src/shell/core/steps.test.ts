/*
 * Checks which steps follow from the difference between two moments of the app. Each row of the
 * table gives a change for the moment before and one for the moment now; both are laid over the
 * same usual moment, and stepsAfter must answer with the names of the steps. The steps themselves
 * are not run here, only named.
 */
import {store} from '#/store/store';
import type {Folio} from '#/types/folio';
import type {Moment} from './moment';
import {stepsAfter} from './steps';

type Change = {[Slice in keyof Moment]?: Partial<Moment[Slice]>};

/**
 * Merges one level deep: a field given in a change replaces the whole field, while the other
 * fields of its slice stay. Every slice is copied, even without a change, so the row with nothing
 * new also shows that a new slice object alone causes no step.
 */
const laidOver = (moment: Moment, change: Change) =>
  Object.fromEntries(
    Object.entries(moment).map(([name, slice]) => [name, {...slice, ...change[name as keyof Moment]}]),
  ) as Moment;

/** A later launch whose tabs are open while its start request still runs. */
const usual = laidOver(
  {
    ...store.getState(),
    run: {langSet: true, isClean: true, showLoader: true, navigated: true, isSettled: true},
  },
  {
    app: {agreed: true, init_fetching: true, init_response_data: {currencies: []}},
    nav: {current: 'Market'},
  },
);

/**
 * Laid over both moments it still yields handOver: the step depends on the tabs being closed now,
 * not on their having just closed. The rows after it take away one condition at a time, such as
 * the start data or the consent.
 */
const closed = {run: {navigated: false}};
/**
 * The row with the nickname eve keeps id 1, so a changed record of the same user is neither a
 * sign-in nor a sign-out.
 */
const ada = {user: {auth_payload: {id: 1, nickname: 'ada'}}};
/**
 * A copy of this portfolio in a new list must cause no step, or each answer with unchanged
 * portfolios would set off the work again.
 */
const folio = {id: 1, folio_coins: {}} as Folio;
/**
 * A change replaces fields of the pro slice, so the row that enters the passcode has to spread
 * these in again to stay locked by a PIN.
 */
const locked = {
  pro: {security_params: {pin_enabled: true, fingerprint_enabled: false, face_id_enabled: false}},
};
const poll = {id: 1, title: '', image: '', description: '', positions: []};
const withPoll = {polls: {polls_payload: [poll]}};
const asked = {app: {screen_data: {screen: 'MemeScreen'}}} as const;
const atStart = {nav: {current: 'CoreScreen'}} as const;
const online = {offline: {isConnected: true}};
/**
 * The start is over and has failed. Only together with this does a returning connection count;
 * while the start is still being asked for, it causes nothing.
 */
const failed = {app: {init_fetching: false, init_error: true}} as const;
const inMemes = {nav: {current: 'MemeScreen'}} as const;
/**
 * Measuring again passes a copy of this record with the same contents, which must not look for
 * hints a second time.
 */
const dimensions = {MCAlertsTooltip: {x: 0, y: 0, width: 48, height: 48, pageX: 326, pageY: 56}};
const measured = {tooltips: {tooltips_dimensions: dimensions}};

// prettier-ignore
test.each<[string, Change, Change, string[]]>([
  ['nothing new', {}, {}, []],

  ['the tabs open before the start request has ended', closed, closed, ['handOver']],
  ['also while old files are being deleted', {}, {run: {navigated: false, isClean: false}}, ['handOver']],
  ['a screen that was asked for waits for that', asked, {...asked, run: {navigated: false, isClean: false}}, []],
  ['not without start data', {}, {...closed, app: {init_response_data: null}}, []],
  ['not before the navigation stands', {nav: {current: null}}, {...closed, nav: {current: null}}, []],
  ['not without consent', {}, {...closed, app: {agreed: false}}, []],
  ['the consent opens them', {app: {agreed: false}}, closed, ['handOver', 'consentGiven']],

  ['the language is known', {run: {langSet: false}}, {}, ['languageSet']],
  ['the start data came', {}, {app: {init_fetching: false}}, ['startDataCame', 'startEnded']],
  ['the splash has gone', {}, {run: {showLoader: false}}, ['colourBars']],
  ['the start failed without any', {}, {app: {init_fetching: false, init_response_data: null}}, ['startEnded']],

  ['a notification was tapped', {}, asked, ['goOn']],
  ['its request was cleared', asked, {}, []],
  ['the last screen was left', inMemes, atStart, ['retryMissedPromotions', 'goOn', 'lookForHints']],
  ['both at once open one screen', inMemes, {...atStart, ...asked}, ['retryMissedPromotions', 'goOn', 'lookForHints']],

  ['signed in', {}, ada, ['signedIn', 'claimDrafts']],
  ['a run with a user has come to rest', {...ada, run: {isSettled: false}}, ada, ['claimDrafts']],
  ['signed out', ada, {}, ['signedOut']],
  ['another record of the same user', ada, {user: {auth_payload: {id: 1, nickname: 'eve'}}}, []],

  ['a start failed without a connection, which is back', failed, {...failed, ...online}, ['connectionCame']],
  ['the connection comes while the start is asked for', {}, online, []],

  ['an upload of portfolios ended', {trevano: {folio_migration_fetching: true}}, {}, ['folioUploadEnded']],
  ['the account has no portfolios', {}, {trevano: {folio_payload: []}}, ['accountFoliosCame']],
  ['it answers the same again', {trevano: {folio_payload: []}}, {trevano: {folio_payload: []}}, ['accountFoliosCame']],
  ['a portfolio was added', {}, {app: {folio_all: [folio]}}, ['foliosChangedHere', 'fetchFolioCoins']],
  ['it was added in the account', ada, {...ada, app: {folio_all: [folio]}}, ['fetchFolioCoins']],
  ['the passcode was entered', locked, {pro: {...locked.pro, correct_pin_entered: true}}, ['foliosUnlocked']],
  ['the same portfolios came again', {app: {folio_all: [folio]}}, {app: {folio_all: [{...folio}]}}, []],
  ['the portfolio was opened', {}, {nav: {current: 'Portfolio'}}, ['retryMissedPromotions', 'fetchFolioCoins', 'lookForHints']],

  ['news were downloaded', {}, {pro: {downloaded_news: [1]}}, ['offlineNewsCame']],
  ['a push token came', {}, {app: {push_token: 'a'}}, ['pushSettingsChanged']],
  ['a code was sent', {}, {timers: {mail_timer: 60}}, ['countMailTimer']],
  ['the first polls came', {}, withPoll, ['pollsCame']],
  ['they came again', withPoll, {polls: {polls_payload: [{...poll}]}}, []],
  ['the last dialog closed', {modals: {any_modal_active: true}}, {}, ['modalsClosed']],
  ['the target of a hint was measured', {}, measured, ['lookForHints']],
  ['it was measured again', measured, {tooltips: {tooltips_dimensions: {...dimensions}}}, []],
  ['another page of the news', {}, {app: {news_tab_key: 5}}, ['lookForHints']],
  ['the app left the front', {}, {app: {app_state: 'background'}}, ['lifeStateChanged']],
  ['the app came back', {app: {app_state: 'background'}}, {app: {app_state: 'active'}}, ['lookForHints', 'lifeStateChanged']],
])('%s', (_, before, now, steps) => {
  // The comparison covers the order as well: when a screen is left, retryMissedPromotions has to
  // come before goOn, and lookForHints last.
  expect(stepsAfter(laidOver(usual, before), laidOver(usual, now))).toEqual(steps);
});
