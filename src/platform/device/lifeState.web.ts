/*
 * Derives the app's state from the page's visibility, so "inactive" is never reported here.
 */
import type * as phone from './lifeState';

export type {LifeState} from './lifeState';

export const isBehind: typeof phone.isBehind = () => document.hidden;

/** A page that closes leaves the front, too. */
export const onLifeState: typeof phone.onLifeState = listener => {
  const report = () => listener(document.hidden ? 'background' : 'active');
  // Doesn't ask `document.hidden`, which may still be false at this moment.
  const leave = () => listener('background');
  document.addEventListener('visibilitychange', report);
  window.addEventListener('pagehide', leave);
  // A page that the browser kept and shows again becomes active this way.
  window.addEventListener('pageshow', report);
  return () => {
    document.removeEventListener('visibilitychange', report);
    window.removeEventListener('pagehide', leave);
    window.removeEventListener('pageshow', report);
  };
};
