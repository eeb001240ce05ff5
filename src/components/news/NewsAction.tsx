import type {StyleProp, ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  icon: IconName;
  color?: string;
  label: string;
  noText: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** Makes the area of a lone icon large enough for a finger. */
const REACH = 12;

/** A row that does something with an article: its icon and, where there is room, what it does. */
export function NewsAction({icon, color, label, noText, size, style, onPress}: Props) {
  const {getColor, getStyle} = useApp();
  return (
    <DebouncedTouchable
      debounce={0}
      hitSlop={noText ? REACH : undefined}
      aria-label={label}
      onPress={onPress}
      style={[getStyle(styles.row), style]}
    >
      {noText ? <Reach by={REACH} /> : null}
      <Icon name={icon} size={size} color={color ?? getColor('dark_white')} />
      {noText ? null : <QVText style={getStyle(styles.label)}>{label}</QVText>}
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  row: {flexDirection: 'row', alignItems: 'center'},
  label: {fontSize: 12, lineHeight: 17, fontFamily: font(500), color: 'dark_white', marginStart: 18},
});
