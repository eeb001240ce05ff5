import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import {openDialog} from '../overlays/openDialog';

let isLooking = false;

function look() {
  isLooking = false;
  const hints = selectors.dueHints(store.getState());
  openDialog({type: 'base_tooltip', value: hints.length ? hints : null});
}

/** Shows the first-run hints that are due, or takes back those that aren't: once after a burst of changes. */
export function lookForHints() {
  if (isLooking) return;
  isLooking = true;
  setTimeout(look, 0);
}
