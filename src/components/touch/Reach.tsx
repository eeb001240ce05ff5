import {View} from 'react-native';

/**
 * Widens the area of a touchable around it, drawn as its first child. `hitSlop` does this on phones only, where a
 * child can't: give the touchable both.
 */
export const Reach = ({by}: {by: number}) => (
  <View style={{position: 'absolute', top: -by, bottom: -by, start: -by, end: -by}} />
);
