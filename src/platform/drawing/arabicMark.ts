import {Platform, StyleSheet, type StyleProp, type TextStyle} from 'react-native';

const RIGHT_TO_LEFT = '\u200F';

/**
 * What stands before each paragraph of a text, so that it runs as its style says: Android drops `writingDirection` and goes
 * by the paragraph's first letter, which may be that of a Latin name.
 */
export const arabicMark = (style: StyleProp<TextStyle>) =>
  Platform.OS === 'android' && StyleSheet.flatten(style)?.writingDirection === 'rtl' ? RIGHT_TO_LEFT : '';
