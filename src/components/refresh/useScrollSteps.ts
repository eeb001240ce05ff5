import {createContext, useContext, useEffect, useEffectEvent} from 'react';

/** Whoever follows the scroll of the list or page around it. They receive how far it is scrolled. */
export const ScrollWatchers = createContext(new Set<(offset: number) => void>());

/** Calls back each time that the list or page has been scrolled by this way. */
export function useScrollSteps(way: number, onStep: () => void) {
  const watchers = useContext(ScrollWatchers);
  const tell = useEffectEvent(onStep);
  useEffect(() => {
    let last = 0;
    const watch = (offset: number) => {
      if (Math.abs(offset - last) < way) return;
      last = offset;
      tell();
    };
    watchers.add(watch);
    return () => void watchers.delete(watch);
  }, [watchers, way]);
}
