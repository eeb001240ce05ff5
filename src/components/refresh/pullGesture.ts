import type {GestureType, PanGesture} from 'react-native-gesture-handler';

export type PullOptions = {
  /** How far the finger moves before the pull begins. */
  panGestureDistance?: number;
  /** The pull takes part in the touches of the list. */
  enabled?: boolean;
  /** Only one gesture stands around the list, so `exlusiveGesture` has nothing to order. */
  singleGestrue?: boolean;
  /** The scroll begins only once the pull has given up. */
  exlusiveGesture?: boolean;
  /** Around the list nothing pulls. */
  allowDragging?: boolean;
  /** A list that recycles its rows: its pull gives up as soon as the finger moves against it. */
  isRecyclingList?: boolean;
  /** Switches the pull off. */
  gestureEnabled?: boolean;
  /** The newest row stands at the bottom, and the pull goes up. */
  inverted?: boolean;
};

/** A swipe that goes so far sideways belongs to the pages around the list. */
const SIDEWAYS = 10;

/** Sets when the pull begins, when it gives up, and how it goes together with the list's own scroll. */
export function configurePull(
  pull: PanGesture,
  scroll: GestureType,
  {
    panGestureDistance = 25,
    enabled = true,
    singleGestrue,
    exlusiveGesture,
    allowDragging,
    isRecyclingList,
    gestureEnabled = true,
    inverted,
  }: PullOptions,
) {
  pull.enabled(gestureEnabled && (enabled || !allowDragging)).failOffsetX([-SIDEWAYS, SIDEWAYS]);
  if (inverted) pull.activeOffsetY(-panGestureDistance).failOffsetY([-Math.max(100, panGestureDistance), 1]);
  else if (isRecyclingList) pull.activeOffsetY(panGestureDistance).failOffsetY([-1, 1000]);
  else pull.activeOffsetY(panGestureDistance).failOffsetY(-panGestureDistance);

  if (exlusiveGesture && enabled && !singleGestrue) pull.blocksExternalGesture(scroll);
  else pull.simultaneousWithExternalGesture(scroll);
}
