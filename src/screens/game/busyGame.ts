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

/** What the game knows is older than what the user has done since. */
let isOutdated = false;

/** Asks for the newest state. What is on its way may have left the server before. */
export function renew() {
  if (isBusy()) isOutdated = true;
  else ask({});
}

export function dropWish() {
  wish = null;
  isOutdated = false;
}

export function keepWish() {
  const step = wish;
  const mustRenew = isOutdated;
  dropWish();
  step?.();
  if (mustRenew) ask({});
}
