import {useEffect, useEffectEvent, type ReactElement} from 'react';
import {StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native';
import Animated, {SlideInLeft} from 'react-native-reanimated';
import {FlashList} from '#/platform/drawing/flashList';
import {useSteadyRows} from '#/platform/drawing/steadyRows';
import type {CommentItem} from '#/types/comments';
import {FadeLine} from '../layout/FadeLine';
import {BlockLoader} from '../loaders/BlockLoader';
import {useNearEnd} from '#/platform/drawing/useNearEnd';
import {Comment} from './Comment';
import {CommentsEmpty, CommentsFooter, CommentsTitle} from './CommentsEnds';
import type {Comments} from './useComments';

export type CommentListProps = {
  comments: Comments;
  /** What stands above the comments and scrolls with them. */
  header?: ReactElement;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onContentSizeChange?: () => void;
};

const keyOf = ({id}: CommentItem) => String(id);

/**
 * The list of comments, the newest at the bottom beside the input. On their own page it begins there; below an article it
 * holds the article, too, so that both are one way to scroll.
 */
export function NewsComments({comments, header, onScroll, onContentSizeChange}: CommentListProps) {
  const {pages, list, end, card, newsData, selvar, invertedLoading, inputHeight, answeredId, editedId} =
    comments;
  const {items, reach, isLoading} = pages;
  const isNearEnd = useNearEnd();
  const {noteScroll, onCommitLayoutEffect} = useSteadyRows(list, end.isArriving);

  // Keyboard and input take their room from above, and on the comments' own page new ones do, too: the last one stays
  // beside the input.
  const stay = useEffectEvent(() => end.stay());
  const newestId = items.at(-1)?.id;
  useEffect(() => stay(), [inputHeight]);
  useEffect(() => {
    if (!invertedLoading) stay();
  }, [invertedLoading, newestId, items.length]);

  const scroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event);
    noteScroll();
    end.onScroll(event.nativeEvent);
    const {contentOffset, contentSize} = event.nativeEvent;
    // What lies on the way to the end isn't read.
    if (!invertedLoading || !list.current || end.isArriving()) return;
    // Further comments belong below the last one that was paged in, which may stand far above the newest ones.
    const last = list.current.getLayout(reach);
    const height = last ? list.current.getFirstItemOffset() + last.y + last.height : contentSize.height;
    const isPast = contentOffset.y > height;
    if (!isPast && isNearEnd({...event.nativeEvent, contentSize: {...contentSize, height}}, items.length))
      pages.loadMore();
  };

  // The way to the end isn't known before the input's height.
  if (!invertedLoading && !inputHeight) return null;
  if (!invertedLoading && isLoading && !items.length)
    return (
      <View style={styles.whole}>
        <BlockLoader type="comments_list" />
      </View>
    );
  const footer = <CommentsFooter comments={comments} />;
  // A list drawn from the bottom gives few rows the whole window: what follows them would push its head out.
  const isFooterInRow = !invertedLoading && items.length > 0;
  return (
    <Animated.View
      entering={invertedLoading ? undefined : SlideInLeft}
      onLayout={end.stay}
      style={styles.whole}
    >
      {invertedLoading ? null : <FadeLine height={1} style={styles.fade} />}
      <FlashList
        ref={list}
        data={items}
        keyExtractor={keyOf}
        renderItem={({item}) => (
          <>
            <Comment
              {...card}
              item={item}
              newsData={newsData}
              selvar={selvar}
              replying={item.id === answeredId}
              editing={item.id === editedId}
            />
            {isFooterInRow && item.id === newestId ? footer : null}
          </>
        )}
        extraData={[answeredId, editedId, newestId, inputHeight]}
        maintainVisibleContentPosition={{startRenderingFromBottom: !invertedLoading}}
        onScroll={scroll}
        onContentSizeChange={() => {
          onContentSizeChange?.();
          end.onContentSizeChange();
        }}
        onCommitLayoutEffect={onCommitLayoutEffect}
        scrollEventThrottle={16}
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <>
            {header}
            <CommentsTitle comments={comments} />
          </>
        }
        ListEmptyComponent={<CommentsEmpty comments={comments} />}
        ListFooterComponent={isFooterInRow ? null : footer}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({whole: {flex: 1}, fade: {position: 'absolute', top: 0}});
