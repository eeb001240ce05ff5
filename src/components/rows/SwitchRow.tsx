import type {ReactNode} from 'react';
import {Pressable, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {CustomSwitch} from '../controls/CustomSwitch';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

type Props = {
  rowText: string;
  /** Under the text and the switch. */
  description?: string;
  isOn?: boolean;
  /** Without it taps do nothing. */
  withSwitch?: boolean;
  /** Dimmed; taps do nothing, and the switch still shows the setting. */
  disabled?: boolean;
  /** Called by a tap on the row or its switch. */
  onPress?: () => void;
  /** A held row or switch does this in place of what a tap does. */
  onLongPress?: () => void;
  /** Before the text. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A setting that is on or off. */
export function SwitchRow({
  rowText,
  description,
  isOn = false,
  withSwitch = true,
  disabled = false,
  onPress,
  onLongPress,
  children,
  style,
  textStyle,
}: Props) {
  const {getStyle} = useApp();
  return (
    // For a screen reader the switch alone is the control.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={withSwitch && !disabled ? onPress : undefined}
      onLongPress={onLongPress}
      style={[getStyle(styles.row), style]}
    >
      <View style={getStyle(styles.line)}>
        <View style={[getStyle(styles.start), disabled && {opacity: 0.5}]}>
          {children}
          <QVText style={[getStyle(styles.text), textStyle]}>{rowText}</QVText>
        </View>
        {withSwitch ? (
          <CustomSwitch
            syncSwitcherState
            aria-label={rowText}
            isOn={isOn}
            disabled={disabled}
            onSwitch={onPress}
            onLongPress={onLongPress}
          />
        ) : null}
      </View>
      {description ? (
        <QVText numberOfLines={5} style={getStyle(styles.description)}>
          {description}
        </QVText>
      ) : null}
    </Pressable>
  );
}

const styles = styleTable({
  row: {minHeight: 44, paddingVertical: 6, justifyContent: 'center'},
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  start: {flexDirection: 'row', alignItems: 'center', maxWidth: '80%', flexShrink: 1, paddingEnd: 12},
  text: {flexShrink: 1, fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'dark_white'},
  description: {
    marginTop: 4,
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(400),
    color: 'dark_white',
    opacity: 0.5,
  },
});
