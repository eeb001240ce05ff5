import {useEffect, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

type Props = {
  children: ReactNode;
  /** How far it moves to either side, in points. */
  range?: readonly [number, number];
  style?: StyleProp<ViewStyle>;
};

const aPoint = [-1, 1] as const;

const endless = ([first, second]: readonly number[], duration: number) =>
  withRepeat(withSequence(withTiming(first, {duration}), withTiming(second, {duration})), -1);

/** Lets its content tremble: quickly up and down, slower from side to side. */
export function Shaker({children, range = aPoint, style}: Props) {
  const across = useSharedValue(0);
  const down = useSharedValue(0);
  const [least, most] = range;
  useEffect(() => {
    // Neighbours don't shake in step.
    const ends = Math.random() < 0.5 ? [least, most] : [most, least];
    across.set(0);
    down.set(0);
    across.set(endless(ends, 300));
    down.set(endless(ends, 100));
  }, [children, across, down, least, most]);
  const shaking = useAnimatedStyle(() => ({
    transform: [{translateX: across.get()}, {translateY: down.get()}],
  }));
  return <Animated.View style={[style, shaking]}>{children}</Animated.View>;
}
