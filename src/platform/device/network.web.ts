/*
 * Answers from the browser's own online flag, which doesn't say whether a server can be reached.
 */
import type * as phone from './network';

export const onConnection: typeof phone.onConnection = listener => {
  const report = () => listener(navigator.onLine);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  // The events tell only of changes; the present state is reported here, before the caller gets
  // the function to end it.
  report();
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
};

export const hasConnection: typeof phone.hasConnection = async () => navigator.onLine;

export const connectionState: typeof phone.connectionState = async () => ({isConnected: navigator.onLine});
