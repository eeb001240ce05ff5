import type {ViewStyle} from 'react-native';

/** What a list that can be pulled down needs so that it also scrolls by finger; phones need nothing. */
export const pullTouch = (_isAtTop: boolean): ViewStyle | undefined => undefined;
