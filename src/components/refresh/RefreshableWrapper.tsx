import {useEffect, useEffectEvent, useRef, type ReactElement} from 'react';
import {StyleSheet, View, type ScrollViewProps, type StyleProp, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {FadeLine} from '../layout/FadeLine';
import {Loader, type LoaderHandle} from '../loaders/Loader';

/** What the wrapped list must be given. */
export type PullableListProps = Pick<
  ScrollViewProps,
  'bounces' | 'overScrollMode' | 'onScroll' | 'scrollEventThrottle'
>;

type Props = {
  /** Draws the list with these props. */
  children: (list: PullableListProps) => ReactElement;
  /** The owner is refreshing; its fall ends the refresh. */
  isLoading: boolean;
  onRefresh: () => void;
  /** The full way of a pull; half of it refreshes. */
  refreshHeight?: number;
  /** How far the finger moves before the pull begins. */
  panGestureDistance?: number;
  /** The list counts as at its top up to this offset. */
  refreshOffsetY?: number;
  gestureEnabled?: boolean;
  onScroll?: (offset: number) => void;
  /** Receives false while a pull moves the list. */
  setScrollEnabled?: (enabled: boolean) => void;
  onGestureCompleted?: () => void;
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
  panGestureDistance = 25,
  refreshOffsetY = 0,
  gestureEnabled = true,
  onScroll,
  setScrollEnabled,
  onGestureCompleted,
  wrapperStyle,
}: Props) {
  const loader = useRef<LoaderHandle>(null);
  const offset = useSharedValue(0);
  const pulled = useSharedValue(0);
  const isPulling = useSharedValue(false);
  const isRefreshing = useSharedValue(false);
  const beginTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const threshold = refreshHeight / 2;

  const moveBack = () => {
    clearTimeout(beginTimer.current);
    loader.current?.setProgress(0);
    isRefreshing.value = false;
    pulled.value = withTiming(0);
  };
  const endRefresh = useEffectEvent(moveBack);
  const watchRefresh = useEffectEvent(() => clearTimeout(beginTimer.current));
  useEffect(() => {
    if (isLoading) watchRefresh();
    else endRefresh();
  }, [isLoading]);

  const follow = (distance: number) => {
    if (distance > threshold) loader.current?.setPlay();
    else loader.current?.setProgress(distance / refreshHeight);
  };
  const begin = () => setScrollEnabled?.(false);
  const release = (distance: number) => {
    onGestureCompleted?.();
    setScrollEnabled?.(true);
    if (distance < threshold) {
      moveBack();
      return;
    }
    loader.current?.setPlay();
    // An owner that has nothing to load must not leave the list pulled down.
    beginTimer.current = setTimeout(moveBack, BEGIN_TIME);
    onRefresh();
  };

  const pull = Gesture.Pan()
    .enabled(gestureEnabled)
    .activeOffsetY(panGestureDistance)
    .failOffsetY(-panGestureDistance)
    .onUpdate(({translationY}) => {
      if (isRefreshing.value || translationY < 0) return;
      if (!isPulling.value && offset.value > refreshOffsetY) return;
      if (!isPulling.value) scheduleOnRN(begin);
      isPulling.value = true;
      pulled.value = Math.min(translationY, refreshHeight);
      scheduleOnRN(follow, pulled.value);
    })
    .onFinalize(() => {
      if (!isPulling.value) return;
      isPulling.value = false;
      const distance = pulled.value;
      if (distance >= threshold) {
        isRefreshing.value = true;
        pulled.value = withTiming(threshold);
      }
      scheduleOnRN(release, distance);
    });

  const moving = useAnimatedStyle(() => ({
    transform: [{translateY: pulled.value}],
    // A finger or mouse that pulls must not press the row that it lies on.
    pointerEvents: isPulling.value ? 'none' : 'auto',
  }));
  const list: PullableListProps = {
    bounces: false,
    overScrollMode: 'never',
    scrollEventThrottle: 16,
    onScroll: ({nativeEvent}) => {
      offset.value = nativeEvent.contentOffset.y;
      onScroll?.(nativeEvent.contentOffset.y);
    },
  };
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pull, Gesture.Native())} touchAction="pan-y">
      <View style={[styles.fill, wrapperStyle]}>
        <View style={styles.loader}>
          <Loader ref={loader} controlled noZIndex />
        </View>
        <Animated.View style={[styles.fill, moving]}>
          {children(list)}
          {isLoading ? <FadeLine style={styles.fade} /> : null}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  loader: {position: 'absolute', top: 5, width: '100%', alignItems: 'center'},
  fade: {position: 'absolute', top: -12},
});
