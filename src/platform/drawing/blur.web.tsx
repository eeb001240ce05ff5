import {StyleSheet, View, type ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import type * as phone from './blur';

export const BlurGround = View as unknown as typeof phone.BlurGround;

export const drawsBlur: typeof phone.drawsBlur = true;

export const Blur: typeof phone.Blur = ({shown, amount}) => {
  const fading = useAnimatedStyle(() => ({opacity: shown.value}));
  const blur = {backdropFilter: `blur(${amount}px)`} as ViewStyle;
  return <Animated.View style={[StyleSheet.absoluteFill, blur, fading]} />;
};

// With dots moving behind a list of cards it takes up to a third of the frames.
export const FrostedGlass: typeof phone.FrostedGlass = null;
