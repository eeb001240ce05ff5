import {useId, type ReactNode} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useBecameTrue} from '#/store/hooks/useBecameTrue';
import {useModalLayer} from './openFrames';
import {useAppearing} from './useAppearing';

type Props = {
  isVisible: boolean;
  children?: ReactNode;
  /** Called by the back button. */
  onClose: () => void;
  /** Called when a tapped push leads to another screen, where that isn't the same as `onClose`. */
  onLeave?: () => void;
  /** It comes from the right instead of fading in. */
  slides?: boolean;
  /** What is open already stays above it. */
  isLowest?: boolean;
};

/** A frame without a look of its own, for what covers the whole screen. */
export function FullScreen({isVisible, children, onClose, onLeave = onClose, slides, isLowest}: Props) {
  const content = <Whole slides={slides}>{children}</Whole>;
  useModalLayer({isOpen: isVisible, id: useId(), content, onBack: onClose, isWhole: true, isLowest});
  const isLedAway = useAppSelector(({app}) => Boolean(app.screen_data));
  useBecameTrue(isLedAway, () => isVisible && onLeave());
  return null;
}

function Whole({children, slides}: Pick<Props, 'children' | 'slides'>) {
  const {width} = useWindowDimensions();
  const shown = useAppearing();
  const coming = useAnimatedStyle(() =>
    slides ? {transform: [{translateX: (1 - shown.value) * width}]} : {opacity: shown.value},
  );
  return <Animated.View style={[StyleSheet.absoluteFill, coming]}>{children}</Animated.View>;
}
