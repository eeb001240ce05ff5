/*
 * Draws a pressable from a touch area, optional children, a filling circle and a label, and
 * decides when a tap reaches `onPress`. A tap first has to pass the quiet time; then it acts at
 * once, or lets the circle grow and acts when that is done. The circle is moved by shared values,
 * so its animation needs no new drawing. Body and label styles are lists in which a later entry
 * wins, so their order matters.
 */
import {useState, type ReactNode, type Ref} from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withDelay, withTiming} from 'react-native-reanimated';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {Reach} from './Reach';
import {useQuietTime} from './useQuietTime';

type Props = {
  text?: string;
  /** Shows the label with its first letter upper-case and the rest lower-case. */
  deCap?: boolean;
  /** Drawn before the label. */
  children?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  /** Looks disabled, and acts at once. */
  disabledClickable?: boolean;
  /**
   * Also skips the filling, so the tap acts at once.
   */
  noBackground?: boolean;
  /** Takes its part of a `ButtonPair`. */
  shared?: boolean;
  /** Fills the button before it acts. */
  animate?: boolean;
  animationColor?: string;
  shadow?: boolean;
  /**
   * Brings the shadow by itself, without `shadow`, and wins over it if both are given.
   */
  shadowColor?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  adjustsFontSizeToFit?: boolean;
  onRef?: Ref<View>;
  /** For a button that shows only an icon. */
  'aria-label'?: string;
  /** Of a button that is one of several to choose from: whether it is the chosen one. */
  isChosen?: boolean;
};

/**
 * Longer than `GROW`, so a second tap during the filling can't start another one.
 */
const QUIET_TIME = 500;
/**
 * Both the duration of the growth and the wait before `onPress`; the two have to stay equal.
 */
const GROW = 350;
const SHRINK = 250;
const FADE = 100;
/**
 * With `REACH` above and below, 36 + 4 + 4 makes 44.
 */
const HEIGHT = 36;
/** A finger needs 44. */
const REACH = 4;

/** The app's action button. */
export function Button({
  text = '',
  deCap = true,
  children,
  onPress,
  disabled = false,
  disabledClickable = false,
  noBackground = false,
  shared = false,
  animate = true,
  animationColor,
  shadow = false,
  shadowColor,
  style,
  textStyle,
  numberOfLines = 2,
  adjustsFontSizeToFit = true,
  onRef,
  'aria-label': spoken,
  isChosen,
}: Props) {
  const {getColor, getStyle} = useApp();
  // The width of `styles.body`, which holds until the layout has been measured.
  const [width, setWidth] = useState(194);
  const scale = useSharedValue(0);
  const opacity = useSharedValue(1);
  const mayAct = useQuietTime(QUIET_TIME);

  // The layer of the circle needs the caller's radius to clip at the same corners, and the height
  // becomes a minimum below.
  const {borderRadius, height = HEIGHT} = StyleSheet.flatten(style) ?? {};
  const looksDisabled = disabled || disabledClickable;
  const press = () => {
    // `mayAct` notes the time of each tap it is asked about, so ask once per tap. It comes first:
    // a tap on a disabled button starts the quiet time, too.
    if (!mayAct() || disabled) return;
    if (disabledClickable || !animate || noBackground) {
      onPress?.();
      return;
    }
    // The circle is 10 wide, so dividing by 9 leaves a margin: a width of 194 gives 22 and a
    // circle of 220, more than the diagonal of about 197 at a height of 36.
    scale.value = withTiming(Math.ceil(width / 9), {duration: GROW});
    setTimeout(() => {
      onPress?.();
      scale.value = withTiming(0, {duration: SHRINK});
      opacity.value = withTiming(0, {duration: FADE});
      opacity.value = withDelay(SHRINK, withTiming(1, {duration: SHRINK}));
    }, GROW);
  };

  const filling = useAnimatedStyle(() => ({opacity: opacity.value, transform: [{scale: scale.value}]}));
  // `shared` has to follow the fixed width of the body, and the height has to follow `style`: a
  // caller's height of 48 ends as `auto` with a minimum of 48.
  const body = [
    getStyle(styles.body),
    looksDisabled && getStyle(styles.disabledBody),
    noBackground && getStyle(styles.clearBody),
    shadow && AppConstants.shadow,
    shadowColor && {...AppConstants.shadow, shadowColor, shadowOpacity: 0.35},
    Boolean(text) && getStyle(styles.labelled),
    shared && getStyle(styles.shared),
    style,
    // A label of two lines makes it higher.
    {height: 'auto' as const, minHeight: height},
  ];
  const label = [
    getStyle(styles.label),
    looksDisabled && getStyle(styles.disabledLabel),
    noBackground && getStyle(styles.clearLabel),
    disabled && noBackground && {color: hex2rgba(getColor('dark_white'), 50)},
    textStyle,
  ];
  // Only an undefined `isChosen` makes it a plain button; false is a radio that isn't chosen.
  // Children are drawn in order, so the circle covers the icon and stays behind the label.
  return (
    <Pressable
      role={isChosen === undefined ? 'button' : 'radio'}
      aria-checked={isChosen}
      aria-label={spoken}
      aria-disabled={disabled}
      ref={onRef}
      onPress={press}
      hitSlop={REACH}
      onLayout={({nativeEvent}: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
      style={body}
    >
      <Reach by={REACH} />
      {children}
      <View style={[getStyle(styles.fillLayer), borderRadius !== undefined && {borderRadius}]}>
        <Animated.View
          style={[styles.fill, {backgroundColor: animationColor ?? getColor('qvYellowBright')}, filling]}
        />
      </View>
      {text ? (
        <QVText style={label} numberOfLines={numberOfLines} adjustsFontSizeToFit={adjustsFontSizeToFit}>
          {deCap ? utils.deCapitalize(text) : text}
        </QVText>
      ) : null}
    </Pressable>
  );
}

/**
 * Colours are theme keys that `getStyle` resolves. `fill` is used without it, so its 10 isn't
 * scaled with the font size, which the calculation in `press` relies on.
 */
const styles = styleTable({
  body: {
    width: 194,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'qvYellow',
  },
  labelled: {paddingHorizontal: 12, paddingVertical: 4},
  shared: {width: 'auto', flexGrow: 1},
  disabledBody: {backgroundColor: 'qvGraphite'},
  clearBody: {backgroundColor: 'transparent'},
  fillLayer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  fill: {width: 10, height: 10, borderRadius: 5},
  label: {
    flexShrink: 1,
    // Arabic letters reach below their line, where the browser would cut them.
    paddingVertical: 3,
    marginVertical: -3,
    fontSize: 14,
    lineHeight: 17,
    fontFamily: font(500),
    color: 'qvDark',
    textAlign: 'center',
  },
  disabledLabel: {color: 'defaultText'},
  clearLabel: {color: 'dark_white'},
});
