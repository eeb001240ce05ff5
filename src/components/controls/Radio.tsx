/*
 * Draws a circle with a dot in it when chosen, inside a ripple that takes the taps. It knows
 * nothing of the other choices: a tap calls `onCheck`, and the owner passes `checked` to this one
 * and takes it from the one before. The ripple also plays when `checked` turns on by itself.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {Reach} from '../touch/Reach';
import {Ripple} from '../touch/Ripple';
import {useApp} from '../useApp';
import {pressBySpace} from './pressBySpace';
import {useRippleOnRise} from './useRippleOnRise';

type Props = {
  checked?: boolean;
  /**
   * Nothing here looks at `checked` first, so the owner may be told of a choice that is already
   * made.
   */
  onCheck?: () => void;
  disabled?: boolean;
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The circle is 24 wide; a finger needs 44. */
const REACH = 10;

/** One of several choices; its owner marks the chosen one. */
export function Radio({
  checked = false,
  onCheck,
  disabled = false,
  'aria-label': label,
  style,
  containerStyle,
}: Props) {
  const {getColor, getStyle} = useApp();
  // One that loses the choice plays nothing, as only a flag that turns on counts.
  const starter = useRippleOnRise(checked);
  return (
    <Ripple
      role="radio"
      aria-checked={checked}
      aria-label={label}
      onPressDelay={0}
      disabled={disabled}
      hitSlop={REACH}
      onPress={onCheck}
      {...pressBySpace(onCheck)}
      rippleColor={getColor('qvYellow')}
      rippleOpacity={1}
      rippleDuration={500}
      getRippleStarter={starter}
      style={[getStyle(styles.area), disabled && {opacity: 0.6}, containerStyle]}
    >
      <Reach by={REACH} />
      <View
        style={[
          getStyle(styles.circle),
          checked && getStyle(disabled ? styles.disabledCircle : styles.checkedCircle),
          style,
        ]}
      >
        {checked ? <View style={getStyle(disabled ? styles.disabledDot : styles.dot)} /> : null}
      </View>
    </Ripple>
  );
}

/**
 * 12 is half of the circle's 24 and more than half of the dot's 12, so both come out round. `as
 * const` keeps "center" a literal, which the style types ask for.
 */
const round = {alignItems: 'center', justifyContent: 'center', borderRadius: 12} as const;

const styles = styleTable({
  area: {width: 24, height: 24},
  circle: {...round, width: 24, height: 24, borderWidth: 2, borderColor: 'dark_medium'},
  checkedCircle: {borderWidth: 0, backgroundColor: 'qvYellow'},
  disabledCircle: {borderWidth: 0, backgroundColor: 'light_medium'},
  dot: {...round, width: 12, height: 12, backgroundColor: 'qvDark'},
  disabledDot: {...round, width: 12, height: 12, backgroundColor: 'white'},
});
