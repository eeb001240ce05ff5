import type {View} from 'react-native';

/** Phones take the touch from what lies under a finger that drags; see the browser's way. Returns the end of it. */
export const stopClicksOfDrags =
  (_view: View | null): (() => void) =>
  () => {};
