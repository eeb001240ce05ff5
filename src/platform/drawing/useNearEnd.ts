import {useRef} from 'react';
import type {NativeScrollEvent} from 'react-native';

/** The next page is asked for while this part of a screen is left. */
const NEAR = 0.5;

/**
 * Tells from the scroll events of a list when its next page is wanted: not before the user has scrolled, and a page
 * that failed or brought nothing isn't wanted again until the user comes back to the end.
 */
export function useNearEnd() {
  /** How many rows stood above the end that the user has reached; null away from it. */
  const reached = useRef<number | null>(null);
  return ({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent, rows: number) => {
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    const isNear = left <= layoutMeasurement.height * NEAR;
    const isWanted = isNear && reached.current !== rows;
    reached.current = isNear ? rows : null;
    return isWanted;
  };
}
