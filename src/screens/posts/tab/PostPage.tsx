/*
 * Draws the page that belongs to a tab key and feeds it from the store. Bookmarks, the own feed
 * and all posts share one path: a selector and a request action go into `useOwnList`, which adds
 * the failure of the start request, and the result goes to `SelvarPostList`. The picture page
 * reads the start data straight from the store and renews them through `requestStart`. The lists
 * are kept in `selvarRefs` under their tab key, where `useRenewal` looks up whether one is
 * scrolled.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import type {Action} from 'redux';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {SelvarCarousel} from '#/components/posts/SelvarCarousel';
import {SelvarPicture} from '#/components/posts/SelvarPicture';
import {SelvarPostList} from '#/components/posts/SelvarPostList';
import {selvarRefs, type Scroller} from '#/components/tabLists';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {usePagedList} from '#/store/hooks/usePagedList';
import {
  selvarBookmarksRequestAction,
  selvarMyRequestAction,
  selvarPostListRequestAction,
  selvarSubsRequestAction,
  type PostList,
} from '#/store/slices/selvar';
import {store, type RootState} from '#/store/store';
import type {SelvarSearchForm} from '#/types/navigation';
import {utils} from '#/utils';
import {ALL, BOOKMARKS, MY, PICTURE} from './postPages';

/**
 * These callbacks are made once, outside the pages. React calls a ref callback whose identity has
 * changed with null and then with the list again, so one made while drawing would empty and refill
 * the entry each time.
 */
const keep = (tab: number) => (list: Scroller | null) => void (selvarRefs[tab] = list);
const keepBookmarks = keep(BOOKMARKS);
const keepPicture = keep(PICTURE);
const keepMy = keep(MY);
const keepAll = keep(ALL);

const pages = {
  [BOOKMARKS]: BookmarksPage,
  [PICTURE]: PicturePage,
  [MY]: MyPage,
  [ALL]: AllPage,
};

type PageProps = {requestStart: (isPull?: boolean) => void};

/** One page of the posts platform. */
export function PostPage({tab, ...props}: PageProps & {tab: keyof typeof pages}) {
  const Page = pages[tab];
  return <Page {...props} />;
}

/** A list that the start brings, too. Whoever signs in later gets it from there alone. */
function useOwnList(held: (state: RootState) => PostList, ask: (page: number) => Action) {
  // Read once, when the page mounts: a later sign-in does not turn it true until the page is
  // mounted anew.
  const [begins] = useState(() => utils.loggedIn());
  const posts = usePagedList({held, ask, begins, isBrought: true});
  const hasStartFailed = useAppSelector(({selvar}) => selvar.selvar_init_error);
  // The start's failure counts just while the list has no page yet. With page 1 held and the start
  // failed, the list's own `hasFailed` decides.
  return {...posts, hasFailed: posts.hasFailed || (hasStartFailed && !posts.list?.page)};
}

function BookmarksPage() {
  const posts = useOwnList(
    ({selvar}) => selvar.selvar_bookmarks_payload,
    page => selvarBookmarksRequestAction({page}),
  );
  // A bookmark that has gone has moved a later one up to the pages that were read already.
  const count = posts.rows.length;
  const lastCount = useRef(count);
  const closeGap = useEffectEvent(() => posts.hasMore && posts.renewEnd());
  // A fall by exactly one is taken for a removed bookmark: 20 rows to 19 renews the end if there
  // is more, 20 to 0 does nothing. The first run compares the count with itself. `closeGap` is an
  // effect event, so it sees the latest `posts` though the effect depends on the count alone.
  useEffect(() => {
    if (count === lastCount.current - 1) closeGap();
    lastCount.current = count;
  }, [count]);
  return <SelvarPostList type="bookmarks" posts={posts} onRef={keepBookmarks} />;
}

const search = (type: SelvarSearchForm) => navigationRef.navigate('SelvarSearchScreen', {type});

/** More posts of the day are behind the link above them. */
const SHOWN_OF_DAY = 10;

function PicturePage({requestStart}: PageProps) {
  const start = useAppSelector(({selvar}) => selvar.selvar_init_payload);
  const fetching = useAppSelector(({selvar}) => selvar.selvar_init_fetching);
  const hasFailed = useAppSelector(({selvar}) => selvar.selvar_init_error);
  // Until then the skeleton of all pages stands here.
  if (!Object.keys(start).length) return null;
  return (
    <SelvarPicture
      data={{
        pod: start.postsDay?.posts.slice(0, SHOWN_OF_DAY),
        top_authors: start.authorsDay,
        tickers: start.topTickersDay,
        top_tickers: start.topTickers,
        top_hashtags: start.topHashtags,
      }}
      fetching={fetching}
      initError={hasFailed}
      requestData={requestStart}
      onRef={keepPicture}
      onSearch={search}
    />
  );
}

/** Whom others follow now, above the own feed. */
function Trending() {
  const authors = useAppSelector(({selvar}) => selvar.selvar_init_payload.authorsTrending);
  if (!authors?.length) return <View style={{height: 20}} />;
  return (
    <View style={{paddingTop: 20, paddingBottom: 24}}>
      <SeeAllHeader
        headerTextKey="selvar.trends"
        allTextKey="selvar.seeAll"
        headerAction={() => search('authors')}
        style={{marginHorizontal: 16}}
      />
      <SelvarCarousel type="aod" items={authors} />
    </View>
  );
}
/**
 * One element for good: React can skip it when `MyPage` draws again with new posts, and its own
 * selector still redraws it when the authors change.
 */
const trending = <Trending />;

function MyPage() {
  const posts = useOwnList(
    ({selvar}) => selvar.selvar_my_payload,
    page => selvarMyRequestAction({page}),
  );
  useEffect(() => {
    store.dispatch(selvarSubsRequestAction({page: 1, type: 'authors'}));
    store.dispatch(selvarSubsRequestAction({page: 1, type: 'hashtags'}));
  }, []);
  return <SelvarPostList type="personal" posts={posts} customHeader={trending} onRef={keepMy} />;
}

function AllPage() {
  const posts = useOwnList(
    ({selvar}) => selvar.selvar_post_list_payload,
    page => selvarPostListRequestAction({page}),
  );
  return <SelvarPostList posts={posts} onRef={keepAll} />;
}
