import {farmingSuccessAction} from '#/store/slices/farming';
import {logoutResetInteractionsCache} from '#/store/slices/interactions';
import {folioSuccessAction} from '#/store/slices/trevano';
import {cleanUserReducerAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';
import {dropHeldQuestion} from './folioQuestion';
import {applyFarmingReferral} from './maintenance/referral';
import {forgetAccountSettings} from './settingsInStep';
import {requestStart} from './startRequests';

/** A user has signed in. */
export function signedIn() {
  requestStart();
  applyFarmingReferral(openDialog);
  void utils.safeExec(() => utils.cacheEmail(store.getState().user.auth_payload.email));
}

/** The user has signed out, or was signed out. What belonged to the account leaves the screens. */
export function signedOut() {
  requestStart();
  forgetAccountSettings();
  dropHeldQuestion();
  store.dispatch(cleanUserReducerAction());
  store.dispatch(farmingSuccessAction(undefined));
  store.dispatch(folioSuccessAction({}));
  store.dispatch(logoutResetInteractionsCache());
  openDialog({type: 'sync', key: false});
}
