import type {ReactNode} from 'react';
import type {ViewProps} from 'react-native';
import Animated from 'react-native-reanimated';

type Props = ViewProps & {
  children: ReactNode;
  /** Milliseconds of one turn. */
  duration?: number;
};

const turn = {from: {transform: [{rotate: '360deg'}]}, to: {transform: [{rotate: '0deg'}]}};

/** Turns its children endlessly, against the clock. */
export const Rotator = ({children, style, duration = 1500, ...rest}: Props) => (
  <Animated.View
    {...rest}
    style={[
      style,
      {
        // Declared as a whole, so that no script has to turn it at each frame.
        animationName: turn,
        animationDuration: duration,
        animationTimingFunction: 'linear',
        animationIterationCount: 'infinite',
      },
    ]}
  >
    {children}
  </Animated.View>
);
