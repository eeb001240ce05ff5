/*
 * One clock, running from 0 to 1 in two seconds and then again from 0, drives both rings; the
 * second reads it half a round ahead. The clock runs only while the page distance is 0 and the
 * screen is in front. Losing either cancels it, and once both hold again it starts from 0.
 */
import {use, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import {PageDistance} from '../paging/WhenStill';
import {useApp} from '../useApp';
import {useIsInFront} from '../useIsInFront';

const SIZE = 130;
const DURATION = 2000;

/** Two rings that grow and fade, one after the other: here is something to tap. They rest while nobody sees them. */
export function AttentionRipple() {
  const time = useSharedValue(0);
  const isOnPage = use(PageDistance) === 0;
  const isInSight = useIsInFront() && isOnPage;
  useEffect(() => {
    if (!isInSight) return;
    // A cancelled clock keeps its last value, and the repetition would start each round from
    // there, so it goes back to 0 first.
    time.set(0);
    time.set(withRepeat(withTiming(1, {duration: DURATION, easing: Easing.linear}), -1));
    return () => cancelAnimation(time);
  }, [time, isInSight]);
  return (
    <View aria-hidden style={styles.area}>
      <Ring time={time} delay={0} />
      <Ring time={time} delay={0.5} />
    </View>
  );
}

function Ring({time, delay}: {time: SharedValue<number>; delay: number}) {
  const {getColor} = useApp();
  const growing = useAnimatedStyle(() => {
    // The remainder wraps the shifted clock: at time 0.7 a delay of 0.5 gives 1.2, so part 0.2,
    // where the ring is most opaque (0.7) and has scale 0.6.
    const part = (time.get() + delay) % 1;
    return {opacity: interpolate(part, [0, 0.2, 1], [0, 0.7, 0]), transform: [{scale: 0.5 + part / 2}]};
  });
  return <Animated.View style={[styles.ring, {borderColor: getColor('qvYellow')}, growing]} />;
}

const styles = StyleSheet.create({
  area: {position: 'absolute', width: SIZE, height: SIZE, pointerEvents: 'none'},
  ring: {...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: SIZE / 2},
});
