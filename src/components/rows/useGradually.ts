import {useContext, useEffect, useState} from 'react';
import {PageDistance} from '#/components/paging/WhenStill';
import {whenStill} from '#/platform/drawing/stillness';

/** Fill a screen. */
export const SCREENFUL = 8;
/** Drawn within one frame on a slow phone. */
const STEP = 3;

/**
 * How many of the rows are to be drawn: a screenful at first, and the others little by little, between the frames, while
 * the page is in view. Beside it a page gets no more than a screenful, little by little as well.
 */
export function useGradually(total: number) {
  const isInView = useContext(PageDistance) === 0;
  const [count, setCount] = useState(isInView ? SCREENFUL : STEP);
  const wanted = isInView ? total : Math.min(SCREENFUL, total);
  useEffect(() => {
    // Each step places all rows anew, so they grow with the list.
    if (count < wanted) return whenStill(() => setCount(count + Math.max(STEP, Math.floor(count / 2))));
  }, [count, wanted]);
  return Math.min(count, total);
}
