import type * as phone from './errors';

// The browser puts off some layout work to the next frame and reports that as an error.
const isNotice = (message: string) => message.startsWith('ResizeObserver loop');

export const onUncaughtError: typeof phone.onUncaughtError = handler => {
  window.addEventListener('error', ({error, message}) => {
    if (!isNotice(message)) handler(error ?? new Error(message), true);
  });
  window.addEventListener('unhandledrejection', ({reason}) => handler(reason, false));
};

export const reportFault: typeof phone.reportFault = error => window.reportError(error);
