import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  text: string;
  icon: IconName;
  iconSize?: number;
  /** The current choice, at the row's end. */
  value?: string;
  onPress: () => void;
};

/** Opens one of the settings. */
export function MenuRow({text, icon, iconSize = 20, value, onPress}: Props) {
  const {getColor, getStyle} = useApp();
  return (
    <DebouncedTouchable onPress={onPress} style={getStyle(styles.row)}>
      <View style={getStyle(styles.icon)}>
        <Icon name={icon} size={iconSize} color={getColor('dark_light')} />
      </View>
      <QVText numberOfLines={2} style={getStyle(styles.text)}>
        {text}
      </QVText>
      {value ? (
        <QVText numberOfLines={1} style={getStyle(styles.value)}>
          {value}
        </QVText>
      ) : null}
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  row: {minHeight: 48, paddingVertical: 6, paddingEnd: 16, flexDirection: 'row', alignItems: 'center'},
  icon: {width: 56, alignItems: 'center'},
  text: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  value: {
    marginStart: 'auto',
    paddingStart: 12,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'qvBlue',
  },
});
