import {farmingRequestAction} from '#/store/slices/farming';
import {store} from '#/store/store';

// Only one request for the game runs at a time.

type Query = Parameters<typeof farmingRequestAction>[0];

export const isBusy = () => store.getState().farming.farming_fetching;

/** Asks the server, unless the game is busy. */
export function ask(query: Query) {
  if (!isBusy()) store.dispatch(farmingRequestAction(query));
}

let wish: (() => void) | null = null;

/** Does something now, or when the game is free again. Of several that wait only the latest is done. */
export function whenFree(step: () => void) {
  if (isBusy()) wish = step;
  else step();
}

export function keepWish() {
  const step = wish;
  wish = null;
  step?.();
}
