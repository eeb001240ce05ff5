type ErrorHandler = (error: unknown, isFatal: boolean) => void;

/** Hands every error that no code caught to the handler, also in debug builds. */
export const onUncaughtError = (handler: ErrorHandler) =>
  ErrorUtils.setGlobalHandler((error, isFatal) => handler(error, Boolean(isFatal)));
