import {useRef} from 'react';
import type {NativeScrollEvent} from 'react-native';

/** The next page is asked for while this part of a screen is left. */
const NEAR = 0.5;
/** Who is so near has come to the very end, and who is further away has left it. */
const AT_END = 2;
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
  const hasLeft = useRef(false);
  return (scrolled: NativeScrollEvent, rows: number) => {
    const left = below(scrolled);
    const isNear = isAlmostRead(scrolled);
    const isAgain = left <= AT_END && hasLeft.current;
    const isWanted = isNear && (reached.current !== rows || isAgain);
    reached.current = isNear ? rows : null;
    if (left > AWAY) hasLeft.current = true;
    else if (left <= AT_END) hasLeft.current = false;
    return isWanted;
  };
}
