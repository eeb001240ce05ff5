import {Children, type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';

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
  <View style={style}>
    <View style={[styles.row, {flexDirection: reversed ? 'row-reverse' : 'row', marginHorizontal: -gap / 2}]}>
      {Children.map(children, button =>
        button ? <View style={[styles.half, {paddingHorizontal: gap / 2}]}>{button}</View> : null,
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {flexWrap: 'wrap', rowGap: 8, pointerEvents: 'box-none'},
  half: {minWidth: '50%', flexGrow: 1, flexShrink: 1, pointerEvents: 'box-none'},
});
