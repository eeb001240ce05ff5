import {BlurTargetView, BlurView} from 'expo-blur';
import type {RefObject} from 'react';
import {Platform, StyleSheet, type View} from 'react-native';
import Animated, {useAnimatedProps, type SharedValue} from 'react-native-reanimated';

const AnimatedBlurView = Animated.createAnimatedComponent(BlurView);

type BlurProps = {
  /** How much of it shows, from 0 to 1. */
  shown: SharedValue<number>;
  /** The radius. */
  amount: number;
  /** On iPhones; elsewhere it is always light. */
  isDark: boolean;
  /** What lies behind it, wrapped in a `BlurGround`; Android must know. */
  ground: RefObject<View | null>;
};

/** The radius as a strength between 0 and 100. */
const STRENGTH = 5;

export const BlurGround = BlurTargetView;

/** Older versions of Android can't. */
export const drawsBlur = Platform.OS === 'ios' || Number(Platform.Version) >= 31;

/** Blurs what lies behind it. iPhones draw no blur that is half transparent: its strength grows instead. */
export function Blur({shown, amount, isDark, ground}: BlurProps) {
  const strength = useAnimatedProps(() => ({intensity: shown.value * amount * STRENGTH}));
  return (
    <AnimatedBlurView
      animatedProps={strength}
      tint={isDark && Platform.OS === 'ios' ? 'dark' : 'light'}
      blurTarget={ground}
      blurMethod="dimezisBlurViewSdk31Plus"
      style={StyleSheet.absoluteFill}
    />
  );
}

const Glass = ({amount}: {amount: number}) => (
  <BlurView intensity={amount * STRENGTH} tint="light" style={StyleSheet.absoluteFill} />
);

/** A steady blur of what lies behind a card; null where it would cost frames. */
export const FrostedGlass = Platform.OS === 'ios' ? Glass : null;
