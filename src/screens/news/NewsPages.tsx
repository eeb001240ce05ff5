/*
 * Draws one page of the news tab, chosen by the rubric's key. Each kind of page joins the props
 * that all lists share with its own data: bookmarks from records, the personal feed from its own
 * fields in the store, the others from lists held by key. The page of the latest news is the only
 * one that merges two such lists. Requests change the store, and the pages are drawn again from
 * there.
 */
import {useRef, useState} from 'react';
import {NewsList} from '#/components/news/NewsList';
import {newsRefs, type Scroller} from '#/components/tabLists';
import {useApp} from '#/components/useApp';
import {BOOKMARKS, FEED, HOT, LATEST, LATEST_TAB} from '#/constants/newsLists';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {BookmarksList} from './BookmarksList';
import {FeedEmpty} from './FeedEmpty';
import {latestNews, nextLatest, startPlace, withSaved} from './newsLists';
import * as requests from './newsRequests';
import {useNewsTabs} from './useNewsTabs';
import {useSavedNews} from './useSavedNews';

type Page = {rubric: number; analyticsTabName: string};

/**
 * Stands outside the components so that the lists get the same function at every render. The void
 * drops the assigned value, so nothing is returned to the caller.
 */
const keepList = (list: Scroller | null, rubric = 0) => void (newsRefs[rubric] = list);

/** What the lists of all tabs have in common. */
function useListOf(tab: Page) {
  const {open} = useApp();
  // The stored key is turned into a place among the tabs and back into a key, so that the focused
  // list is the one startPlace settles on, not simply the one whose key is stored.
  const tabs = useNewsTabs();
  return {
    ...tab,
    analyticsScreen: 'News',
    paddingTop: 8,
    isListFocused: useAppSelector(
      ({app, nav}) => nav.current === 'News' && tabs[startPlace(tabs, app.news_tab_key)]?.key === tab.rubric,
    ),
    loadsAll: useAppSelector(({news}) => news.news_all_fetching),
    onRef: keepList,
    onReact: (newsData: NewsItem) =>
      open({type: 'react', value: {newsData, isVisible: true, fromScreen: 'News', selvar: false}}),
  } as const;
}

/** A list's state in the store. One that has come since outranks a failure of all lists. */
function useHeldList(key: number) {
  const page = useAppSelector(({news}) => news.list_payload[key]);
  // Several lists can be loading at once, so the store holds their keys and not a single flag.
  const fetching = useAppSelector(({news}) => news.news_all_fetching || news.list_fetching.includes(key));
  const error = useAppSelector(
    ({news}) => news.list_error.includes(key) || (news.news_all_error === true && !news.list_payload[key]),
  );
  const {saved, isReading} = useSavedNews(key);
  // The list is first drawn a moment before it is asked for, and tells nobody then that there are no news.
  const [isKnown, setKnown] = useState(false);
  // Set during the render, so the first drawing with a request or a page already knows it. It only
  // ever goes from false to true and can't loop.
  if (!isKnown && (fetching || page)) setKnown(true);
  // Who sees a list isn't told that a lost line has its saved articles read: the slider would go back to its first card.
  const isLoading = fetching || (isReading && !page?.items.length);
  return {page, items: withSaved(page?.items, saved), fetching: isLoading, error, isKnown};
}

/** One page of the news tab. */
export function NewsPage(tab: Page) {
  // Each kind is a component of its own because each calls different hooks, which must not depend
  // on a condition within one component.
  switch (tab.rubric) {
    case BOOKMARKS:
      return <BookmarksPage {...tab} />;
    case FEED:
      return <FeedPage {...tab} />;
    case LATEST_TAB:
      return <LatestPage {...tab} />;
    default:
      return <RubricPage {...tab} />;
  }
}

const BookmarksPage = (tab: Page) => <BookmarksList {...useListOf(tab)} />;

function FeedPage(tab: Page) {
  const list = useListOf(tab);
  // Of sources that were all given up nothing stays.
  const feed = useAppSelector(({app, news}) => (app.sources_picked.length ? news.custom_feed_list : noFeed));
  const fetching = useAppSelector(({news}) => news.custom_feed_fetching);
  const error = useAppSelector(({news}) => news.custom_feed_error);
  return (
    <NewsList
      {...list}
      newsData={feed}
      fetching={fetching}
      error={Boolean(error)}
      emptyComponent={<FeedEmpty />}
      getNewsCards={getFeed}
      onLoadMore={requests.onLoadMorePersonal}
    />
  );
}
/**
 * One object for all calls: a selector that made a new one each time would have the page drawn
 * again after every action.
 */
const noFeed = {};
/**
 * Drops whatever arguments the list passes along.
 */
const getFeed = () => requests.getPersonalFeed();

function LatestPage(tab: Page) {
  const list = useListOf(tab);
  const hot = useHeldList(HOT);
  const latest = useHeldList(LATEST);
  const shown = latestNews(hot.items, latest.items);
  // In a ref, so that a second call before the next render already sees what the first one asked
  // for.
  const asked = useRef<ReturnType<typeof nextLatest>>(null);
  // Reads the store at the time of the call, not the list of the last render. Nothing is asked
  // while no list is held or nextLatest finds no next step. A step with page 2 asks for page 3,
  // always of the latest news, as the hot ones aren't paged here.
  const loadMore = () => {
    const held = store.getState().news.list_payload[LATEST];
    const next = held && nextLatest(held, asked.current);
    if (!next) return;
    asked.current = next;
    requests.getNewsCards(LATEST, next.page + 1);
  };
  return (
    <NewsList
      {...list}
      latestNews
      newsData={{items: shown.list}}
      sliderItems={shown.slider}
      hasNoNews={latest.isKnown && !shown.list.length}
      fetching={hot.fetching || latest.fetching}
      error={hot.error || latest.error}
      getNewsCards={requests.getLatestNewsCards}
      onLoadMore={loadMore}
    />
  );
}

function RubricPage(tab: Page) {
  const list = useListOf(tab);
  // Whether there are no news is judged by the page's total and not by the articles drawn, and a
  // missing page counts as a total of zero. Before a request or a page has been seen, isKnown
  // holds that message back.
  const {page, items, fetching, error, isKnown} = useHeldList(tab.rubric);
  return (
    <NewsList
      {...list}
      newsData={{items}}
      hasNoNews={isKnown && !page?.total}
      fetching={fetching}
      error={error}
      getNewsCards={getList}
      onLoadMore={loadMoreOf}
    />
  );
}
/**
 * Without a rubric the hot news are asked for. No page is passed on, unlike in the latest news,
 * which count their own.
 */
const getList = (rubric = HOT) => requests.getNewsCards(rubric);
const loadMoreOf = (rubric = HOT) => requests.onLoadMore(rubric);
