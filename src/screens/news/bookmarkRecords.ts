import {useSyncExternalStore} from 'react';
import {idsOf} from '#/store/bookmarkIds';
import {endOf} from '#/store/endOf';
import {newsCachedBookmarksSetAction} from '#/store/slices/app';
import {newsGetOfflineRequestAction, newsGetSingleRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {together} from '#/store/together';
import {utils} from '#/utils';

// The bookmarks tab shows records that the device holds. They are filled in for the bookmarked ids, several at a time.

/** So many articles come in one answer: it must arrive before the request is given up, also over a slow line. */
const PORTION = 10;

/** The articles that could not be had; the next opening of the tab tries them again. */
const missed = new Set<number>();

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

const bookmarkedIds = () => idsOf(store.getState().app.bookmarks_list_payload).map(Number);

/**
 * The bookmarked articles without a record, as of now: the user may have changed the bookmarks meanwhile. The newest come
 * first; each of the older ones then stands below those that are read already.
 */
function missingIds() {
  const held = new Set(store.getState().app.cached_bookmarks.map(({id}) => Number(id)));
  return bookmarkedIds()
    .reverse()
    .filter(id => !held.has(id) && !missed.has(id));
}

async function withoutFile(ids: number[]) {
  const areKept = await Promise.all(ids.map(id => utils.safeExec(() => utils.keepCachedNews(id))));
  return ids.filter((_, place) => !areKept[place]);
}

async function fetchArticles(ids: number[]) {
  if (!(await withoutFile(ids)).length || !store.getState().offline.isConnected) return;
  // Whoever has just set a bookmark is fetching its article already, and a long list must not keep the server busy.
  await utils.asyncDelay();
  const article_ids = await withoutFile(ids);
  if (!article_ids.length) return;
  await endOf(
    ids.length > 1
      ? newsGetOfflineRequestAction({article_ids, images: true})
      : newsGetSingleRequestAction({article_id: article_ids[0]}),
  );
}

/** Makes the records of those articles that the device has; false when it has none. */
async function takeRecords(ids: number[]) {
  const articles = await Promise.all(
    ids.map(article_id => utils.getCachedNews({article_id, noContent: true})),
  );
  const records = articles.flatMap((article, place) => (article ? {...article, id: ids[place]} : []));
  const bookmarked = new Set(bookmarkedIds());
  const wanted = records.filter(({id}) => bookmarked.has(id));
  store.dispatch(together(wanted.map(newsCachedBookmarksSetAction)));
  return records.length > 0;
}

async function fill() {
  // What hasn't come with others is asked for by itself before it is given up.
  const asked = new Set<number>();
  for (let ids = missingIds(); ids.length; ids = missingIds()) {
    const fresh = ids.filter(id => !asked.has(id)).slice(0, PORTION);
    const portion = fresh.length ? fresh : ids.slice(0, 1);
    fresh.forEach(id => asked.add(id));
    await fetchArticles(portion);
    if (!(await takeRecords(portion)) && portion.length === 1) missed.add(portion[0]);
  }
}

/** Fills in the records that are missing; `again` also tries those that could not be had before. */
export function fillBookmarks({again = false} = {}) {
  if (again) missed.clear();
  if (!filling && missingIds().length) setFilling(fill().finally(() => setFilling(null)));
}
