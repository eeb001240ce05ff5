import {useState, type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated from 'react-native-reanimated';
import {useReducedMotion} from '#/platform/drawing/useReducedMotion';

type Props = {
  children: ReactNode;
  isStill?: boolean;
  /** How far it moves to either side, in points. */
  range?: readonly [number, number];
  style?: StyleProp<ViewStyle>;
};

const aPoint = [-1, 1] as const;

/** While it moves to the other side and back, it goes down and up three times. */
const STEPS = 6;

function tremble([first, second]: readonly number[]) {
  const steps = Array.from({length: STEPS + 1}, (_, step) => {
    const part = 1 - Math.abs(1 - (2 * step) / STEPS);
    const transform = [
      {translateX: first + (second - first) * part},
      {translateY: step % 2 ? second : first},
    ];
    return [`${(100 * step) / STEPS}%`, {transform}];
  });
  return Object.fromEntries(steps);
}

/** Lets its content tremble: quickly up and down, slower from side to side. */
export function Shaker({children, isStill = false, range = aPoint, style}: Props) {
  // Neighbours don't shake in step.
  const [animationName] = useState(() => tremble(Math.random() < 0.5 ? range : [range[1], range[0]]));
  const rests = useReducedMotion() || isStill;
  return (
    <Animated.View style={[style, rests ? null : {...shaking, animationName}]}>{children}</Animated.View>
  );
}

// Declared as a whole, so that no script has to move it at each frame.
const shaking = {animationDuration: 600, animationIterationCount: 'infinite'} as const;
