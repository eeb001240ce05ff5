import {useRef} from 'react';
import type {NativeScrollEvent} from 'react-native';

/** The next page is asked for while this part of a screen is left. */
const NEAR = 0.01;
/** Who is further away has left the end. */
const AWAY = 40;

const below = ({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent) =>
  contentSize.height - contentOffset.y - layoutMeasurement.height;

/** So little is left that the next page is wanted. */
export const isAlmostRead = (scrolled: NativeScrollEvent) =>
  below(scrolled) <= scrolled.layoutMeasurement.height * NEAR;

/**
 * Tells from the scroll events of a list when its next page is wanted: not before the user has scrolled, and a page
 * that failed or brought nothing isn't wanted again until the user comes to the end anew.
 */
export function useNearEnd() {
  /** How many rows stood above the end that the user has reached; null away from it. */
  const reached = useRef<number | null>(null);
  return (scrolled: NativeScrollEvent, rows: number) => {
    if (below(scrolled) > AWAY) reached.current = null;
    const isWanted = isAlmostRead(scrolled) && reached.current !== rows;
    if (isWanted) reached.current = rows;
    return isWanted;
  };
}
