import type {ViewStyle} from 'react-native';

/** Cuts off what reaches over the edges, for views in which things move past them. */
export const clipped: ViewStyle = {overflow: 'hidden'};
