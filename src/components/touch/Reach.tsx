import {View} from 'react-native';

/**
 * Widens the area of a touchable around it, drawn as its first child. `hitSlop` does this on phones only, where a
 * child can't: give the touchable both.
 * Beside a neighbour, `sides` keeps it off its area.
 */
export const Reach = ({by, sides = by}: {by: number; sides?: number}) => (
  <View style={{position: 'absolute', top: -by, bottom: -by, start: -sides, end: -sides}} />
);
