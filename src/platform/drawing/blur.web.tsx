import {StyleSheet, View, type ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import type * as phone from './blur';

export const BlurGround = View as unknown as typeof phone.BlurGround;

export const Blur: typeof phone.Blur = ({shown, amount, isDark}) => {
  const fading = useAnimatedStyle(() => ({opacity: shown.value}));
  const blur = {
    backdropFilter: `blur(${amount}px)`,
    backgroundColor: isDark ? 'rgba(25,25,25,0.4)' : 'rgba(249,249,249,0.4)',
  } as ViewStyle;
  return <Animated.View style={[StyleSheet.absoluteFill, blur, fading]} />;
};
