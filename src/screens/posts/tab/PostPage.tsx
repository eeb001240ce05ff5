import {useIsFocused} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {PageDistance} from '#/components/paging/WhenStill';
import {SelvarCarousel} from '#/components/posts/SelvarCarousel';
import {SelvarPicture} from '#/components/posts/SelvarPicture';
import {SelvarPostList} from '#/components/posts/SelvarPostList';
import {askForSelvarStart} from '#/components/posts/useSelvarStart';
import {selvarRefs, type Scroller} from '#/components/tabLists';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {
  selvarBookmarksRequestAction,
  selvarMyRequestAction,
  selvarPostListRequestAction,
  selvarSubsRequestAction,
} from '#/store/slices/selvar';
import {store} from '#/store/store';
import {usePagedList} from '#/store/usePagedList';
import type {SelvarSearchForm} from '#/types/navigation';
import {ALL, BOOKMARKS, MY, PICTURE} from './postPages';
import {useRenewal} from './useRenewal';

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

/** One page of the posts platform. */
export function PostPage({tab}: {tab: keyof typeof pages}) {
  const Page = pages[tab];
  return <Page />;
}

function BookmarksPage() {
  const posts = usePagedList({
    held: ({selvar}) => selvar.selvar_bookmarks_payload,
    ask: page => selvarBookmarksRequestAction({page}),
    begins: useAppSelector(selectors.isSignedIn),
  });
  useRenewal(posts.reload, [BOOKMARKS]);
  // A bookmark that has gone has moved a later one up to the pages that were read already.
  const count = posts.rows.length;
  const lastCount = useRef(count);
  const closeGap = useEffectEvent(() => posts.hasMore && posts.renewEnd());
  useEffect(() => {
    if (count === lastCount.current - 1) closeGap();
    lastCount.current = count;
  }, [count]);
  return <SelvarPostList type="bookmarks" posts={posts} onRef={keepBookmarks} />;
}

const search = (type: SelvarSearchForm) => navigationRef.navigate('SelvarSearchScreen', {type});

/** More posts of the day are behind the link above them. */
const SHOWN_OF_DAY = 10;

function PicturePage() {
  const start = useAppSelector(({selvar}) => selvar.selvar_init_payload);
  const fetching = useAppSelector(({selvar}) => selvar.selvar_init_fetching);
  const hasFailed = useAppSelector(({selvar}) => selvar.selvar_init_error);
  // What nobody has asked for fails in silence: yesterday's picture is better than none.
  const [isUnasked, setUnasked] = useState(false);
  const request = (isAsked: boolean) => {
    setUnasked(!isAsked);
    askForSelvarStart();
  };
  // The start brings the first pages of all lists.
  useRenewal(() => request(false), [BOOKMARKS, PICTURE, MY, ALL]);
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
      initError={hasFailed && !isUnasked}
      requestData={() => request(true)}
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
const trending = <Trending />;

/** Brings the posts of whom the user follows now: when the page is opened, or at once while nobody reads on in it. */
function useNewAuthors(reload: () => void) {
  const isOld = useAppSelector(({selvar}) => selvar.is_my_selvar_old);
  const isShown = useContext(PageDistance) === 0;
  const isInFront = useIsFocused();
  const renew = useEffectEvent((isOpened: boolean) => {
    const list = selvarRefs[MY];
    if (!isOld || !isShown || !isInFront || (!isOpened && list?.isScrolled?.())) return;
    list?.scrollToOffset({offset: 0, animated: false});
    reload();
  });
  useEffect(() => renew(true), [isShown]);
  useEffect(() => renew(false), [isOld]);
}

function MyPage() {
  const posts = usePagedList({
    held: ({selvar}) => selvar.selvar_my_payload,
    ask: page => selvarMyRequestAction({page}),
    begins: useAppSelector(selectors.isSignedIn),
  });
  useNewAuthors(posts.reload);
  useRenewal(posts.reload, [MY]);
  useEffect(() => {
    store.dispatch(selvarSubsRequestAction({page: 1, type: 'authors'}));
    store.dispatch(selvarSubsRequestAction({page: 1, type: 'hashtags'}));
  }, []);
  return <SelvarPostList type="personal" posts={posts} customHeader={trending} onRef={keepMy} />;
}

function AllPage() {
  const posts = usePagedList({
    held: ({selvar}) => selvar.selvar_post_list_payload,
    ask: page => selvarPostListRequestAction({page}),
    begins: useAppSelector(selectors.isSignedIn),
  });
  useRenewal(posts.reload, [ALL]);
  return <SelvarPostList posts={posts} onRef={keepAll} />;
}
