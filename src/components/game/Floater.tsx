import {useEffect, useState, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {randomDelay} from './randomDelay';

type Props = {
  children: ReactNode;
  /** Between these heights it moves, in points. */
  range?: readonly [number, number];
  style?: StyleProp<ViewStyle>;
};

const REST = 750;
const SWING = 1500;
const upAndDown = [-10, 0] as const;

/** Lets its content bob up and down. New content first comes to rest, and then floats anew. */
export function Floater({children, range = upAndDown, style}: Props) {
  const [[from, to]] = useState(range);
  const offset = useSharedValue(0);
  useEffect(() => {
    const swing = withSequence(withTiming(from, {duration: SWING}), withTiming(to, {duration: SWING}));
    const float = withDelay(randomDelay(100, 1000), withRepeat(swing, -1));
    offset.set(withSequence(withTiming(0, {duration: REST}), float));
  }, [children, offset, from, to]);
  const floating = useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]}));
  return <Animated.View style={[style, floating]}>{children}</Animated.View>;
}
