import {Gesture} from 'react-native-gesture-handler';
import {cancelAnimation, Easing, useSharedValue, withTiming, type SharedValue} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {isRTL} from '#/platform/drawing/layoutDirection';
import {liftTime, now} from '#/platform/drawing/touchTime';
import {pageAfterSwipe} from './pageAfterSwipe';

type Options = {
  /** The place between the pages, 1.5 halfway from page 1 to page 2. */
  position: SharedValue<number>;
  /** The page that the row rests on or glides to. */
  goal: SharedValue<number>;
  /** Of one page. */
  width: SharedValue<number>;
  /** A row without ends has none. */
  last?: number;
  /** A swipe begins after this way. */
  slop: number;
  /** Of the glide to the next page, in milliseconds. */
  duration: number;
  enabled: boolean;
  /** A finger has stopped the row on its way to this page: its neighbours may come into view. */
  onHold: (index: number) => void;
  onSettle: (index: number) => void;
};

/** A finger that has rested this long before it left has not flicked; in milliseconds. */
const REST = 50;

/** The side to which the pages move when the reader goes on: the one place that knows the direction of the layout. */
export const forwardSign = () => (isRTL() ? 1 : -1);

/** Moves a row of pages with the finger or the mouse, at most one page at a time. */
export function useSideSwipe({
  position,
  goal,
  width,
  last,
  slop,
  duration,
  enabled,
  onHold,
  onSettle,
}: Options) {
  const isHeld = useSharedValue(false);
  const touched = useSharedValue({x: 0, time: 0});
  const movedAt = useSharedValue(0);
  const heldFrom = useSharedValue(0);
  const forward = forwardSign();

  const reachable = (place: number) => {
    'worklet';
    const near = Math.min(goal.get() + 1, Math.max(goal.get() - 1, place));
    return last === undefined ? near : Math.min(last, Math.max(0, near));
  };
  const follow = (way: number) => {
    'worklet';
    movedAt.set(now());
    if (isHeld.get()) position.set(reachable(heldFrom.get() + (forward * way) / width.get()));
  };
  // The report of a settled page takes its way; meanwhile the app may have asked for another one.
  const settle = (index: number) => {
    if (goal.get() === index) onSettle(index);
  };
  const hold = (index: number) => {
    if (goal.get() === index) onHold(index);
  };
  const glideTo = (index: number) => {
    'worklet';
    isHeld.set(false);
    goal.set(index);
    position.set(
      withTiming(index, {duration, easing: Easing.out(Easing.cubic)}, isFinished => {
        if (isFinished) scheduleOnRN(settle, index);
      }),
    );
  };
  const pan = Gesture.Pan()
    .enabled(enabled)
    .activeOffsetX([-slop, slop])
    .failOffsetY([-2 * slop, 2 * slop])
    .onBegin(({absoluteX}) => touched.set({x: absoluteX, time: now()}))
    .onStart(({absoluteX, translationX}) => {
      cancelAnimation(position);
      // A busy app gets a whole swipe as one step, so all of its way counts but the slop, which would be a jump.
      const way = absoluteX - touched.get().x;
      heldFrom.set(position.get() + (forward * (way - Math.sign(way) * slop - translationX)) / width.get());
      isHeld.set(true);
      follow(translationX);
      scheduleOnRN(hold, goal.get());
    })
    .onUpdate(({translationX}) => follow(translationX))
    // Also runs when something else takes the touch: the row must not stay between two pages.
    .onFinalize(({velocityX, absoluteX}) => {
      if (!isHeld.get()) return;
      const {x, time} = touched.get();
      // The browser still tells the speed that a finger had before it rested.
      const hasRested = liftTime() - movedAt.get() > REST;
      // A busy browser gets too few steps to know the speed.
      const speed = hasRested ? 0 : velocityX || (1000 * (absoluteX - x)) / (now() - time + 1);
      glideTo(reachable(pageAfterSwipe(position.get(), forward * speed)));
    });

  /** Names the page that will be shown; what a finger or an earlier glide still does no longer counts. */
  const aimAt = (index: number) => {
    isHeld.set(false);
    goal.set(index);
  };
  return {pan, glideTo, aimAt};
}
