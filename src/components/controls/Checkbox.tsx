/*
 * Draws a box, or a picture in the look of the points game, inside a ripple that takes the taps.
 * It keeps no checked state: a tap or the space key calls `onCheck`, and the look changes when the
 * owner passes a new `checked`. That change, or an error that turns on, also plays the ripple
 * without a touch.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {images} from '#/images/images';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {colors} from '#/theme/theme';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {Reach} from '../touch/Reach';
import {Ripple} from '../touch/Ripple';
import {useApp} from '../useApp';
import {pressBySpace} from './pressBySpace';
import {useRippleOnRise} from './useRippleOnRise';

type Props = {
  checked?: boolean;
  onCheck?: () => void;
  /** Dimmed; a tap plays the ripple and changes nothing. */
  disabled?: boolean;
  /** The row around it takes the taps. */
  clickable?: boolean;
  /** Asks for attention when it turns on. */
  error?: unknown;
  /** The look of the points game. */
  farming?: boolean;
  /**
   * Fills the box only while it is unchecked; the picture of the points game ignores it.
   */
  uncheckedColor?: string;
  'aria-label'?: string;
  /**
   * Goes to the drawn box, so it has no effect on the picture; `containerStyle` goes to the ripple
   * around either of them.
   */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The box is 24 wide; a finger needs 44. */
const REACH = 10;

/** A box that its owner checks. */
export function Checkbox({
  checked = false,
  onCheck,
  disabled = false,
  clickable = true,
  error,
  farming = false,
  uncheckedColor,
  'aria-label': label,
  style,
  containerStyle,
}: Props) {
  const {getColor, getStyle} = useApp();
  const isDark = useAppSelector(({app}) => app.style_params.dark_theme);
  // Only a change from off to on plays the ripple: a box that is already checked when it is first
  // drawn stays still. `error` may be anything, such as a message, hence the `Boolean`.
  const starter = useRippleOnRise(checked, Boolean(error));
  // The ripple itself is switched off by `clickable`, not by `disabled`. Dropping the handler here
  // is what lets a disabled box still play the ripple while neither tap nor space reaches the
  // owner.
  const check = disabled ? undefined : onCheck;
  const edge = colors({color: 'checkbox', isDark});
  // The border counts within the width of 24, so the box keeps its size when checking takes the
  // border away.
  const box = checked
    ? {backgroundColor: edge.checked}
    : {
        borderWidth: 2,
        borderColor: edge.unchecked,
        backgroundColor: uncheckedColor ?? getColor('contentBackground'),
      };
  return (
    <Ripple
      role="checkbox"
      aria-checked={checked}
      aria-disabled={disabled}
      aria-label={label}
      onPressDelay={0}
      disabled={!clickable}
      hitSlop={REACH}
      onPress={check}
      {...pressBySpace(check)}
      getRippleStarter={starter}
      style={[getStyle(farming ? styles.picture : styles.area), disabled && {opacity: 0.6}, containerStyle]}
    >
      {clickable ? <Reach by={REACH} /> : null}
      {farming ? (
        <QvBaseImage
          source={checked ? images.farmingCheck1 : images.farmingCheck0}
          width={32}
          height={32}
          resizeMode="contain"
        />
      ) : (
        <View style={[getStyle(styles.box), box, style]}>
          {checked ? <Icon name="check" size={12} color={getColor('qvGraphite')} /> : null}
        </View>
      )}
    </Ripple>
  );
}

const styles = styleTable({
  area: {width: 24, height: 24},
  picture: {width: 32, height: 32},
  box: {width: 24, height: 24, borderRadius: 8, alignItems: 'center', justifyContent: 'center'},
});
