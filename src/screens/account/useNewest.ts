import {useCallback, useLayoutEffect, useRef} from 'react';

/**
 * A function that stays the same and always runs the newest version: another screen that it is handed to calls it much
 * later, when the fields that it reads have changed.
 */
export function useNewest<Given extends unknown[]>(act: (...given: Given) => void) {
  const newest = useRef(act);
  useLayoutEffect(() => void (newest.current = act));
  return useCallback((...given: Given) => newest.current(...given), []);
}
