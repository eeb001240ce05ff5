/*
 * Fills a single text through its own background and fades it in whole, so neither a mask nor a
 * second text is needed.
 */
import {Text, type TextStyle} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import type * as phone from './gradientText';

const APPEAR = 1000;

/** Browsers cut a text's background to its letters. */
const filled = {
  color: 'transparent',
  backgroundImage: 'linear-gradient(100deg, #FF4E50, #F9D423 80%)',
  backgroundClip: 'text',
} as TextStyle;

/**
 * `filled` comes after `style`, since an opaque colour from there would cover the gradient.
 */
export const GradientText: typeof phone.GradientText = ({children, style}) => (
  <Animated.View entering={FadeIn.duration(APPEAR)}>
    <Text style={[style, filled]}>{children}</Text>
  </Animated.View>
);
