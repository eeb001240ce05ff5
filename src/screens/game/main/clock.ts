import {useSyncExternalStore} from 'react';
import {utils} from '#/utils';

const watchers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;

/** Until the turn of the second, so that none is left out. */
function wait() {
  timer = setTimeout(
    () => {
      wait();
      watchers.forEach(tell => tell());
    },
    1000 - (Date.now() % 1000),
  );
}

function watch(tell: () => void) {
  watchers.add(tell);
  if (watchers.size === 1) wait();
  return () => {
    watchers.delete(tell);
    if (!watchers.size) clearTimeout(timer);
  };
}

/** What holds at this second, in unix time. The component is drawn anew only when that changes. */
export const useClock = <T extends string | number | boolean>(read: (now: number) => T) =>
  useSyncExternalStore(watch, () => read(utils.currentSeconds()));
