/*
 * Draws one pressable line of a settings group: an icon, a text and, if there is one, the current
 * value. It decides nothing about the press, which goes to `onPress`. The two refs let the parent
 * get hold of the views around the text and the value, as `SettingsScreen` does for `useRowHints`.
 */
import type {Ref} from 'react';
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
  /**
   * Passing undefined counts as leaving it out, and the icon is then 20 in size.
   */
  iconSize?: number;
  /** The current choice, at the row's end. */
  value?: string;
  onPress: () => void;
  textRef?: Ref<View>;
  /**
   * Gets a view only while `value` has text, since the box around it isn't rendered otherwise.
   */
  valueRef?: Ref<View>;
};

/** Opens one of the settings. */
export function MenuRow({text, icon, iconSize = 20, value, onPress, textRef, valueRef}: Props) {
  const {getColor, getStyle} = useApp();
  return (
    <DebouncedTouchable onPress={onPress} style={getStyle(styles.row)}>
      <View style={getStyle(styles.icon)}>
        <Icon name={icon} size={iconSize} color={getColor('dark_light')} />
      </View>
      <View ref={textRef} style={getStyle(styles.textBox)}>
        <QVText numberOfLines={2} style={getStyle(styles.text)}>
          {text}
        </QVText>
      </View>
      {value ? (
        <View ref={valueRef} style={getStyle(styles.valueBox)}>
          <QVText numberOfLines={1} style={getStyle(styles.value)}>
            {value}
          </QVText>
        </View>
      ) : null}
    </DebouncedTouchable>
  );
}

/**
 * A long text shrinks and wraps, while the value keeps its width and is pushed to the end by its
 * automatic margin.
 */
const styles = styleTable({
  row: {minHeight: 48, paddingVertical: 6, paddingEnd: 16, flexDirection: 'row', alignItems: 'center'},
  icon: {width: 56, alignItems: 'center'},
  textBox: {flexShrink: 1, marginEnd: 12},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  valueBox: {marginStart: 'auto'},
  value: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'qvBlue'},
});
