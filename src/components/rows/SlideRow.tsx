import {useEffect, useRef, useState, type ReactNode} from 'react';
import {Pressable, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {Easing, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {Icon} from '#/icons/Icon';
import {stopClicksOfDrags} from '#/platform/drawing/clicksOfDrags';
import {styleTable} from '#/theme/styleTable';
import {forwardSign} from '../paging/useSideSwipe';
import {useSpoken} from '../text/useSpoken';
import {useApp} from '../useApp';

type Props = {
  /** The list's last row. */
  isLast?: boolean;
  /** Without it the action is grey and does nothing. */
  onDelete?: () => void;
  /** There is nothing to uncover. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What a swipe uncovers of the action. */
const WAY = 72;
/** What stays under the row. */
const COVERED = 32;
const SLOP = 10;
/** A flick counts as if it had gone on for so long, in seconds. */
const TOSS = 0.1;
const glide = {duration: 250, easing: Easing.out(Easing.cubic)};
/** Screen readers skip what can't be seen at all. */
const HIDDEN = 0.02;

/** A row that a swipe moves aside, off the button that deletes it. For another item it gets another key. */
export function SlideRow({isLast = false, onDelete, disabled = false, style, children}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const [isOpen, setOpen] = useState(false);
  const row = useRef<View>(null);
  // How far the row has moved aside, and where a finger took hold of it.
  const moved = useSharedValue(0);
  const heldAt = useSharedValue(0);
  const forward = forwardSign();
  useEffect(() => stopClicksOfDrags(row.current), []);

  const slide = (opens: boolean) => {
    moved.set(withTiming(opens ? WAY : 0, glide));
    setOpen(opens);
  };
  const pan = Gesture.Pan()
    .enabled(!disabled)
    .activeOffsetX(isOpen ? [-SLOP, SLOP] : forward * SLOP)
    .failOffsetY([-SLOP, SLOP])
    .onStart(() => heldAt.set(moved.get()))
    .onUpdate(({translationX}) =>
      moved.set(Math.min(WAY, Math.max(0, heldAt.get() + forward * translationX))),
    )
    .onEnd(({translationX, velocityX}) =>
      scheduleOnRN(slide, forward * (translationX + TOSS * velocityX) > 0),
    );
  const aside = useAnimatedStyle(() => ({transform: [{translateX: forward * moved.get()}]}));
  const uncovered = useAnimatedStyle(() => ({opacity: moved.get() ? 1 : HIDDEN}));

  const remove = () => {
    slide(false);
    onDelete?.();
  };
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View ref={row} style={[getStyle(isLast ? styles.lastRow : styles.row), style]}>
        <Animated.View
          // In the browser a button that moves along would go on looking pressed.
          onMoveShouldSetResponderCapture={() => moved.get() > 0}
          style={[styles.content, aside]}
        >
          {children}
          {isOpen ? (
            <Pressable
              aria-hidden
              tabIndex={-1}
              onPress={() => slide(false)}
              style={StyleSheet.absoluteFill}
            />
          ) : null}
        </Animated.View>
        {disabled ? null : (
          <Animated.View style={[getStyle(isLast ? styles.lastAction : styles.action), uncovered]}>
            <Pressable
              role="button"
              aria-label={say('delete')}
              disabled={!onDelete}
              onPress={remove}
              // A screen reader's tap would hit the row above.
              onAccessibilityTap={remove}
              onFocus={() => slide(true)}
              onBlur={() => slide(false)}
              style={[getStyle(styles.button), !onDelete && {backgroundColor: getColor('light_medium')}]}
            >
              <Icon name="trash_circled" size={24} color={getColor('white')} />
            </Pressable>
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = styleTable({
  row: {paddingTop: 1, paddingBottom: 7},
  lastRow: {paddingTop: 1, paddingBottom: 12},
  content: {zIndex: 1},
  action: {position: 'absolute', top: 1, bottom: 7, end: 16, width: WAY + COVERED},
  lastAction: {position: 'absolute', top: 1, bottom: 12, end: 16, width: WAY + COVERED},
  button: {
    flex: 1,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingEnd: 24,
    borderRadius: 12,
    backgroundColor: 'qvRed',
  },
});
