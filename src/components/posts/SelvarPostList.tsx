import type {FlashListRef} from '@shopify/flash-list';
import {useContext, useEffect, useEffectEvent, useRef, useState, type ReactElement} from 'react';
import {View, type NativeScrollEvent} from 'react-native';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {Empty} from '#/components/loaders/Empty';
import {NoInternet} from '#/components/loaders/NoInternet';
import {NoResults} from '#/components/loaders/NoResults';
import {PageDistance} from '#/components/paging/WhenStill';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {TapSafeList} from '#/components/rows/TapSafeList';
import type {Scroller} from '#/components/tabLists';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {usePagedList} from '#/store/hooks/usePagedList';
import {selectors} from '#/store/selectors';
import type {PostList} from '#/store/slices/selvar';
import type {ApiPost} from '#/types/selvar';
import {emptyState, emptyText, shownPosts, type PostListType} from './postListRules';
import {SelvarNewsCard} from './SelvarNewsCard';

type Paged = ReturnType<typeof usePagedList<PostList>>;

/** A list that loads by pages, or its rows alone, which neither refresh nor go on. */
type PostSource = Pick<Paged, 'rows'> & Partial<Omit<Paged, 'rows'>>;

type Props = {
  posts: PostSource;
  type?: PostListType;
  /** Stands above the first card and scrolls with it. */
  customHeader?: ReactElement;
  onRef?: (list: Scroller | null) => void;
  /** The screen's name in the reports about reactions. */
  analyticsScreen?: string;
};

/** So few cards may leave nothing to scroll; then more are fetched. */
const SCREENFUL = 5;

const keyOf = ({id}: ApiPost) => String(id);

/** The one list of posts, with its loading, empty and failed states. */
export function SelvarPostList({posts, type, customHeader, onRef, analyticsScreen}: Props) {
  const {lang} = useApp();
  // With rows alone the defaults hold: nothing loads, has failed or is left to fetch, and without
  // refresh the pull gesture stays off.
  const {rows, loading = null, hasFailed = false, hasMore = false, refresh} = posts;
  const noPics = useAppSelector(({app}) => app.selvar_params?.no_pictures ?? false);
  const blacklist = useAppSelector(({user}) => user.user_blacklist);
  const isPlatformOn = useAppSelector(selectors.selvarEnabled);
  const isInSight = useContext(PageDistance) === 0;
  const [isAtTop, setAtTop] = useState(true);
  // A ref, because scrollToOffset reads it later, outside a render, and a new offset alone needs
  // no redraw.
  const offset = useRef(0);
  const shown = shownPosts(rows, blacklist);

  // A page may consist of blocked authors' posts.
  const isShort = hasMore && !loading && !hasFailed && shown.length < SCREENFUL && shown.length < rows.length;
  const fillUp = useEffectEvent(() => posts.loadMore?.());
  // With 20 rows of which 3 are shown, 3 < 5 and 3 < 20, so the next page is asked for; with 3
  // rows that are all shown, 3 < 3 fails and nothing is fetched. The length among the dependencies
  // lets another page start another fetch even if isShort is still true.
  useEffect(() => {
    if (isShort) fillUp();
  }, [isShort, rows.length]);

  if (!shown.length) {
    // A short list counts as loading, so the text for an empty one doesn't flash up between two
    // pages of blocked posts.
    switch (emptyState({isInSight, isLoading: loading !== null || isShort, hasFailed})) {
      case 'skeleton':
        return (
          <View style={{flex: 1}}>
            <BlockLoader noZIndex type="selvar_posts" />
          </View>
        );
      case 'error':
        return <NoInternet onReload={posts.retry} />;
      case 'text':
        return <NoResults text={lang(emptyText(type, isPlatformOn))} />;
      case 'blank':
        return <Empty />;
    }
  }

  const scroll = (scrolled: NativeScrollEvent) => {
    offset.current = scrolled.contentOffset.y;
    // An offset below 0, as when iOS bounces, counts as the top too.
    setAtTop(offset.current <= 0);
    posts.onScroll?.(scrolled);
  };
  // React passes null when the list goes, and onRef then gets null instead of a scroller.
  const hold = (list: FlashListRef<ApiPost> | null) => {
    const scrollToOffset: Scroller['scrollToOffset'] = to => {
      // A call while the list stands at its top is dropped, whatever offset it asks for.
      if (offset.current > 0) list?.scrollToOffset(to);
    };
    onRef?.(list && {scrollToOffset});
  };
  return (
    <RefreshableWrapper
      isRecyclingList
      isLoading={loading === 'pull'}
      onRefresh={() => refresh?.()}
      gestureEnabled={isAtTop && Boolean(refresh)}
      onScroll={scroll}
    >
      {list => (
        <TapSafeList
          {...list}
          ref={hold}
          data={shown}
          keyExtractor={keyOf}
          getItemType={({image}) => (image && !noPics ? 'picture' : 'text')}
          renderItem={({item}) => (
            <SelvarNewsCard item={item} noPics={noPics} analyticsScreen={analyticsScreen} />
          )}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          // Who reads on stays at the same post; who stands at the top sees what is new.
          maintainVisibleContentPosition={{disabled: isAtTop}}
          ListHeaderComponent={customHeader ?? <View style={{height: 20}} />}
          ListFooterComponent={<View style={{height: 90}} />}
        />
      )}
    </RefreshableWrapper>
  );
}
