/*
 * Shows a label above its value, with room for a picture before the value and for an element at
 * the end of the row. Only the label and the value react to a press; the end stands beside the
 * touchable.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

type Props = {
  label: string;
  value: string;
  /** Before the value. */
  picture?: ReactNode;
  /** At the end; by default a chevron. */
  end?: ReactNode;
  /**
   * Without it the row can't be pressed, but the chevron still appears, so a fixed field should
   * bring its own `end`. Null counts as not given there; `false` leaves the place empty.
   */
  onPress?: () => void;
};

/** A field of the profile that is changed elsewhere, or not at all. */
export function ProfileRow({label, value, picture, end, onPress}: Props) {
  const {getColor, getStyle} = useApp();
  // The icon is turned by a quarter, in the opposite direction when the language runs from right
  // to left.
  const turned = {transform: [{rotate: utils.isRTL() ? '-90deg' : '90deg'}]};
  return (
    <View style={getStyle(styles.row)}>
      <DebouncedTouchable disabled={!onPress} onPress={onPress} style={getStyle(styles.body)}>
        <QVText style={getStyle(styles.label)}>{label}</QVText>
        <View style={getStyle(styles.valueRow)}>
          {picture}
          <QVText plain style={getStyle(styles.value)}>
            {value}
          </QVText>
        </View>
      </DebouncedTouchable>
      {end ?? <Icon rtl name="chevron_up" size={14} color={getColor('dark_white')} style={turned} />}
    </View>
  );
}

/**
 * `flexShrink` makes a long value give way inside the row, so that it doesn't run out past the
 * end.
 */
const styles = styleTable({
  row: {minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12},
  body: {flex: 1},
  label: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
  valueRow: {flexDirection: 'row', alignItems: 'center', gap: 6},
  value: {flexShrink: 1, fontSize: 16, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
});
