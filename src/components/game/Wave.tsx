import {useState} from 'react';
import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, {Path} from 'react-native-svg';
import {useReducedMotion} from '#/platform/drawing/useReducedMotion';
import {utils} from '#/utils';

/** All that lies under a surface that rises on one side of the middle and sinks on the other, in a drawing of 1 by 1. */
const SURFACE = 'M0 0.5C0.5 0.65 0.5 0.35 1 0.5L1 1L0 1Z';

const high = {transform: [{scaleY: 1}], animationTimingFunction: 'ease-in-out'} as const;
const low = {transform: [{scaleY: 0.645}], animationTimingFunction: 'ease-in-out'} as const;

// Declared as a whole, so that no script has to draw the surface at each frame.
const swaying = {
  // It rests for a moment at either end.
  animationName: {'0%': high, '45.5%': low, '50%': low, '95.5%': high, '100%': high},
  animationDuration: 2200,
  animationIterationCount: 'infinite',
} as const;

/** A liquid that sways in its parent. */
export function Wave({color}: {color: string}) {
  const [size] = useState(() => utils.getScreenWidth());
  const rests = useReducedMotion();
  return (
    <View style={{flex: 1, alignItems: 'center', justifyContent: 'center', opacity: 0.5}}>
      {/* Only the band around its middle is seen: the drawing keeps its size. */}
      <Animated.View style={[{width: size, height: size}, rests ? null : swaying]}>
        <Svg width={size} height={size} viewBox="0 0 1 1">
          <Path d={SURFACE} fill={color} />
        </Svg>
      </Animated.View>
    </View>
  );
}
