import {repeatSelvarStart} from '#/components/posts/useSelvarStart';
import {appStartRequestAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {startQuery} from './startQuery';

/**
 * Without its start the account, or the posts platform, stays half loaded: one that has failed is asked for until it comes.
 * Without a connection the return of that is waited for.
 */
export function repeatFailedStarts() {
  const {app, offline, selvar} = store.getState();
  if (!offline.isConnected) return;
  if (app.init_error) store.dispatch(appStartRequestAction(startQuery(app)));
  if (selvar.selvar_init_error) repeatSelvarStart();
}
