import {useSyncExternalStore} from 'react';
import {idsOf, isBookmarked} from '#/model/bookmarks';
import {endOf} from '#/store/endOf';
import {newsCachedBookmarksSetAction} from '#/store/slices/app';
import {newsGetSingleRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {utils} from '#/utils';

// The bookmarks tab shows records that the device holds. They are filled in for the bookmarked ids, one after another.

let filling: Promise<void> | null = null;
const listeners = new Set<() => void>();
function setFilling(pass: Promise<void> | null) {
  filling = pass;
  listeners.forEach(tell => tell());
}
function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
export const useIsFilling = () => useSyncExternalStore(subscribe, () => filling !== null);

/** The bookmarked articles without a record, as of now: the user may have changed the bookmarks meanwhile. */
function missingIds() {
  const {bookmarks_list_payload, cached_bookmarks} = store.getState().app;
  const held = new Set(cached_bookmarks.map(({id}) => Number(id)));
  return idsOf(bookmarks_list_payload).filter(id => !held.has(id));
}

const hasFile = (id: number) => utils.safeExec(() => utils.keepCachedNews(id));

async function fetchArticle(article_id: number) {
  if ((await hasFile(article_id)) || !store.getState().offline.isConnected) return;
  // A long list must not keep the server busy, and whoever has just set a bookmark is fetching its article already.
  await utils.asyncDelay();
  if (!(await hasFile(article_id))) await endOf(newsGetSingleRequestAction({article_id, isQuiet: true}));
}

async function fill() {
  // An article that can't be had is skipped; the next pass tries it again.
  const tried = new Set<number>();
  const next = () => missingIds().find(id => !tried.has(id));
  for (let id = next(); id !== undefined; id = next()) {
    tried.add(id);
    await fetchArticle(id);
    const article = await utils.getCachedNews({article_id: id, noContent: true});
    if (article && isBookmarked(store.getState().app, id))
      store.dispatch(newsCachedBookmarksSetAction({...article, id}));
  }
}

/** Fills in the records that are missing. */
export function fillBookmarks() {
  if (!filling && missingIds().length) setFilling(fill().finally(() => setFilling(null)));
}
