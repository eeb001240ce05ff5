import type {FlashListRef} from '@shopify/flash-list';
import {useEffect, useRef, useState, type ReactElement} from 'react';
import type {NativeScrollEvent, StyleProp, ViewStyle} from 'react-native';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {TapSafeList} from '#/components/rows/TapSafeList';
import {isAlmostRead, useNearEnd} from '#/platform/drawing/useNearEnd';
import type {Scroller} from '#/components/tabLists';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useConnectionBack} from '#/store/hooks/useConnectionBack';
import {selectors} from '#/store/selectors';
import type {NewsItem, NewsListItem} from '#/types/news';
import {MainNewsSlider, type SliderHandle} from './MainNewsSlider';
import {NewsListEmpty, NewsListFooter} from './NewsListEnds';
import {
  emptyState,
  footerState,
  isLargeCard,
  isMessageList,
  keyOf,
  shownItems,
  type ShownItem,
} from './newsListRules';
import {NewsListRow, type RowLook} from './NewsListRow';
import {useNewsTaps} from './useNewsTaps';
import {usePollViews, viewabilityConfig} from './usePollViews';

type Props = Pick<RowLook, 'onReact' | 'searchWord' | 'isBookmarks' | 'noReactions' | 'previewEnabled'> & {
  newsData: {items?: NewsListItem[]};
  /** The key of the list, which its callbacks receive. */
  rubric?: number;
  /** Asks for the first page. Keep all callbacks the same functions, or the rows are drawn anew. */
  getNewsCards: (rubric?: number) => void;
  /** Asks for the next page, if there is one. */
  onLoadMore?: (rubric?: number) => void;
  fetching?: boolean;
  /** The last request has failed. */
  error?: boolean;
  /** An empty list shows that it loads. */
  showFetching?: boolean;
  hasNoNews?: boolean;
  emptyComponent?: ReactElement;
  /** An empty list shows anything at all. */
  renderEmpty?: boolean;
  /** Hot news above the list. */
  sliderItems?: NewsItem[];
  /** The slider goes back to its first card after each load. */
  latestNews?: boolean;
  /** Hot news are large on the news tab only. */
  analyticsScreen?: 'News' | 'Bookmark' | 'Search' | 'Related News';
  analyticsTabName?: string;
  onRef?: (list: Scroller | null, rubric?: number) => void;
  paddingTop?: number;
  style?: ViewStyle;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** False for a page beside the shown one. */
  isListFocused?: boolean;
  /** A plain space below the last row. */
  padFooter?: boolean;
  noPagination?: boolean;
  hasFooter?: boolean;
  /** A change ends a pull like a load that has ended. */
  itemCount?: number;
  noRefresh?: boolean;
  disablePics?: boolean;
  onScrollBegin?: () => void;
  /** All lists of the news tab are loading. */
  loadsAll?: boolean;
};

const noItems: NewsItem[] = [];
const typeOf = (item: ShownItem) => item.type ?? (item.inMain ? 'hot' : 'article');

/** The one list of news, with its loading, empty and failed states. */
export function NewsList({
  newsData,
  rubric,
  getNewsCards,
  onLoadMore,
  fetching = false,
  error = false,
  showFetching = true,
  hasNoNews = false,
  emptyComponent,
  renderEmpty = true,
  sliderItems = noItems,
  latestNews = false,
  analyticsScreen,
  analyticsTabName,
  onRef,
  paddingTop = 16,
  style,
  wrapperStyle,
  isListFocused = true,
  padFooter = false,
  noPagination = false,
  hasFooter = true,
  itemCount = 0,
  noRefresh = false,
  disablePics = false,
  onScrollBegin,
  loadsAll = false,
  onReact,
  searchWord,
  isBookmarks,
  noReactions,
  previewEnabled,
}: Props) {
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const hidesPictures = useAppSelector(({app}) => app.news_params.no_pictures);
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const offlineNews = useAppSelector(({pro}) => pro.downloaded_news);
  const taps = useNewsTaps({rubric, analyticsTabName});
  const isNearEnd = useNearEnd();

  const [isAtTop, setAtTop] = useState(true);
  const [hasScrolled, setScrolled] = useState(false);
  /** The item count at which the running pull has begun. */
  const [pulledAt, setPulledAt] = useState<number | null>(null);
  const slider = useRef<SliderHandle>(null);
  const offset = useRef(0);
  const isAtEnd = useRef(false);

  const items = shownItems(newsData.items);
  const noPictures = disablePics || (hidesPictures && isSignedIn);
  const isNewsTab = analyticsScreen === 'News';

  const isPulled = pulledAt !== null && fetching && pulledAt === itemCount;
  // Also ends a pull whose source had nothing to ask for.
  if (pulledAt !== null && !isPulled) setPulledAt(null);
  const onViewableItemsChanged = usePollViews({items, isShown: isListFocused, isPulled});

  useEffect(() => {
    if (!fetching && latestNews) slider.current?.snapToItem(0);
  }, [fetching, latestNews]);

  const reload = () => getNewsCards(rubric);
  const refresh = () => {
    reload();
    setPulledAt(itemCount);
  };
  const loadMore = () => onLoadMore?.(rubric);

  // Whoever has come to the end without a connection reads on when it is back.
  useConnectionBack(() => {
    if (isListFocused && !noPagination && !fetching && isAtEnd.current) loadMore();
  });

  if (!items.length) {
    const hasEmptyComponent = Boolean(emptyComponent);
    const list = {
      isFocused: isListFocused,
      fetching: fetching || loadsAll,
      showFetching,
      connected,
      error,
      renderEmpty,
      hasEmptyComponent,
      hasNoNews,
    };
    return (
      <NewsListEmpty
        state={emptyState(list)}
        hasSlider={latestNews || loadsAll}
        emptyComponent={emptyComponent}
        onReload={reload}
      />
    );
  }

  const scroll = (scrolled: NativeScrollEvent) => {
    offset.current = scrolled.contentOffset.y;
    isAtEnd.current = isAlmostRead(scrolled);
    setAtTop(offset.current <= 0);
    setScrolled(true);
    if (!noPagination && !fetching && connected && isNearEnd(scrolled, items.length)) loadMore();
  };
  const hold = (list: FlashListRef<ShownItem> | null) => {
    const scrollToOffset: Scroller['scrollToOffset'] = to => {
      if (offset.current > 0) list?.scrollToOffset(to);
    };
    onRef?.(list && {scrollToOffset, isScrolled: () => offset.current > 0}, rubric);
  };
  const footerHeight = isNewsTab || analyticsScreen === 'Bookmark' ? AppConstants.tabBarHeight + 55 : 25;

  return (
    <RefreshableWrapper
      isLoading={isPulled}
      onRefresh={refresh}
      gestureEnabled={isAtTop && !noRefresh}
      isRecyclingList
      onScroll={scroll}
      wrapperStyle={wrapperStyle}
    >
      {list => (
        <TapSafeList
          {...list}
          ref={hold}
          data={items}
          keyExtractor={keyOf}
          getItemType={typeOf}
          renderItem={({item, index}) => (
            <NewsListRow
              {...taps}
              item={item}
              isLarge={isLargeCard(item, {isNewsTab, noPictures: disablePics || hidesPictures})}
              noPictures={noPictures}
              hasMargins={item.type === 'poll' && isMessageList(rubric)}
              shouldReportDimensions={index === 0 && latestNews}
              onReact={onReact}
              searchWord={searchWord}
              isBookmarks={isBookmarks}
              noReactions={noReactions}
              previewEnabled={previewEnabled}
            />
          )}
          onScrollBeginDrag={onScrollBegin}
          onViewableItemsChanged={onViewableItemsChanged}
          viewabilityConfig={viewabilityConfig}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          // Who reads on stays at the same article; who stands at the top sees what is new.
          maintainVisibleContentPosition={{disabled: isAtTop}}
          contentContainerStyle={{paddingTop, ...style}}
          ListHeaderComponent={
            sliderItems.length ? (
              <MainNewsSlider
                onRef={slider}
                items={sliderItems}
                noPictures={noPictures}
                offlineNews={offlineNews}
                onPressCard={taps.onPress}
                onComment={taps.onComment}
                onReact={onReact}
              />
            ) : null
          }
          ListFooterComponent={
            <NewsListFooter
              state={footerState({hasFooter, noPagination, padFooter, error, connected})}
              height={footerHeight}
              isLoading={hasScrolled && fetching && !isPulled}
              onLoadMore={loadMore}
            />
          }
        />
      )}
    </RefreshableWrapper>
  );
}
