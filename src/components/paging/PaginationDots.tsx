import {memo} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {useApp} from '../useApp';

type Props = {
  length?: number;
  activeIndex?: number;
  /** Every dot is a bar. */
  longItems?: boolean;
  /** The look of the posts platform. */
  selvar?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Where a row of pages stands: a dot for each page, a bar for the current one. */
export const PaginationDots = memo(function PaginationDots({
  length = 0,
  activeIndex,
  longItems = false,
  selvar = false,
  style,
}: Props) {
  const {getStyle} = useApp();
  const active = getStyle(selvar ? styles.selvarDot : styles.activeDot);
  return (
    <View aria-hidden style={[getStyle(styles.row), style]}>
      {Array.from({length}, (_, index) => (
        <View
          key={index}
          style={[getStyle(styles.dot), longItems && {width: 24}, index === activeIndex && active]}
        />
      ))}
    </View>
  );
});

const dot = {width: 4, height: 4, marginHorizontal: 4, borderRadius: 4} as const;

const styles = styleTable({
  row: {flexDirection: 'row', alignSelf: 'center', justifyContent: 'center', left: -4},
  dot: {...dot, backgroundColor: 'qvLight'},
  activeDot: {...dot, width: 24, backgroundColor: 'qvYellow'},
  selvarDot: {...dot, width: 24, backgroundColor: 'dark_white'},
});
