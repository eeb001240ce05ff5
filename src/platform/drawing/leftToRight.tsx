import {View, type ViewProps} from 'react-native';

/** Isn't mirrored in any language, nor is what it holds: "left" and "start" are the same side in it. */
export const LeftToRight = ({style, ...props}: ViewProps) => (
  <View {...props} style={[{direction: 'ltr'}, style]} />
);
