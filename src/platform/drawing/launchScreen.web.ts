import type * as phone from './launchScreen';

// A page begins empty.
export const keepLaunchScreen: typeof phone.keepLaunchScreen = () => {};
export const hideLaunchScreen: typeof phone.hideLaunchScreen = () => {};
