import {useEffect, useState, type RefObject} from 'react';
import {useWindowDimensions, type View} from 'react-native';
import {useScrollSteps} from '../refresh/useScrollSteps';

/** What a reader sees of a list, and a screen above and below it; in points from the list's top. */
export type Sight = ReturnType<typeof createSight>;

function createSight(screen: number) {
  const watchers = new Set<() => void>();
  const near = {start: -screen, end: screen};
  let reached = 0;
  return {
    watch(tell: () => void) {
      watchers.add(tell);
      return () => void watchers.delete(tell);
    },
    /** Receives where the list's top stands on the screen, and how high that is: a window may grow. */
    note(top: number, screen: number) {
      near.start = -top - screen;
      near.end = 2 * screen - top;
      if (near.end > reached) reached = near.end + screen;
      watchers.forEach(tell => tell());
    },
    holds: (start: number, end: number) => end > near.start && start < near.end,
    /** So far down it has been, and up to a screen further: whoever follows it does so in large steps. */
    getReached: () => reached,
  };
}

/** It is looked at again after this way of a scroll. */
const STEP = 200;

export function useSight(list: RefObject<View | null>) {
  const {height: screen} = useWindowDimensions();
  const [sight] = useState(() => createSight(screen));
  const look = () => list.current?.measureInWindow((_x, y) => sight.note(y, screen));
  useScrollSteps(STEP, look);
  // What stands above the list may have grown or gone, too.
  useEffect(look);
  return sight;
}
