import type {ReactNode} from 'react';
import {Pressable, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {CustomSwitch} from '../controls/CustomSwitch';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

type Props = {
  rowText: string;
  /** Under the text. */
  description?: string;
  isOn?: boolean;
  /** Without it taps do nothing. */
  withSwitch?: boolean;
  /** Dimmed; taps do nothing, and the switch still shows the setting. */
  disabled?: boolean;
  /** Called by a tap on the row or its switch. */
  onPress?: () => void;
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
      style={[getStyle(styles.row), style]}
    >
      <View style={[getStyle(styles.start), disabled && {opacity: 0.5}]}>
        {children}
        <View style={getStyle(styles.texts)}>
          <QVText style={[getStyle(styles.text), textStyle]}>{rowText}</QVText>
          {description ? <QVText style={getStyle(styles.description)}>{description}</QVText> : null}
        </View>
      </View>
      {withSwitch ? (
        <CustomSwitch
          syncSwitcherState
          aria-label={rowText}
          isOn={isOn}
          disabled={disabled}
          onSwitch={onPress}
        />
      ) : null}
    </Pressable>
  );
}

const styles = styleTable({
  row: {
    minHeight: 44,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  start: {flexDirection: 'row', alignItems: 'center', maxWidth: '80%', flexShrink: 1, paddingEnd: 12},
  texts: {flexShrink: 1},
  text: {fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'dark_white'},
  description: {marginTop: 2, fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
});
