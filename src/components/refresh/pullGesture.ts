import {Gesture, type ComposedGesture, type GestureType, type PanGesture} from 'react-native-gesture-handler';

export type PullOptions = {
  /** How far the finger moves before the pull begins. */
  panGestureDistance?: number;
  /** The pull takes part in the touches of the list. */
  enabled?: boolean;
  /** Only the first of pull and scroll sees the touches. */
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

/** Sets when the pull begins and when it gives up. */
export function pullBounds(
  pull: PanGesture,
  {panGestureDistance = 25, isRecyclingList, gestureEnabled = true, inverted}: PullOptions,
) {
  pull.enabled(gestureEnabled);
  if (inverted) pull.activeOffsetY(-panGestureDistance).failOffsetY([-Math.max(100, panGestureDistance), 1]);
  else if (isRecyclingList) pull.activeOffsetY(panGestureDistance).failOffsetY([-1, 1000]);
  else pull.activeOffsetY(panGestureDistance).failOffsetY(-panGestureDistance);
}

/** The pull and the list's own scroll, in the way that the owner wants them together. */
export function scrollCombination(
  pull: PanGesture,
  {enabled = true, allowDragging, singleGestrue, exlusiveGesture}: PullOptions,
): ComposedGesture | GestureType {
  const scroll = Gesture.Native();
  if (!enabled && allowDragging) return scroll;
  if (singleGestrue) return pull;
  return exlusiveGesture ? Gesture.Exclusive(pull, scroll) : Gesture.Simultaneous(pull, scroll);
}
