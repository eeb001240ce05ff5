import {idsOf} from '#/store/bookmarkIds';
import {knownAtSignIn} from '#/store/accountSettings';
import {appReducerMassImport} from '#/store/slices/app';
import {farmingMissionsSuccessAction, farmingSuccessAction} from '#/store/slices/farming';
import {logoutResetInteractionsCache} from '#/store/slices/interactions';
import {folioSuccessAction} from '#/store/slices/trevano';
import {cleanUserReducerAction} from '#/store/slices/user';
import {store, type RootState} from '#/store/store';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';
import {dropHeldQuestion} from './folioQuestion';
import {applyFarmingReferral} from './maintenance/referral';
import {requestStart} from './startRequests';

/** What the device notes when a user signs in: what is there by then, and whose it is. */
export function withUser(app: RootState['app']): Partial<RootState['app']> {
  const isGiven = (id: number) => app.given_bookmarks.includes(Number(id));
  const guest_bookmarks = idsOf(app.bookmarks_list_payload).map(Number);
  return {
    ...knownAtSignIn(app),
    guest_bookmarks,
    unsent_bookmarks: guest_bookmarks.filter(id => !isGiven(id)),
    // Those of this user's own account come again with its list.
    cached_bookmarks: app.cached_bookmarks.filter(({id}) => !isGiven(id)),
  };
}

/** A user has signed in. */
export function signedIn() {
  store.dispatch(appReducerMassImport(withUser(store.getState().app)));
  requestStart();
  applyFarmingReferral(openDialog);
  void utils.safeExec(() => utils.cacheEmail(store.getState().user.auth_payload.email));
}

/** What the device keeps when a user signs out: of the bookmarks only those that were there before he signed in. */
export function withoutUser({
  cached_bookmarks,
  guest_bookmarks,
  unsent_bookmarks,
}: Pick<RootState['app'], 'cached_bookmarks' | 'guest_bookmarks' | 'unsent_bookmarks'>): Partial<
  RootState['app']
> {
  const ids = (guest_bookmarks ?? []).map(Number);
  return {
    is_moderator: false,
    guest_bookmarks: null,
    unsent_bookmarks: null,
    given_bookmarks: ids.filter(id => !unsent_bookmarks?.includes(id)),
    cached_bookmarks: cached_bookmarks.filter(({id}) => ids.includes(Number(id))),
    bookmarks_list_payload: ids,
  };
}

/** The user has signed out, or was signed out. What belonged to the account leaves the screens, also without an answer. */
export function signedOut() {
  requestStart();
  store.dispatch(appReducerMassImport(withoutUser(store.getState().app)));
  store.dispatch({type: 'RESET_QUEUE'});
  dropHeldQuestion();
  store.dispatch(cleanUserReducerAction());
  store.dispatch(farmingSuccessAction(undefined));
  store.dispatch(farmingMissionsSuccessAction(undefined));
  store.dispatch(folioSuccessAction({}));
  store.dispatch(logoutResetInteractionsCache());
  openDialog({type: 'sync', key: false});
}
