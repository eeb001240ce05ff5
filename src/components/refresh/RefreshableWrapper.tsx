import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState, type ReactElement} from 'react';
import {
  StyleSheet,
  View,
  type NativeScrollEvent,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {Gesture, GestureDetector, type PanGesture} from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {stopClicksOfDrags} from '#/platform/drawing/clicksOfDrags';
import {FadeLine} from '../layout/FadeLine';
import {Loader, type LoaderHandle} from '../loaders/Loader';
import {PullableScrollView, ScrollContext} from './PullableScrollView';
import {configurePull, type PullOptions} from './pullGesture';

/** What the wrapped list must be given; content that is no list stands in a `PullableScrollView`. */
export type PullableListProps = Pick<
  ScrollViewProps,
  'bounces' | 'overScrollMode' | 'onScroll' | 'onScrollEndDrag' | 'scrollEventThrottle'
> & {renderScrollComponent: typeof drawScrollView};

const drawScrollView = (props: ScrollViewProps) => <PullableScrollView {...props} />;

type Props = PullOptions & {
  /** Draws the list with these props. */
  children: (list: PullableListProps) => ReactElement;
  /** The owner is refreshing; its fall ends the refresh. */
  isLoading: boolean;
  onRefresh: () => void;
  /** The full way of a pull; half of it refreshes. */
  refreshHeight?: number;
  /** The list counts as at its top up to this offset. */
  refreshOffsetY?: number;
  hitSlop?: Parameters<PanGesture['hitSlop']>[0];
  /** The list's own handlers. */
  onScroll?: (scrolled: NativeScrollEvent) => void;
  onScrollEndDrag?: () => void;
  /** Receives false while a pull moves the list. */
  setScrollEnabled?: (enabled: boolean) => void;
  /** Runs when a refresh begins. */
  scrollToTop?: () => void;
  /** The pull has ended, or the finger has left the list. */
  onGestureCompleted?: () => void;
  /** A worklet for a header that follows: the way left of a pull, or the offset of a list scrolled further down. */
  onScrollCallback?: (position: number, isScrolling?: boolean) => void;
  /** While true at the start of a drag, the drag is only reported. */
  pulldownWithoutRefresh?: SharedValue<boolean>;
  /** Receives how far the list is pulled. */
  contentOffset?: SharedValue<number>;
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** The longest wait for the owner to begin loading, in milliseconds. */
const BEGIN_TIME = 1000;
/** A reported pull counts down from here. */
const REPORTED_WAY = 150;

/** Pull to refresh: the list follows the finger and uncovers the loader behind it. */
export function RefreshableWrapper({
  children,
  isLoading,
  onRefresh,
  refreshHeight = 150,
  refreshOffsetY = 0,
  hitSlop,
  onScroll,
  onScrollEndDrag,
  setScrollEnabled,
  scrollToTop,
  onGestureCompleted,
  onScrollCallback,
  pulldownWithoutRefresh,
  contentOffset,
  wrapperStyle,
  ...options
}: Props) {
  const {inverted = false} = options;
  const [loader, setLoader] = useState<LoaderHandle | null>(null);
  /** Counts the refreshes that were asked for and those that began. */
  const refreshCount = useSharedValue(0);
  const listContentOffsetY = useSharedValue(0);
  const loaderOffsetY = useSharedValue(0);
  const isLoaderActive = useSharedValue(false);
  const isRefreshing = useSharedValue(false);
  const onlyReports = useSharedValue(false);
  const threshold = refreshHeight / 2;
  const [scroll] = useState(() => Gesture.Native());
  const area = useRef<View>(null);
  useLayoutEffect(() => stopClicksOfDrags(area.current), []);

  const moveBack = () => {
    loader?.setProgress(0);
    isRefreshing.set(false);
    isLoaderActive.set(false);
    loaderOffsetY.set(inverted ? 0 : withTiming(0));
  };
  const endRefresh = useEffectEvent(moveBack);
  useEffect(() => {
    if (isLoading) refreshCount.set(count => count + 1);
    else endRefresh();
  }, [isLoading, refreshCount]);

  const refresh = () => {
    const asked = refreshCount.get() + 1;
    refreshCount.set(asked);
    onRefresh();
    loader?.setPlay();
    scrollToTop?.();
    // An owner that has nothing to load must not leave the list pulled down.
    setTimeout(() => {
      if (refreshCount.get() === asked) moveBack();
    }, BEGIN_TIME);
  };

  const follow = (distance: number) => {
    if (distance > threshold) loader?.setPlay();
    else loader?.setProgress(distance / refreshHeight);
  };
  const begin = () => setScrollEnabled?.(false);
  const complete = (refreshes: boolean, movesBack: boolean) => {
    onGestureCompleted?.();
    if (refreshes) refresh();
    if (movesBack) moveBack();
    setScrollEnabled?.(true);
  };

  const pull = Gesture.Pan()
    .onStart(() => onlyReports.set(pulldownWithoutRefresh?.get() ?? false))
    .onUpdate(({translationY}) => {
      if (onScrollCallback && onlyReports.get()) {
        onScrollCallback(REPORTED_WAY - translationY);
        return;
      }
      const distance = inverted ? -translationY : translationY;
      if (isRefreshing.get() || distance < 0) return;
      if (!isLoaderActive.get()) {
        if (listContentOffsetY.get() > refreshOffsetY) return;
        isLoaderActive.set(true);
        scheduleOnRN(begin);
      }
      loaderOffsetY.set(Math.min(distance, refreshHeight));
      scheduleOnRN(follow, loaderOffsetY.get());
    })
    .onFinalize((_event, wasPulling) => {
      if (!wasPulling) return;
      const isIdle = !isRefreshing.get();
      const refreshes = isIdle && isLoaderActive.get() && loaderOffsetY.get() >= threshold;
      if (refreshes) {
        isRefreshing.set(true);
        loaderOffsetY.set(withTiming(threshold));
      }
      scheduleOnRN(complete, refreshes, isIdle && !refreshes && isLoaderActive.get());
    });
  configurePull(pull, scroll, options);
  if (hitSlop) pull.hitSlop(hitSlop);

  useAnimatedReaction(
    () => loaderOffsetY.get(),
    distance => contentOffset?.set(distance),
  );
  const moving = useAnimatedStyle(() => ({
    transform: [{translateY: loaderOffsetY.get() * (inverted ? -1 : 1)}],
  }));
  const list: PullableListProps = {
    bounces: false,
    overScrollMode: 'never',
    scrollEventThrottle: 16,
    renderScrollComponent: drawScrollView,
    onScroll: ({nativeEvent}) => {
      const {y} = nativeEvent.contentOffset;
      if (y > listContentOffsetY.get()) onScrollCallback?.(y, true);
      listContentOffsetY.set(y);
      onScroll?.(nativeEvent);
    },
    onScrollEndDrag: () => {
      onScrollEndDrag?.();
      onGestureCompleted?.();
    },
  };
  return (
    <GestureDetector gesture={pull} touchAction="pan-y">
      <View ref={area} style={[styles.fill, wrapperStyle]}>
        <View style={inverted ? styles.lowerLoader : styles.loader}>
          <Loader ref={setLoader} controlled noZIndex />
        </View>
        <Animated.View style={[styles.fill, moving]}>
          <ScrollContext value={scroll}>{children(list)}</ScrollContext>
          {isLoading ? <FadeLine style={inverted ? styles.lowerFade : styles.fade} /> : null}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  loader: {position: 'absolute', top: 5, width: '100%', alignItems: 'center'},
  lowerLoader: {position: 'absolute', bottom: 15, width: '100%', alignItems: 'center'},
  fade: {position: 'absolute', top: -12},
  lowerFade: {position: 'absolute', bottom: -12, transform: [{scaleY: -1}]},
});
