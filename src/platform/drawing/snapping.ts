import type {ViewStyle} from 'react-native';

type Snapping = {list?: ViewStyle; row?: ViewStyle};

/** What the browser needs to stop a list at its rows; phones do it by `snapToInterval`. */
export const snapping: Snapping = {};
