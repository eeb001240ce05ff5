import {useEffect, useState, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';

type Props = {
  items: ReactNode[];
  /** Milliseconds for which each item has its turn. */
  period: number;
  /** It stands still while nobody sees it. */
  isTurning?: boolean;
  /** A tap shows the next item. */
  pressable?: boolean;
  style?: StyleProp<ViewStyle>;
};

const FADE = 500;
/** An item has left so long before its turn ends. */
const GAP = 200;

/** Shows one of its items at a time, each for the same while. */
export function Alternator({items, period, isTurning = true, pressable = false, style}: Props) {
  const [turn, setTurn] = useState(0);
  const opacity = useSharedValue(0);

  useEffect(() => {
    if (!isTurning) return;
    opacity.set(withTiming(1, {duration: FADE}));
    const leave = setTimeout(() => opacity.set(withTiming(0, {duration: FADE})), period - FADE - GAP);
    const next = setTimeout(() => setTurn(turn + 1), period);
    return () => {
      clearTimeout(leave);
      clearTimeout(next);
    };
  }, [turn, period, isTurning, opacity]);

  const fading = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return (
    <DebouncedTouchable
      disabled={!pressable}
      debounce={0}
      activeOpacity={1}
      onPress={() => setTurn(turn + 1)}
      style={style}
    >
      <Animated.View style={fading}>{items[turn % items.length]}</Animated.View>
    </DebouncedTouchable>
  );
}
