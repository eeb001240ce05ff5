/*
 * Hands uncaught errors to the handler with true, and unhandled promise rejections with false.
 */
import type * as phone from './errors';

export const onUncaughtError: typeof phone.onUncaughtError = handler => {
  window.addEventListener('error', ({error, message}) => handler(error ?? new Error(message), true));
  window.addEventListener('unhandledrejection', ({reason}) => handler(reason, false));
};
