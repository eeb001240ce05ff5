import {createContext, useContext, useImperativeHandle, useState, type ReactNode, type Ref} from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {Gesture, GestureDetector, type GestureType, type PanGesture} from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {REPORTED_WAY, type PullLimits} from './pullLimits';

export type PullAreaHandle = {
  /** Lets the content go back to its place. */
  moveBack: () => void;
  /** Tells how far the content is scrolled. */
  noteOffset: (offset: number) => void;
};

export type PullAreaProps = {
  /** Lies behind the content, which uncovers it. */
  loader: ReactNode;
  children: ReactNode;
  limits: PullLimits;
  isInverted: boolean;
  /** The full way of a pull; half of it refreshes. */
  refreshHeight: number;
  /** The list counts as at its top up to this offset. */
  refreshOffsetY: number;
  hitSlop?: Parameters<PanGesture['hitSlop']>[0];
  onBegin: () => void;
  onPull: (distance: number) => void;
  /** The finger has left; a pull that refreshes stays where the loader is seen until `moveBack`. */
  onEnd: (refreshes: boolean, hasPulled: boolean) => void;
  /** A worklet that hears of the way left while drags are only reported. */
  onReport?: (wayLeft: number) => void;
  /** While true at the start of a drag, the drag is only reported. */
  onlyReports?: SharedValue<boolean>;
  /** Receives how far the content is pulled. */
  pulled?: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PullAreaHandle>;
};

/** The scroll of the nearest area's content, to which its pull is tied. */
const ScrollContext = createContext<GestureType | null>(null);

/** Content that follows a finger which pulls it beyond its end. */
export function PullArea({
  loader,
  children,
  limits,
  isInverted,
  refreshHeight,
  refreshOffsetY,
  hitSlop,
  onBegin,
  onPull,
  onEnd,
  onReport,
  onlyReports,
  pulled,
  style,
  ref,
}: PullAreaProps) {
  const offset = useSharedValue(0);
  const way = useSharedValue(0);
  const isPulling = useSharedValue(false);
  const isRefreshing = useSharedValue(false);
  const isReported = useSharedValue(false);
  const [scroll] = useState(() => Gesture.Native());

  useImperativeHandle(ref, () => ({
    moveBack: () => {
      isRefreshing.set(false);
      isPulling.set(false);
      way.set(isInverted ? 0 : withTiming(0));
    },
    noteOffset: y => offset.set(y),
  }));

  const pull = Gesture.Pan()
    .enabled(limits.isEnabled)
    .activeOffsetY(limits.begin)
    .failOffsetY(limits.end)
    .failOffsetX([-limits.sideways, limits.sideways])
    .onStart(() => isReported.set(onlyReports?.get() ?? false))
    .onUpdate(({translationY}) => {
      if (onReport && isReported.get()) {
        onReport(REPORTED_WAY - translationY);
        return;
      }
      const distance = isInverted ? -translationY : translationY;
      if (isRefreshing.get() || distance < 0) return;
      if (!isPulling.get()) {
        if (offset.get() > refreshOffsetY) return;
        isPulling.set(true);
        scheduleOnRN(onBegin);
      }
      way.set(Math.min(distance, refreshHeight));
      scheduleOnRN(onPull, way.get());
    })
    .onFinalize((_event, wasPulling) => {
      if (!wasPulling) return;
      const hasPulled = isPulling.get() && !isRefreshing.get();
      const refreshes = hasPulled && way.get() >= refreshHeight / 2;
      if (refreshes) {
        isRefreshing.set(true);
        way.set(withTiming(refreshHeight / 2));
      }
      scheduleOnRN(onEnd, refreshes, hasPulled);
    });
  if (limits.goesFirst) pull.blocksExternalGesture(scroll);
  else pull.simultaneousWithExternalGesture(scroll);
  if (hitSlop) pull.hitSlop(hitSlop);

  useAnimatedReaction(
    () => way.get(),
    distance => pulled?.set(distance),
  );
  const moving = useAnimatedStyle(() => ({transform: [{translateY: way.get() * (isInverted ? -1 : 1)}]}));
  return (
    <GestureDetector gesture={pull}>
      <View style={[styles.fill, style]}>
        {loader}
        <Animated.View style={[styles.fill, moving]}>
          <ScrollContext value={scroll}>{children}</ScrollContext>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});

type PullableScrollViewProps = ScrollViewProps & {ref?: Ref<ScrollView>};

/** The scroll view of everything that is pulled down: lists draw it by themselves, other content stands in it. */
export function PullableScrollView(props: PullableScrollViewProps) {
  const scroll = useContext(ScrollContext);
  return scroll ? (
    <GestureDetector gesture={scroll}>
      <ScrollView {...props} />
    </GestureDetector>
  ) : (
    <ScrollView {...props} />
  );
}
