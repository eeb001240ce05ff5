import {useSyncExternalStore} from 'react';
import {idsOf} from '#/store/bookmarkIds';
import {endOf} from '#/store/endOf';
import {newsCachedBookmarksSetAction} from '#/store/slices/app';
import {newsGetSingleRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {utils} from '#/utils';

// The bookmarks tab shows records that the device holds. They are filled in for the bookmarked ids, one after another.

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

/**
 * The newest bookmarked article without a record, as of now: the user may have changed the bookmarks meanwhile. Each of the
 * older ones then comes below those that are read already.
 */
function nextMissing() {
  const {bookmarks_list_payload, cached_bookmarks} = store.getState().app;
  const held = new Set(cached_bookmarks.map(({id}) => Number(id)));
  return idsOf(bookmarks_list_payload)
    .map(Number)
    .reverse()
    .find(id => !held.has(id) && !missed.has(id));
}

const savedArticle = (article_id: number) => utils.getCachedNews({article_id, noContent: true});

const isKept = (id: number) => utils.safeExec(() => utils.keepCachedNews(id));

async function findArticle(id: number) {
  if ((await isKept(id)) || !store.getState().offline.isConnected) return savedArticle(id);
  // Whoever has just set the bookmark is fetching the article already.
  await utils.asyncDelay();
  if (!(await isKept(id))) await endOf(newsGetSingleRequestAction({article_id: id}));
  return savedArticle(id);
}

async function fill() {
  for (let id = nextMissing(); id !== undefined; id = nextMissing()) {
    const article = await findArticle(id);
    const isWanted = idsOf(store.getState().app.bookmarks_list_payload).map(Number).includes(id);
    if (!article) missed.add(id);
    else if (isWanted) store.dispatch(newsCachedBookmarksSetAction({...article, id}));
  }
}

/** Fills in the records that are missing; `again` also tries those that could not be had before. */
export function fillBookmarks({again = false} = {}) {
  if (again) missed.clear();
  if (!filling && nextMissing() !== undefined) setFilling(fill().finally(() => setFilling(null)));
}
