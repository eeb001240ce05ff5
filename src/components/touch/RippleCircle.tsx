import {useEffect} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withSequence, withTiming} from 'react-native-reanimated';

type Props = {
  /** Each new number plays it once. */
  plays: number;
  /** Milliseconds of each half of the animation. */
  duration: number;
  style: StyleProp<ViewStyle>;
};

/** Grows and shrinks. */
export function RippleCircle({plays, duration, style}: Props) {
  const scale = useSharedValue(0);
  useEffect(() => {
    scale.set(withSequence(withTiming(1.5, {duration}), withTiming(0, {duration})));
  }, [plays, duration, scale]);
  const growing = useAnimatedStyle(() => ({transform: [{scale: scale.get()}]}));
  return <Animated.View style={[{borderRadius: 1000}, style, growing]} />;
}
