import type * as phone from './clicksOfDrags';

/** A press may wander so far. */
const SLOP = 10;

/** A mouse that has dragged would also click what it was put down on. */
export const stopClicksOfDrags: typeof phone.stopClicksOfDrags = view => {
  const node = view as unknown as HTMLElement;
  let from = {clientX: 0, clientY: 0};
  const note = (event: PointerEvent) => (from = event);
  const stop = (event: MouseEvent) => {
    const way = Math.hypot(event.clientX - from.clientX, event.clientY - from.clientY);
    // The keyboard's clicks have no place and no detail.
    if (event.detail && way > SLOP) event.stopPropagation();
  };
  node.addEventListener('pointerdown', note, true);
  node.addEventListener('click', stop, true);
  return () => {
    node.removeEventListener('pointerdown', note, true);
    node.removeEventListener('click', stop, true);
  };
};
