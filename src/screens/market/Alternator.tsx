import {useEffect, useState, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {FADE, Fading} from './Fading';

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

/** An item has left so long before its turn ends. */
const GAP = 200;

/** Shows one of its items at a time, each for the same while. */
export function Alternator({items, period, isTurning = true, pressable = false, style}: Props) {
  const [turn, setTurn] = useState(0);
  const [hasLeft, setLeft] = useState(false);

  useEffect(() => {
    if (!isTurning) return;
    const leave = setTimeout(() => setLeft(true), period - FADE - GAP);
    const next = setTimeout(() => setTurn(turn + 1), period);
    return () => {
      clearTimeout(leave);
      clearTimeout(next);
      setLeft(false);
    };
  }, [turn, period, isTurning]);

  const item = items[turn % items.length];
  return (
    <DebouncedTouchable
      disabled={!pressable}
      debounce={0}
      activeOpacity={1}
      onPress={() => setTurn(turn + 1)}
      style={style}
    >
      {/* The first one stands there with its screen. */}
      {turn || hasLeft ? <Fading isShown={!hasLeft}>{item}</Fading> : item}
    </DebouncedTouchable>
  );
}
