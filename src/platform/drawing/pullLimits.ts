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

/** Where the finger makes a touch a pull, and where it makes it something else for good. */
export type PullLimits = {
  isEnabled: boolean;
  /** The pull begins behind this way down. */
  begin: number;
  /** Ways up and down at which it gives up before it has begun. */
  end: [number, number];
  /** A swipe that goes so far to a side belongs to the pages around the list. */
  sideways: number;
  /** The scroll of the list waits until the pull has given up. */
  goesFirst: boolean;
};

/** A pull that is only reported counts down from here. */
export const REPORTED_WAY = 150;
const SIDEWAYS = 10;
/** No finger comes so far without beginning a pull. */
const NEVER = 1000;

export function pullLimits({
  panGestureDistance = 25,
  enabled = true,
  singleGestrue = false,
  exlusiveGesture = false,
  allowDragging = false,
  isRecyclingList = false,
  gestureEnabled = true,
  inverted = false,
}: PullOptions): PullLimits {
  const upwards = Math.max(100, panGestureDistance);
  return {
    isEnabled: gestureEnabled && (enabled || !allowDragging),
    begin: inverted ? -panGestureDistance : panGestureDistance,
    end: inverted ? [-upwards, 1] : [isRecyclingList ? -1 : -panGestureDistance, NEVER],
    sideways: SIDEWAYS,
    goesFirst: exlusiveGesture && enabled && !singleGestrue,
  };
}
