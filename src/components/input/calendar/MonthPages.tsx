/*
 * Shows a month with its title and arrows, and keeps the months before and after it drawn at its
 * sides for a swipe. Two values describe the position: `month` is the page that counts, and
 * `place` is where the strip stands, in months and with fractions while it moves. A swipe changes
 * `place` directly; its end and the arrows go through `turnTo`, which sets the month and lets the
 * strip slide to it. Pages and strip are both measured from `start`, so a page keeps its position
 * when `month` changes.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {outOfReach} from '../../paging/outOfReach';
import {QVText} from '../../text/QVText';
import {DebouncedTouchable} from '../../touch/DebouncedTouchable';
import {useApp} from '../../useApp';
import {monthTitle} from './days';
import {MonthGrid} from './MonthGrid';

type Props = {
  start: number;
  width: number;
  today: string;
  minDate?: string;
  markedDate?: string;
  onPick: (date: string) => void;
};

const TURN = 220;
/** Points per second from which a swipe turns the page, however short it is. */
const FLICK = 400;

/** One month after the other, turned by the arrows or by a swipe. */
export function MonthPages({start, width, ...grid}: Props) {
  const {getColor, getStyle} = useApp();
  const [month, setMonth] = useState(start);
  // In months; the pages stand where their month is, so nothing jumps when the shown month changes.
  const place = useSharedValue(start);
  // Turns distances on the screen into steps in time: later months lie to the right, but to the
  // left in a right-to-left language.
  const side = utils.isRTL() ? -1 : 1;

  // Also called with the month that is shown already, to slide back after an unfinished swipe.
  // With `next` 13 and the strip still at 10.4, the strip first moves to 12 and slides on from
  // there.
  const turnTo = (next: number) => {
    setMonth(next);
    // After quick taps on an arrow the strip may be further away than the neighbours that are drawn.
    place.set(Math.min(next + 1, Math.max(next - 1, place.value)));
    place.set(withTiming(next, {duration: TURN}));
  };
  const swipe = Gesture.Pan()
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onUpdate(({translationX}) => {
      // With a width of 300, dragging 150 points to the left in a left-to-right language puts the
      // strip half a month further.
      place.set(month - (side * translationX) / width);
    })
    .onEnd(({translationX, velocityX}) => {
      // Positive towards later months, as `speed` is.
      const way = -side * translationX;
      const speed = -side * velocityX;
      // A fast swipe turns if it ends in the direction it went: 200 points forward and a flick
      // back stay on the month. A slow one has to pass half the width.
      const isTurned = Math.abs(speed) > FLICK ? speed * way > 0 : Math.abs(way) > width / 2;
      // The gesture's callbacks run on the UI thread, while React state has to be set on the JS
      // thread.
      scheduleOnRN(turnTo, isTurned ? month + Math.sign(way) : month);
    });
  const strip = useAnimatedStyle(() => ({
    transform: [{translateX: -side * (place.value - start) * width}],
  }));

  const arrow = (step: number) => (
    <DebouncedTouchable
      debounce={0}
      aria-label={monthTitle(month + step)}
      onPress={() => turnTo(month + step)}
      style={getStyle(styles.arrow)}
    >
      <Icon
        name="triangle_right"
        size={12}
        color={getColor('qvBlue')}
        rtl
        style={step < 0 ? flipped : undefined}
      />
    </DebouncedTouchable>
  );
  return (
    <View style={{width}}>
      <View style={getStyle(styles.header)}>
        {arrow(-1)}
        <QVText role="heading" aria-live="polite" style={getStyle(styles.title)}>
          {monthTitle(month)}
        </QVText>
        {arrow(1)}
      </View>
      <GestureDetector gesture={swipe}>
        <View style={getStyle(styles.window)}>
          <Animated.View style={[StyleSheet.absoluteFill, strip]}>
            {[month - 1, month, month + 1].map(shown => (
              <View
                key={shown}
                {...(shown === month ? null : outOfReach)}
                style={[styles.page, {width, start: (shown - start) * width}]}
              >
                <MonthGrid month={shown} {...grid} />
              </View>
            ))}
          </Animated.View>
        </View>
      </GestureDetector>
    </View>
  );
}

const flipped = {transform: [{scaleX: -1}]};

/**
 * The 44 in the window's height is the height of a row in `MonthGrid`; both have to change
 * together.
 */
const styles = styleTable({
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  arrow: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  title: {fontSize: 18, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
  // Six weeks: the dialog keeps its height.
  window: {height: 6 * 44, overflow: 'hidden'},
  page: {position: 'absolute', top: 0},
});
