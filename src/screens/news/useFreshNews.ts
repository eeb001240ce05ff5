import {useEffect, useLayoutEffect} from 'react';
import {newsRefs} from '#/components/tabLists';
import {HOT, LATEST, LATEST_TAB} from '#/constants/newsLists';
import {useAppSelector} from '#/store/hooks';
import {newsAllRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {useConnectionBack} from '#/store/useConnectionBack';
import {fillBookmarks} from './bookmarkRecords';
import {fillTab, getNewsCards, getPersonalFeed, reloadTab} from './newsRequests';

const isAtTop = (key: number) => !newsRefs[key]?.isScrolled?.();

/** Asks for the news when the tab is opened first and when the connection comes back. */
export function useFreshNews() {
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const bookmarks = useAppSelector(({app}) => app.bookmarks_list_payload);

  // Before anything is painted, so that the lists begin as loading ones.
  useLayoutEffect(() => {
    getPersonalFeed();
    store.dispatch(newsAllRequestAction());
  }, []);

  useConnectionBack(() => {
    const tabs = new Set([LATEST_TAB, store.getState().app.news_tab_key]);
    // The first page would take the place of all that has been loaded since, and of the article that is being read.
    for (const key of tabs) {
      // Without a connection they may read saved articles only.
      if (!isAtTop(key)) fillTab(key);
      // The hot news stand in two tabs.
      else if (key === LATEST_TAB && !isAtTop(HOT)) getNewsCards(LATEST);
      else reloadTab(key);
    }
  });

  useEffect(() => fillBookmarks({again: connected}), [bookmarks, connected]);
}
