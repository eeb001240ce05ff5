import type {ReactNode} from 'react';
import {StyleSheet, type ViewProps} from 'react-native';
import Animated, {useAnimatedStyle, type SharedValue} from 'react-native-reanimated';
import {pageLook, placeOf, type CarouselMode} from './carouselPlaces';
import {forwardSign} from './useSideSwipe';

type Props = CarouselMode &
  Pick<ViewProps, 'onFocus'> & {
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
  onFocus,
  children,
}: Props) {
  const forward = forwardSign();
  const moving = useAnimatedStyle(() => {
    const place = placeOf(index, position.get(), count, isEndless);
    const {way, scale} = pageLook(place, width.get(), {mode, modeConfig});
    return {zIndex: -Math.round(Math.abs(place)), transform: [{translateX: -forward * way}, {scale}]};
  });
  return (
    <Animated.View aria-hidden={!isShown} onFocus={onFocus} style={[StyleSheet.absoluteFill, moving]}>
      {children}
    </Animated.View>
  );
}
