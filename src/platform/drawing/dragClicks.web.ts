import type * as phone from './dragClicks';

/** A mouse that moved further than this has dragged. */
const DRAG = 5;

export const stopClicksOfDrags: typeof phone.stopClicksOfDrags = view => {
  const node = view as unknown as HTMLElement | null;
  let from = 0;
  node?.addEventListener('pointerdown', ({clientX}) => (from = clientX), true);
  const stop = (event: MouseEvent) => {
    // The keyboard's clicks have no place and no detail.
    if (event.detail && Math.abs(event.clientX - from) > DRAG) event.stopPropagation();
  };
  node?.addEventListener('click', stop, true);
};
