import {useSyncExternalStore} from 'react';

/** How far the start of this run of the app has come. */
export type Run = {
  /** The language has been chosen; before that nothing is drawn. */
  langSet: boolean;
  /** What earlier runs left behind is gone, so that no fresh file goes with it. */
  isClean: boolean;
  /** The splash lies over everything until the first start request has ended with start data at hand. */
  showLoader: boolean;
  /** The tabs, or the screen that was asked for, have been opened. */
  navigated: boolean;
  /** The first screen has come to rest, and what moves can be drawn. */
  isSettled: boolean;
};

let run: Run = {langSet: false, isClean: false, showLoader: true, navigated: false, isSettled: false};
const listeners = new Set<() => void>();

export const getRun = () => run;

export function setRun(change: Partial<Run>) {
  run = {...run, ...change};
  listeners.forEach(listener => listener());
}

export function onRun(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useRun = (field: keyof Run) => useSyncExternalStore(onRun, () => run[field]);

/**
 * So long the first drawing waits for the start's end; in milliseconds. Drawing everything once takes less than drawing it
 * twice, on slow phones by far.
 */
const QUICK_ANSWER = 250;

/** Done when the start has ended, or has turned out to take longer. */
export const quickAnswer = () =>
  new Promise<void>(resolve => {
    const unfollow = onRun(() => {
      if (!getRun().showLoader) end();
    });
    const end = () => {
      unfollow();
      resolve();
    };
    setTimeout(end, QUICK_ANSWER);
  });
