import type {ViewStyle} from 'react-native';

/** For what stands far from what is seen, and has this height: phones don't paint it anyway. */
export const unseen = (height: number): ViewStyle => ({height});
