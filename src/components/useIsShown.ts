import {useEffect, useState} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';

/** Turns true once the first drawing is on the screen. What doesn't belong to it can wait, so that it comes sooner. */
export function useIsShown() {
  const [isShown, setShown] = useState(false);
  useEffect(() => afterTransition(() => setShown(true)), []);
  return isShown;
}
