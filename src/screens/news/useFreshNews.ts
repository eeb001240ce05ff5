import {useEffect, useLayoutEffect, useRef} from 'react';
import {FEED} from '#/constants/newsLists';
import {useAppBack} from '#/store/hooks/useAppBack';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useConnectionBack} from '#/store/hooks/useConnectionBack';
import {selectors} from '#/store/selectors';
import {newsCustomFeedSuccessAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {fillBookmarks} from './bookmarkRecords';
import {fillTab, getAllNews, getPersonalFeed, isReadOn, renewNews} from './newsRequests';

/** Asks anew when other news languages or sources were chosen, here or elsewhere, and when somebody else reads his feed. */
function useReadersNews() {
  const userId = useAppSelector(selectors.userId);
  const languages = useAppSelector(state => selectors.newsLanguages(state).join());
  const sources = useAppSelector(({app}) => app.sources_picked.join());
  // The start brings both, and in the settings several languages are chosen one after another.
  const isInSettings = useAppSelector(({nav}) => nav.current === 'NewsSettingsScreen');
  const isChanging = useAppSelector(({app}) => app.init_fetching) || isInSettings;
  // When they close, the settings ask for all lists but the feed.
  const wasInSettings = useRef(false);
  // That screen renews the feed itself.
  const isPicking = useAppSelector(({nav}) => nav.current === 'CustomizeFeedScreen');
  const asked = useRef({userId, languages, sources});
  useEffect(() => {
    if (isInSettings) wasInSettings.current = true;
    if (isChanging) return;
    const getOthers = wasInSettings.current ? getPersonalFeed : getAllNews;
    wasInSettings.current = false;
    const before = asked.current;
    asked.current = {userId, languages, sources};
    const isOther = userId !== before.userId;
    const areOthers = sources !== before.sources;
    // Those are somebody else's, or can't be read.
    if (languages !== before.languages || (isOther && areOthers))
      store.dispatch(newsCustomFeedSuccessAction({}));
    if (languages !== before.languages) getOthers();
    // Who only has to sign in again reads on where he is.
    else if (areOthers ? isOther || !isPicking : isOther && !isReadOn(FEED)) getPersonalFeed();
  }, [userId, languages, sources, isChanging, isInSettings, isPicking]);
}

/** Asks for the news when the tab is opened first, when they must be others, and when connection or app come back. */
export function useFreshNews() {
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const bookmarks = useAppSelector(({app}) => app.bookmarks_list_payload);

  // Before anything is painted, so that the lists begin as loading ones.
  useLayoutEffect(getAllNews, []);
  useReadersNews();

  useConnectionBack(renewNews);
  // What the server couldn't give before may come now. Without a connection, its return brings it.
  useAppBack(() => connected && fillTab(store.getState().app.news_tab_key));

  useEffect(fillBookmarks, [bookmarks, connected]);
}
