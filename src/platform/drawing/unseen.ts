import type {ViewStyle} from 'react-native';

/** For what stands far from what is seen, and has this height: phones leave it out by themselves. */
export const unseen = (_height: number): ViewStyle => ({});
