/*
 * Stretches a page over the whole carousel and shifts it sideways: the shared position becomes a
 * distance in pages, then a shift and a scale, without a new render for each step.
 */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle, type SharedValue} from 'react-native-reanimated';
import {pageLook, placeOf, type CarouselMode} from './carouselPlaces';
import {outOfReach} from './outOfReach';
import {forwardSign} from './useSideSwipe';

type Props = CarouselMode & {
  index: number;
  count: number;
  isEndless: boolean;
  isShown: boolean;
  position: SharedValue<number>;
  width: SharedValue<number>;
  children: ReactNode;
};

/** Holds a page of a carousel in its place. */
export function CarouselPage({
  index,
  count,
  isEndless,
  isShown,
  position,
  width,
  mode,
  modeConfig,
  children,
}: Props) {
  const forward = forwardSign();
  const moving = useAnimatedStyle(() => {
    const place = placeOf(index, position.get(), count, isEndless);
    const {way, scale} = pageLook(place, width.get(), {mode, modeConfig});
    // The nearest page lies on top: at position 1.25, page 1 gets 0 and page 2, 0.75 away, gets
    // -1. Scaling first would shrink the shift too.
    return {zIndex: -Math.round(Math.abs(place)), transform: [{translateX: -forward * way}, {scale}]};
  });
  return (
    <Animated.View {...(isShown ? null : outOfReach)} style={[StyleSheet.absoluteFill, moving]}>
      {children}
    </Animated.View>
  );
}
