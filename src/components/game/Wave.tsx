import {useEffect, useState} from 'react';
import {View} from 'react-native';
import Animated, {useAnimatedProps, useSharedValue, withSpring} from 'react-native-reanimated';
import Svg, {Path} from 'react-native-svg';
import {utils} from '#/utils';
import {wavePath, waveRise, WAVE_STEP, waveTargets} from './waveMotion';

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** The surface follows slowly, like something thick. */
const thick = {mass: 1, stiffness: 10, damping: 1000};
const start = waveTargets(0);

/** A liquid that sways in its parent. */
export function Wave({color}: {color: string}) {
  const [size] = useState(() => utils.getScreenWidth());
  const level = useSharedValue(start.level);
  const control = useSharedValue(start.control);
  useEffect(() => {
    let step = 1;
    const timer = setInterval(() => {
      step += 1;
      const next = waveTargets(waveRise(step));
      level.set(withSpring(next.level, thick));
      control.set(withSpring(next.control));
    }, WAVE_STEP);
    return () => clearInterval(timer);
  }, [level, control]);
  const flowing = useAnimatedProps(() => ({d: wavePath(level.get(), control.get())}));
  return (
    <View style={{flex: 1, alignItems: 'center', justifyContent: 'center', opacity: 0.5}}>
      {/* Only the band around its middle is seen: the drawing keeps its size. */}
      <View style={{width: size, height: size}}>
        <Svg width={size} height={size} viewBox="0 0 1 1">
          <AnimatedPath animatedProps={flowing} fill={color} />
        </Svg>
      </View>
    </View>
  );
}
