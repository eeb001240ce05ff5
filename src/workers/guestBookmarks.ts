import {idsOf} from '#/store/bookmarkIds';
import {appReducerMassImport} from '#/store/slices/app';
import {newsBookmarkRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {utils} from '#/utils';

/**
 * Brings into the account what the user had bookmarked before he signed in. Called whenever the account's own bookmarks
 * have come, with the start or by themselves: before, what the device holds would pass for theirs.
 */
export function sendGuestBookmarks() {
  const {unsent_bookmarks, bookmarks_list_payload} = store.getState().app;
  if (!unsent_bookmarks || !utils.loggedIn()) return;
  const held = idsOf(bookmarks_list_payload).map(Number);
  const missing = unsent_bookmarks.map(Number).filter(id => !held.includes(id));
  missing.forEach(article_id => store.dispatch(newsBookmarkRequestAction({article_id, action: 1})));
  store.dispatch(
    appReducerMassImport({unsent_bookmarks: null, bookmarks_list_payload: [...held, ...missing]}),
  );
}
