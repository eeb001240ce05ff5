/*
 * Lays out the page of the day as a pullable scroll view whose sections are each left out when
 * they have no data. The data and `fetching` come from the parent, and a pull calls `requestData`;
 * when `fetching` falls back to false, the time is noted and the carousels return to their first
 * page. The refs hold what just the handlers need, while the two states change what is drawn. A
 * failed request, or data without any content, replaces the page by the offline sign with its
 * retry.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View, type ScrollView} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {PullableScrollView} from '#/platform/drawing/pullArea';
import {navigationRef} from '#/platform/exchange/navigation';
import {hasPassed} from '#/platform/running/timing';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {appGoToScreen} from '#/store/slices/app';
import {store} from '#/store/store';
import type {CoinItem, CoinMention} from '#/types/coins';
import type {ApiPost, SelvarAuthor, SelvarHashtag, SelvarStart} from '#/types/selvar';
import {NoInternet} from '../loaders/NoInternet';
import {SeeAllHeader} from '../paging/SeeAllHeader';
import {RefreshableWrapper} from '../refresh/RefreshableWrapper';
import type {Scroller} from '../tabLists';
import {openPosts} from './openPosts';
import {shownPosts} from './postListRules';
import {SelvarCarousel, type SelvarCarouselHandle} from './SelvarCarousel';
import {SelvarTagsRow} from './SelvarTagsRow';
import {SelvarTOD} from './SelvarTOD';

/**
 * `tickers` holds the coins of the day as gainers and losers, whereas `top_tickers` holds
 * mentioned coins that are drawn as tags.
 */
export type PictureData = {
  pod?: ApiPost[];
  top_authors?: SelvarAuthor[];
  tickers?: Partial<SelvarStart['topTickersDay']>;
  top_tickers?: CoinMention[];
  top_hashtags?: SelvarHashtag[];
};

type Props = {
  data: PictureData;
  /** The last request for the data has failed. */
  initError: boolean;
  /**
   * Has to turn true after a pull and false again at the end, on failure too, for that pull to be
   * completed.
   */
  fetching: boolean;
  /** Asks for the data anew; true when the page was pulled. */
  requestData: (isPull?: boolean) => void;
  /**
   * Gets a handle while the scroll view is mounted, and null when it goes.
   */
  onRef?: (page: Scroller | null) => void;
  onSearch: (type: 'top_authors' | 'top_hashtags') => void;
};

/** A pull so soon after the last answer asks for nothing; in milliseconds. */
const QUIET_TIME = 15_000;

const openCoin = (item: CoinItem) => navigationRef.navigate('CoinInfoScreen', {item});
/**
 * Goes through the store, unlike `openCoin`, because the tab has to be activated along with the
 * screen.
 */
const openMarket = () =>
  store.dispatch(
    appGoToScreen({
      screen: 'MainTabs',
      params: {screen: 'Market'},
      activateTab: AppConstants.tabIndexes.COINS,
    }),
  );

/** What stands out today: posts, authors, coins, hashtags and tickers. */
export function SelvarPicture({data, initError, fetching, requestData, onRef, onSearch}: Props) {
  const blacklist = useAppSelector(({user}) => user.user_blacklist);
  const [isAtTop, setAtTop] = useState(true);
  const [isPulled, setPulled] = useState(false);
  // Kept in a ref, since a scroll position in state would redraw the page on each scroll event.
  const offset = useRef(0);
  const loadedAt = useRef(0);
  const wasPulled = useRef(false);
  const posts = useRef<SelvarCarouselHandle>(null);
  const authors = useRef<SelvarCarouselHandle>(null);

  const turnBack = () => [posts, authors].forEach(({current}) => current?.snapToItem(0));
  // An effect event sees current values without being a dependency, so the effect below depends on
  // `fetching` alone. Loads that the user didn't pull for leave the carousels where they are.
  const endLoad = useEffectEvent(() => {
    loadedAt.current = Date.now();
    if (wasPulled.current) turnBack();
    wasPulled.current = false;
  });
  // Also runs on mount: if nothing is being fetched then, the quiet time starts with the opening
  // of the page.
  useEffect(() => {
    if (!fetching) endLoad();
  }, [fetching]);
  // Setting state during render makes React redraw at once, before the children are drawn with the
  // old value. The condition is false on the second pass, which prevents a loop.
  if (isPulled && !fetching) setPulled(false);
  // A pull 10 seconds after the last load just turns the carousels back; after 20 seconds it asks
  // for new data. `fetching` must be true by the next render, or the check above drops `isPulled`
  // again and the loading sign ends early.
  const refresh = () => {
    if (!hasPassed(QUIET_TIME, loadedAt.current)) return turnBack();
    requestData(true);
    wasPulled.current = true;
    setPulled(true);
  };

  // The defaults stand in for undefined fields, so the length checks and sections below need no
  // further guards.
  const {pod = [], top_authors = [], tickers = {}, top_tickers = [], top_hashtags = []} = data;
  const hasCoins = Boolean(tickers.gainers?.length || tickers.lossers?.length);
  const hasTags = top_tickers.length > 0 || top_hashtags.length > 0;
  // An error wins over data that is still there, so older content isn't passed off as today's.
  // `pod` is counted before blocked authors are filtered out: posts that are all hidden still
  // count as an answer, not as a failed load. The retry isn't marked as a pull.
  if (initError || !(pod.length || top_authors.length || hasCoins || hasTags))
    return <NoInternet onReload={() => requestData()} />;

  // Serves as the ref of the scroll view, so React calls it with the view on mounting and with
  // null on removal; null is passed on to the parent unchanged.
  const hold = (view: ScrollView | null) => {
    // Does nothing while the page stands at its top.
    const scrollToOffset: Scroller['scrollToOffset'] = ({offset: y, animated}) => {
      if (offset.current > 0) view?.scrollTo({y, animated});
    };
    onRef?.(view && {scrollToOffset});
  };
  // Drops posts by blocked authors. The authors of the day aren't filtered, so a blocked one still
  // appears there.
  const postsOfDay = shownPosts(pod, blacklist);
  return (
    <RefreshableWrapper
      isLoading={isPulled}
      onRefresh={refresh}
      gestureEnabled={isAtTop}
      onScroll={({contentOffset}) => {
        // Positions below 0 occur when iOS bounces at the top and count as the top, so the pull
        // gesture stays enabled there.
        offset.current = contentOffset.y;
        setAtTop(contentOffset.y <= 0);
      }}
    >
      {({renderScrollComponent: _, ...list}) => (
        <PullableScrollView {...list} ref={hold} showsVerticalScrollIndicator={false}>
          {postsOfDay.length ? (
            <>
              <SeeAllHeader
                headerTextKey="selvar.POD"
                allTextKey="selvar.seeAll"
                headerAction={() => openPosts('pod')}
                style={overCards}
              />
              <SelvarCarousel type="pod" items={postsOfDay} onRef={posts} />
            </>
          ) : null}
          {top_authors.length ? (
            <>
              <SeeAllHeader
                headerTextKey="selvar.AOD"
                allTextKey="selvar.seeAll"
                headerAction={() => onSearch('top_authors')}
                style={overCards}
              />
              <SelvarCarousel type="aod" items={top_authors} onRef={authors} />
            </>
          ) : null}
          {hasCoins ? (
            <>
              <SeeAllHeader
                headerTextKey="selvar.TOD"
                allTextKey="marketCap.title"
                headerAction={openMarket}
                style={heading}
              />
              <SelvarTOD data={tickers} onPressCoinCard={openCoin} />
            </>
          ) : null}
          {hasTags ? <SeeAllHeader headerTextKey="selvar.trends" style={heading} /> : null}
          {top_hashtags.length ? (
            <>
              <SeeAllHeader
                inSelvarPicture
                headerTextKey="selvar.topHashtags"
                allTextKey="selvar.allHashtags"
                headerAction={() => onSearch('top_hashtags')}
                style={heading}
              />
              <SelvarTagsRow
                type="hashtags"
                items={top_hashtags}
                onPressItem={item => openPosts('hashtags', item)}
              />
            </>
          ) : null}
          {top_tickers.length ? (
            <>
              <SeeAllHeader inSelvarPicture headerTextKey="selvar.topTickers" style={heading} />
              <SelvarTagsRow
                type="tickers"
                items={top_tickers.map(({id, symbol}) => ({id, name: symbol}))}
                onPressItem={item => openPosts('tickers', item)}
              />
            </>
          ) : null}
          <View style={{height: 90}} />
        </PullableScrollView>
      )}
    </RefreshableWrapper>
  );
}

/**
 * Over a carousel the lower margin becomes -4, which with the card's own margin of 16 leaves a gap
 * of 12.
 */
const heading = {marginHorizontal: 16, marginTop: 20, marginBottom: 8} as const;
// The cards of a carousel have a margin of their own.
const overCards = {...heading, marginBottom: -4};
