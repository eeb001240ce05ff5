/*
 * Carries out what the user can do in the game: moving between screens, claiming, tapping
 * missions, inviting friends and entering codes. The `play` object bundles these for the drawn
 * parts. Its functions read the store and the view when they are called, so a kept reference never
 * acts on old state. Changes of what is shown go through `setView`, while requests go out as store
 * actions or through `ask`, whose callback brings the result back.
 */
import {EndpointTable} from '#/client/endpoints';
import {AppConstants} from '#/constants/AppConstants';
import {rumble} from '#/platform/device/haptics';
import {copyText} from '#/platform/exchange/clipboard';
import {navigationRef} from '#/platform/exchange/navigation';
import {appReducerSetParam} from '#/store/slices/app';
import {farmingBonusRequestAction, farmingMissionsRequestAction} from '#/store/slices/farming';
import {store} from '#/store/store';
import type {TabRoute} from '#/types/navigation';
import {utils} from '#/utils';
import {ask, forgetCode} from './busyGame';
import {placeOf, screenOf, withReferral, type MissionPlace} from './gameFacts';
import type {GameDialog, GamePage, Play} from './gameProps';
import {reportClaim, reportInviteRequest, reportReward} from './reports';
import {hide} from './showing';
import {getView, setView} from './view';

const game = () => store.getState().farming.farming_payload;

export function celebrate() {
  // `hide` has already cleared the flag, so an answer that comes after closing must not set it
  // again.
  if (!getView().isShown) return;
  setView({isCelebrating: true});
  void rumble();
}

export function goToTab(screen: TabRoute) {
  hide();
  navigationRef.navigate('MainTabs', {screen}, {pop: true});
}

function goTo(page: GamePage) {
  const screen = screenOf(page, game());
  // For the screen that is already shown the view stays untouched, and an open menu stays open.
  if (screen !== getView().screen) setView({screen, isMenuOpen: false});
}

const close = (dialog: GameDialog) => setView({dialogs: getView().dialogs.filter(open => open !== dialog)});

const waysTo: Record<MissionPlace, () => void> = {
  market: () => goToTab('Market'),
  news: () => goToTab('News'),
  friends: () => goTo('friends'),
  account() {
    hide();
    navigationRef.navigate('AccountSettingsScreen');
  },
};

export function askForMissions(code?: string) {
  if (store.getState().farming.farming_missions_fetching) return;
  // With a code the callback asks for the game anew; a plain reload of the list doesn't.
  store.dispatch(farmingMissionsRequestAction(code ? {code, callback: () => ask({})} : {}));
}

/** Invitations of developers' builds lead to the staging site, but not those of the coming version. */
function referralBase() {
  // The order in the constant counts: staging first, production second.
  const [staging, production] = AppConstants.farmingReferralLinkBase;
  const isProduction = !utils.isDebug() || store.getState().app.api_url === EndpointTable.api_new;
  return isProduction ? production : staging;
}

const invitation = () =>
  withReferral(utils.translate('farming.sharing'), {
    link: referralBase(),
    code: game().info?.referralCode ?? '',
  });

/** A share sheet has taken the app from the front by then, if it does. */
const SHEET_OPENS = 1000;

export const isInFront = () => store.getState().app.app_state === 'active';

/** The user has left, and with them all that was open or still to come. */
export function forget() {
  // A code that still waits must not go out for the next user. `hide` leaves the dialogs open, so
  // they are emptied separately.
  forgetCode();
  hide();
  setView({dialogs: [], sharing: 'no'});
}

export const play: Play = {
  hide,
  goTo,
  // Taking the dialog out first keeps it from being listed twice and lifts it to the top: with
  // help and bonus open, opening help gives bonus, help.
  open: dialog => setView({dialogs: [...getView().dialogs.filter(open => open !== dialog), dialog]}),
  close,
  setMenu: isMenuOpen => setView({isMenuOpen}),
  endOnboarding() {
    goTo('main');
    store.dispatch(appReducerSetParam({key: 'farming_visited', value: true}));
  },
  claim: () =>
    ask({
      action: 'claim',
      callback({ok}) {
        reportClaim();
        if (ok) celebrate();
        // Only the answer may be lost, or another phone has claimed.
        else ask({});
      },
    }),
  claimBonus() {
    // The dialog closes even when a request is already running. No celebration starts here:
    // `whatFollows` lists it once the waiting bonus has gone.
    if (!store.getState().farming.farming_bonus_fetching) store.dispatch(farmingBonusRequestAction());
    close('bonus');
  },
  tapMission(code, reward) {
    // `askForMissions` makes the same check, but without this one the reward would be reported for
    // a tap that sent nothing.
    if (store.getState().farming.farming_missions_fetching) return;
    askForMissions(code);
    if (reward) reportReward(code, reward);
  },
  goToMission(code) {
    const place = placeOf(code);
    if (place) waysTo[place]();
  },
  invitation,
  invitationPicture() {
    const {app, lang} = store.getState();
    const banners: Partial<Record<string, string>> = app.init_response_data?.farming?.banners ?? {};
    // The keys are in lower case, so EN looks up en; a language without a banner gives undefined.
    return banners[(lang.locale || 'EN').toLowerCase()];
  },
  async copyInvitation() {
    if (await copyText(invitation()))
      utils.informUser({type: 'success', message: utils.translate('farming.copyDone')});
  },
  setSharing(isSharing) {
    setView({sharing: isSharing ? 'open' : 'returning'});
    if (isSharing) return;
    // If the app is away when the time is up, `returning` stays until `whatFollows` sees it come
    // back. A sheet opened meanwhile has set `open`, which this leaves alone.
    setTimeout(() => {
      if (getView().sharing === 'returning' && isInFront()) setView({sharing: 'no'});
    }, SHEET_OPENS);
  },
  applyCode: (code, onAnswer) =>
    ask({
      referralCode: code,
      callback: answer => onAnswer(answer.ok && Boolean(answer.data.successReferralCode)),
    }),
  reportInviteRequest,
};
