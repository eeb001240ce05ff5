/** When this run of the app began, in unix seconds. */
export const timeStarted = Math.floor(Date.now() / 1000);
