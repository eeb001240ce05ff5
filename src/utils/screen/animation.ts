import Animated, * as reanimated from 'react-native-reanimated';

type Animations = typeof reanimated;
type AnimationName = {
  [K in keyof Animations]: Animations[K] extends {presetName: string} ? K : never;
}[keyof Animations];

/** Lets the style of a component follow animated values. */
export const makeAnimatedComponent = Animated.createAnimatedComponent;

/** A ready-made entering, exiting or layout animation. */
export const getAnimation = <N extends AnimationName>(name: N): Animations[N] => reanimated[name];
