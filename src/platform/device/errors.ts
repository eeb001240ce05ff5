type ErrorHandler = (error: unknown, isFatal: boolean) => void;

type RejectionTracker = {allRejections: boolean; onUnhandled: (id: number, reason: unknown) => void};
type Engine = {enablePromiseRejectionTracker?: (tracker: RejectionTracker) => void};

/** Hands every error that no code caught to the handler, also in debug builds. */
export function onUncaughtError(handler: ErrorHandler) {
  ErrorUtils.setGlobalHandler((error, isFatal) => handler(error, Boolean(isFatal)));
  // In release builds the engine otherwise says nothing of promises that fail.
  (globalThis as {HermesInternal?: Engine}).HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, reason) => handler(reason, false),
  });
}

/** For an error that was caught only so that the rest of the app goes on: it goes the way of the uncaught ones. */
export const reportFault = (error: unknown) => ErrorUtils.getGlobalHandler()(error, true);
