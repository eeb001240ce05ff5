import {idsOf} from '#/model/bookmarks';
import type {HeldAction} from '#/store/core/queued';
import {knownAtSignIn} from '#/store/session/accountSettings';
import {appReducerMassImport} from '#/store/slices/app';
import {farmingMissionsSuccessAction, farmingSuccessAction} from '#/store/slices/farming';
import {logoutResetInteractionsCache} from '#/store/slices/interactions';
import {notifsListSuccessAction, notifsUnreadSuccessAction} from '#/store/slices/notifications';
import {pollsReducerSetParam} from '#/store/slices/polls';
import {folioAlertsListSuccessAction, folioSuccessAction} from '#/store/slices/trevano';
import {cleanUserReducerAction} from '#/store/slices/user';
import {store, type RootState} from '#/store/store';
import type {InitResponse} from '#/types/init';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';
import {dropHeldQuestion} from './foliosInStep';
import {applyFarmingReferral} from './maintenance/referral';
import {requestStart} from './startRequests';

/** What was kept for this very user since his session has ended by itself. */
const keptFor = ({absent_user}: RootState['app'], id?: number) =>
  absent_user?.id === id ? absent_user : undefined;

/** What the device notes when a user signs in: what is there by then, and whose it is. */
export function withUser(app: RootState['app'], userId?: number): Partial<RootState['app']> {
  const isGiven = (id: number) => app.given_bookmarks.includes(Number(id));
  const guest_bookmarks = idsOf(app.bookmarks_list_payload);
  const {choices} = keptFor(app, userId) ?? {};
  return {
    ...knownAtSignIn(app),
    ...choices,
    // A portfolio that was made meanwhile keeps its look.
    folio_active_sort: {...app.folio_active_sort, ...choices?.folio_active_sort},
    absent_user: null,
    kept_work: app.kept_work.filter(({owner}) => owner === userId),
    guest_bookmarks,
    unsent_bookmarks: guest_bookmarks.filter(id => !isGiven(id)),
    // Those of this user's own account come again with its list.
    cached_bookmarks: app.cached_bookmarks.filter(({id}) => !isGiven(id)),
  };
}

/** A user has signed in. */
export function signedIn() {
  const {app, polls, user} = store.getState();
  const userId = user.auth_payload.id;
  const kept = keptFor(app, userId);
  store.dispatch(appReducerMassImport(withUser(app, userId)));
  requestStart();
  if (kept) {
    const value = {...polls.unfinished_polls, ...kept.unfinished_polls};
    store.dispatch(pollsReducerSetParam({key: 'unfinished_polls', value}));
    kept.queue.forEach(request =>
      store.dispatch({...request, meta: {...request.meta, wasSetAside: true}} satisfies HeldAction),
    );
  } else {
    // They may still be those of somebody whose session has ended by itself.
    store.dispatch(notifsListSuccessAction({}));
    store.dispatch(notifsUnreadSuccessAction(false));
  }
  applyFarmingReferral(openDialog);
  void utils.safeExec(() => utils.cacheEmail(store.getState().user.auth_payload.email));
}

/** The start data without what they say of an account. */
function withoutAccount({settings: _settings, trevanoAlert: _alerts, farming, ...others}: InitResponse) {
  return {...others, farming: farming && {end: farming.end, banners: farming.banners}};
}

/** What the device keeps when a user signs out: of the bookmarks only those that were there before he signed in. */
export function withoutUser({
  cached_bookmarks,
  guest_bookmarks,
  init_response_data,
  unsent_bookmarks,
}: Pick<
  RootState['app'],
  'cached_bookmarks' | 'guest_bookmarks' | 'init_response_data' | 'unsent_bookmarks'
>): Partial<RootState['app']> {
  const ids = (guest_bookmarks ?? []).map(Number);
  return {
    is_moderator: false,
    init_response_data: init_response_data && withoutAccount(init_response_data),
    search_recent: [],
    guest_bookmarks: null,
    unsent_bookmarks: null,
    given_bookmarks: ids.filter(id => !unsent_bookmarks?.includes(id)),
    cached_bookmarks: cached_bookmarks.filter(({id}) => ids.includes(Number(id))),
    bookmarks_list_payload: ids,
  };
}

/**
 * The user has signed out, or his session has ended by itself. What belonged to the account leaves the screens, also without
 * an answer. What may wait for his return goes with LOGOUT_SUCCESS, in the slices: only then has he left himself.
 */
export function signedOut() {
  requestStart();
  store.dispatch(appReducerMassImport(withoutUser(store.getState().app)));
  store.dispatch({type: 'RESET_QUEUE'});
  dropHeldQuestion();
  store.dispatch(cleanUserReducerAction());
  store.dispatch(farmingSuccessAction(undefined));
  store.dispatch(farmingMissionsSuccessAction(undefined));
  store.dispatch(folioSuccessAction({}));
  store.dispatch(folioAlertsListSuccessAction({}));
  store.dispatch(logoutResetInteractionsCache());
  openDialog({type: 'sync', key: false});
}
