import {useEffect, type ReactNode} from 'react';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';

/** Milliseconds in which it comes or goes. */
export const FADE = 500;

/** Shown when it is first drawn; from then on it comes and goes slowly. */
export function Fading({isShown, children}: {isShown: boolean; children: ReactNode}) {
  const opacity = useSharedValue(1);
  useEffect(() => opacity.set(withTiming(isShown ? 1 : 0, {duration: FADE})), [isShown, opacity]);
  const fading = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return <Animated.View style={fading}>{children}</Animated.View>;
}
