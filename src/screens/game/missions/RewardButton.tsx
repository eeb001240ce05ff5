/*
 * Puts its children on a capsule drawn in SVG, with a colour gradient for the fill and another for
 * the rim. The drawing lies behind the content and stretches with it, so the capsule fits a lone
 * icon as well as points with an icon. Whether there is an `onPress` decides between a touch area
 * and a plain view.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Defs, LinearGradient, Rect, Stop} from 'react-native-svg';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';

/** From the top down. */
const looks = {
  red: {fill: ['#A35B58', '#3D2221'], rim: ['#C9746E', '#633936']},
  green: {fill: ['#3F824F', '#16642A'], rim: ['#5FE032', '#14AB80']},
  gray: {fill: ['#AFAFAF', '#979797'], rim: ['#CACACA', '#999999']},
  purple: {fill: ['#345378', '#051A33'], rim: ['#609BB5', '#144357']},
};

/**
 * The heights serve both the layout and the drawing, whose corners are half of them: 24 here and
 * 29 for the large one.
 */
const SMALL = 48;
const LARGE = 58;

type Props = {
  color: keyof typeof looks;
  isLarge?: boolean;
  /** Without it the reward can't be touched. */
  onPress?: () => void;
  children: ReactNode;
  'aria-label'?: string;
};

/** A mission's reward on a glowing capsule. */
export function RewardButton({color, isLarge = false, onPress, children, 'aria-label': label}: Props) {
  const style = [styles.button, isLarge && styles.large];
  const content = (
    <>
      <Capsule color={color} height={isLarge ? LARGE : SMALL} />
      {children}
    </>
  );
  // The label is left out as well: it belongs to the touch area.
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <DebouncedTouchable aria-label={label} onPress={onPress} style={style}>
      {content}
    </DebouncedTouchable>
  );
}

/** One drawing for fill and rim: a list shows many of them. */
function Capsule({color, height}: Pick<Props, 'color'> & {height: number}) {
  // The ids are made of colour and part, such as "red-fill", and the rectangle refers to them.
  // Capsules that share an id also share its gradient, so repeating it in a list changes nothing.
  const shade = (part: 'fill' | 'rim') => (
    <LinearGradient id={`${color}-${part}`} x1="0" y1="0" x2="0" y2="1">
      <Stop offset="0" stopColor={looks[color][part][0]} />
      <Stop offset="1" stopColor={looks[color][part][1]} />
    </LinearGradient>
  );
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        {shade('fill')}
        {shade('rim')}
      </Defs>
      {/* Half of the stroke lies outside and is cut off. */}
      <Rect
        width="100%"
        height="100%"
        rx={height / 2}
        fill={`url(#${color}-fill)`}
        fillOpacity={0.6}
        stroke={`url(#${color}-rim)`}
        strokeWidth={2}
      />
    </Svg>
  );
}

/**
 * A small button with an icon alone comes out round: 38 + 2 * 4 = 46 is widened to the minimum of
 * 48, which equals its height.
 */
const styles = StyleSheet.create({
  button: {
    flexShrink: 0,
    minWidth: 48,
    height: SMALL,
    padding: 4,
    borderRadius: 60,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  large: {height: LARGE},
});
