import {useEffect, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

type Props = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Milliseconds of one turn. */
  duration?: number;
};

/** Turns its children endlessly, against the clock. */
export function Rotator({children, style, duration = 1500}: Props) {
  const turn = useSharedValue(0);
  useEffect(() => {
    turn.value = withRepeat(withTiming(1, {duration, easing: Easing.linear}), -1);
  }, [turn, duration]);
  const turning = useAnimatedStyle(() => ({transform: [{rotate: `${360 * (1 - turn.value)}deg`}]}));
  return <Animated.View style={[style, turning]}>{children}</Animated.View>;
}
