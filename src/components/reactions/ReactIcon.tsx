/*
 * Draws one reaction as a chip with its picture and, when given, its name and count. A press sets
 * a shared value that moves the chip up and back, and the caller hears of it only when the jump is
 * over. The chip doesn't read the reactions itself: its caller says which one is the user's own
 * and what a press means.
 */
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {useQuietTime} from '#/components/touch/useQuietTime';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  name?: string;
  /** For screen readers, when no name is shown. */
  label?: string;
  /** Address of its picture. */
  icon: string;
  /**
   * Nothing is drawn for undefined or 0, and the spoken label leaves it out, too: `Like` with 12
   * is read as "Like, 12", without a count just as "Like".
   */
  count?: string | number;
  /** The user's own reaction. */
  isOwn: boolean;
  /** The larger form, under an article. */
  isLarge?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

const QUIET_TIME = 1000;
/**
 * The height is negative because y grows downwards; the duration, in milliseconds, is that of one
 * way.
 */
const JUMP = {height: -10, duration: 100};

/** One reaction to choose: it jumps, then it counts. */
export function ReactIcon({
  name = '',
  label = name,
  icon,
  count,
  isOwn,
  isLarge = false,
  onPress,
  style,
}: Props) {
  const {getStyle} = useApp();
  const isFree = useQuietTime(QUIET_TIME);
  const offset = useSharedValue(0);
  const press = () => {
    offset.value = withSequence(
      withTiming(JUMP.height, {duration: JUMP.duration}),
      withTiming(0, {duration: JUMP.duration}),
    );
    // The jump above plays on every press, but the choice is passed on only when isFree agrees. It
    // waits 2 × 100 = 200 ms, the way up and the way back.
    if (isFree()) setTimeout(onPress, 2 * JUMP.duration);
  };
  const jumping = useAnimatedStyle(() => ({transform: [{translateY: offset.value}]}));
  // Goes with the chip's least height below: 32 in 48 and 24 in 40 both leave 8 above and below
  // the picture.
  const size = isLarge ? 32 : 24;
  const text = getStyle(isOwn ? styles.ownText : styles.text);
  return (
    <Animated.View layout={LinearTransition} style={jumping}>
      <Pressable
        role="radio"
        aria-checked={isOwn}
        aria-label={[label, count].filter(Boolean).join(', ')}
        onPress={press}
        style={[
          getStyle(isOwn ? styles.ownChip : styles.chip),
          AppConstants.shadow,
          {minHeight: isLarge ? 48 : 40},
          style,
        ]}
      >
        <QvBaseImage source={icon} width={size} height={size} resizeMode="contain" />
        {name ? <QVText style={text}>{name}</QVText> : null}
        {count ? <QVText style={text}>{count}</QVText> : null}
      </Pressable>
    </Animated.View>
  );
}

/**
 * Shared by both chips, so that becoming the user's own reaction changes the colours and not the
 * measurements.
 */
const chip = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 6,
  paddingHorizontal: 10,
  borderRadius: 20,
} as const;
const text = {fontSize: 14, lineHeight: 20, fontFamily: font(500)} as const;

const styles = styleTable({
  chip: {...chip, backgroundColor: 'default_dark_grey'},
  ownChip: {...chip, backgroundColor: 'qvLight'},
  text: {...text, color: 'dark_white'},
  ownText: {...text, color: 'qvDark'},
});
