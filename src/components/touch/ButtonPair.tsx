import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';

type Props = {
  /** Buttons that are `shared`. */
  children: ReactNode;
  /** The first one stands at the end. */
  reversed?: boolean;
  gap?: number;
  style?: StyleProp<ViewStyle>;
};

/** Buttons in equal parts of a row. Where their labels don't fit side by side, they stand below each other. */
export const ButtonPair = ({children, reversed = false, gap = 16, style}: Props) => (
  <View
    style={[
      {flexDirection: reversed ? 'row-reverse' : 'row', flexWrap: 'wrap', columnGap: gap, rowGap: 8},
      style,
    ]}
  >
    {children}
  </View>
);
