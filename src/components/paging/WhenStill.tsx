import {createContext, useContext, useEffect, useState, useSyncExternalStore, type ReactNode} from 'react';
import {isStill, watchStillness, whenStill} from '#/platform/drawing/stillness';

/** How far a page is from the shown one: 0, 1, or 2 for all that are further away. */
export const PageDistance = createContext(0);

type Props = {
  children: ReactNode;
  /** Keeps its place until it is first drawn. */
  before?: ReactNode;
};

/**
 * A part of a page that takes long to draw. It stays as it is while pages turn; then the shown page's is drawn at once,
 * and its neighbours' follow.
 */
export function WhenStill({children, before = null}: Props) {
  const distance = useContext(PageDistance);
  const isLive = useSyncExternalStore(watchStillness, () => distance === 0 && isStill());
  const [drawn, setDrawn] = useState(isLive ? children : before);
  if (isLive && drawn !== children) setDrawn(children);
  useEffect(() => {
    if (distance === 1) return whenStill(() => setDrawn(children));
  }, [distance, children]);
  return drawn;
}
