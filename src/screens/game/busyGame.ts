import {farmingRequestAction} from '#/store/slices/farming';
import {store} from '#/store/store';

// Only one request for the game runs at a time.

type Query = Parameters<typeof farmingRequestAction>[0];

export const isBusy = () => store.getState().farming.farming_fetching;

/** Asks the server, unless the game is busy. */
export function ask(query: Query) {
  if (!isBusy()) store.dispatch(farmingRequestAction(query));
}

type Wish = 'open' | 'applyCode' | 'claim';

const wishes = new Map<Wish, () => void>();

/** Does something now, or when the game is free again. Of several wishes of a kind that wait only the latest is done. */
export function whenFree(wish: Wish, step: () => void) {
  if (isBusy()) wishes.set(wish, step);
  else step();
}

/** What the game knows is older than what the user has done since. */
let isOutdated = false;

/** Asks for the newest state. What is on its way may have left the server before. */
export function renew() {
  if (isBusy()) isOutdated = true;
  else ask({});
}

export function dropWishes() {
  wishes.clear();
  isOutdated = false;
}

/** Does what the user has wished for while the game was busy; what makes it busy again holds up the rest. */
export function keepWishes() {
  const mustRenew = isOutdated;
  isOutdated = false;
  for (const [wish, step] of wishes) {
    if (isBusy()) return;
    wishes.delete(wish);
    step();
  }
  if (mustRenew) ask({});
}
