import {modalLayer} from '#/components/frames/openFrames';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';
import {wouldInterrupt} from './moment';

type Promotion = 'auth' | 'farming';

const startedAt = utils.currentSeconds();
const shown = new Set<Promotion>();
/** A promotion came due while it would have interrupted the user; since then the route has changed so often. */
let isMissed = false;
let routesSince = 0;

function comesAtABadMoment() {
  const state = store.getState();
  // The game is open in a frame that counts as no dialog.
  const isCovered = modalLayer.frames().some(({isOpen}) => isOpen);
  isMissed = wouldInterrupt(state) || isCovered || state.app.app_state !== 'active';
  return isMissed;
}

function show(promotion: Promotion) {
  if (shown.has(promotion)) return;
  shown.add(promotion);
  isMissed = false;
  routesSince = 0;
  openDialog(promotion === 'auth' ? {type: 'promo_auth'} : {type: 'farming_unclaimed'});
}

function offerSignIn() {
  if (utils.loggedIn() || !store.getState().app.agreed || comesAtABadMoment()) return;
  show('auth');
}

function remindOfPoints() {
  if (!comesAtABadMoment()) show('farming');
}

/** Schedules the promotions that the start data name; each is shown at most once in a run. */
export function schedulePromotions() {
  const {farming_visited, init_response_data} = store.getState().app;
  const {login, farming} = init_response_data?.timeoutFromLaunchingApp ?? {};
  const minutes = (count = 0) => (routesSince >= 2 ? 0 : count);
  if (!farming_visited && utils.checkRedirect('farming', startedAt, true).conditionsMet)
    utils.redirectWithTimeout(remindOfPoints, minutes(farming?.count));
  if (login?.active) utils.redirectWithTimeout(offerSignIn, minutes(login.count));
}

/** The route has changed: a promotion that came at a bad moment gets another chance. */
export function retryMissedPromotions() {
  if (!isMissed) return;
  routesSince += 1;
  schedulePromotions();
}
