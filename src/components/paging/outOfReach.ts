import type {ViewProps} from 'react-native';

/** For pages beside the window: hidden from the screen readers of phones and browser, and from its keyboard. */
export const outOfReach = {'aria-hidden': true, inert: true} as ViewProps;
