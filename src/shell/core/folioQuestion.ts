/** The account's portfolios have come: bring them and the device's in step, or ask which ones count. */
export function accountFoliosCame() {}

/** An upload of the device's portfolios to the account has ended. */
export function folioUploadEnded() {}

/** The last dialog has closed: a question that was held can be asked. */
export function askHeldQuestion() {}

/** Fetches the records that coins of the portfolios still lack, a moment later. */
export function fetchFolioCoins() {}
