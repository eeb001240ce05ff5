import {useEffect, useEffectEvent, useRef} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';

/** In milliseconds. */
const HOUR = 3_600_000;

/**
 * Takes a step when somebody looks at a screen again after he has been away from the app for more than an hour: what no
 * refresh reaches would pass yesterday's prices for today's.
 */
export function useLongAbsence(isLookedAt: boolean, step: () => void) {
  const isAppInFront = useAppSelector(selectors.isInFront);
  const leftAt = useRef(Infinity);
  const isDue = useRef(false);
  useEffect(() => {
    if (!isAppInFront) leftAt.current = Date.now();
    else if (Date.now() - leftAt.current > HOUR) isDue.current = true;
  }, [isAppInFront]);

  const take = useEffectEvent(step);
  useEffect(() => {
    if (!isLookedAt || !isDue.current) return;
    isDue.current = false;
    take();
  }, [isLookedAt]);
}
