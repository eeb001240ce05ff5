import {useEffect, useState} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';

/** Fill a screen. */
const FIRST = 8;
/** Drawn within one frame on a slow phone. */
const STEP = 3;

/**
 * How many of the rows are to be drawn: a screenful at first, and the others little by little, between the frames, while
 * the list is in view.
 */
export function useGradually(total: number, isInView: boolean) {
  const [count, setCount] = useState(FIRST);
  useEffect(() => {
    if (isInView && count < total) return afterTransition(() => setCount(count + STEP));
  }, [isInView, count, total]);
  return Math.min(count, total);
}
