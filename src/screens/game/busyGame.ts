import {farmingRequestAction} from '#/store/slices/farming';
import {store} from '#/store/store';

// Only one request for the game runs at a time.

type Query = Parameters<typeof farmingRequestAction>[0];

let running: Query = {};
/** A friend's code that was completed while the game was busy. */
let waiting: Query | null = null;

/** Asks the server, unless the game is busy. Only a friend's code waits for the end of that; of several the last one. */
export function ask(query: Query) {
  if (!store.getState().farming.farming_fetching) {
    running = query;
    store.dispatch(farmingRequestAction(query));
  } else if (query.referralCode && !running.referralCode) {
    // What is typed after a code has gone out belongs to no other one.
    waiting = query;
  }
}

export function forgetCode() {
  running = {};
  waiting = null;
}

/** The game is free again. */
export function sendCode() {
  const query = waiting;
  forgetCode();
  if (query) ask(query);
}
