import {useEffect, useEffectEvent, useRef, useState, type ReactElement} from 'react';
import {
  StyleSheet,
  View,
  type NativeScrollEvent,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {
  PullableScrollView,
  PullArea,
  type PullAreaHandle,
  type PullAreaProps,
} from '#/platform/drawing/pullArea';
import {pullLimits, type PullOptions} from '#/platform/drawing/pullLimits';
import {FadeLine} from '../layout/FadeLine';
import {Loader, type LoaderHandle} from '../loaders/Loader';
import {ScrollWatchers} from './useScrollSteps';

/** What the wrapped list must be given; content that is no list stands in a `PullableScrollView`. */
type PullableListProps = Pick<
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
  hitSlop?: PullAreaProps['hitSlop'];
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
  pulldownWithoutRefresh?: PullAreaProps['onlyReports'];
  /** Receives how far the list is pulled. */
  contentOffset?: PullAreaProps['pulled'];
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** The longest wait for the owner to begin loading, in milliseconds. */
const BEGIN_TIME = 1000;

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
  const loader = useRef<LoaderHandle>(null);
  const area = useRef<PullAreaHandle>(null);
  const offset = useRef(0);
  const [watchers] = useState(() => new Set<(offset: number) => void>());
  /** Counts the refreshes that were asked for and those that began. */
  const refreshCount = useRef(0);

  const moveBack = () => {
    loader.current?.setProgress(0);
    area.current?.moveBack();
  };
  const endRefresh = useEffectEvent(moveBack);
  useEffect(() => {
    if (isLoading) refreshCount.current += 1;
    else endRefresh();
  }, [isLoading]);

  const refresh = () => {
    refreshCount.current += 1;
    const asked = refreshCount.current;
    onRefresh();
    loader.current?.setPlay();
    scrollToTop?.();
    // An owner that has nothing to load must not leave the list pulled down.
    setTimeout(() => {
      if (refreshCount.current === asked) moveBack();
    }, BEGIN_TIME);
  };

  const follow = (distance: number) => {
    if (distance > refreshHeight / 2) loader.current?.setPlay();
    else loader.current?.setProgress(distance / refreshHeight);
  };
  const complete = (refreshes: boolean, hasPulled: boolean) => {
    onGestureCompleted?.();
    if (refreshes) refresh();
    else if (hasPulled) moveBack();
    setScrollEnabled?.(true);
  };

  const scrolled: PullableListProps['onScroll'] = ({nativeEvent}) => {
    const {y} = nativeEvent.contentOffset;
    if (y > offset.current) onScrollCallback?.(y, true);
    offset.current = y;
    area.current?.noteOffset(y);
    watchers.forEach(tell => tell(y));
    onScroll?.(nativeEvent);
  };
  const letGo = () => {
    onScrollEndDrag?.();
    onGestureCompleted?.();
  };
  return (
    <PullArea
      ref={area}
      loader={
        <View style={inverted ? styles.lowerLoader : styles.loader}>
          <Loader ref={loader} controlled noZIndex />
        </View>
      }
      limits={pullLimits(options)}
      isInverted={inverted}
      refreshHeight={refreshHeight}
      refreshOffsetY={refreshOffsetY}
      hitSlop={hitSlop}
      onBegin={() => setScrollEnabled?.(false)}
      onPull={follow}
      onEnd={complete}
      onReport={onScrollCallback}
      onlyReports={pulldownWithoutRefresh}
      pulled={contentOffset}
      style={wrapperStyle}
    >
      <ScrollWatchers value={watchers}>
        <PulledList draw={children} onScroll={scrolled} onScrollEndDrag={letGo} />
      </ScrollWatchers>
      {isLoading ? <FadeLine style={inverted ? styles.lowerFade : styles.fade} /> : null}
    </PullArea>
  );
}

type ListProps = Pick<PullableListProps, 'onScroll' | 'onScrollEndDrag'> & {draw: Props['children']};

const PulledList = ({draw, ...handlers}: ListProps) =>
  draw({
    bounces: false,
    overScrollMode: 'never',
    scrollEventThrottle: 16,
    renderScrollComponent: drawScrollView,
    ...handlers,
  });

const styles = StyleSheet.create({
  loader: {position: 'absolute', top: 5, width: '100%', alignItems: 'center'},
  lowerLoader: {position: 'absolute', bottom: 15, width: '100%', alignItems: 'center'},
  fade: {position: 'absolute', top: -12},
  lowerFade: {position: 'absolute', bottom: -12, transform: [{scaleY: -1}]},
});
