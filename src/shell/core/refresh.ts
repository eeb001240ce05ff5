/** Refreshes the shown data now, unless that has just been done. */
export function refreshNow() {}

/** Refreshes every two minutes; there is never more than one interval. */
export function startRefreshing() {}

export function stopRefreshing() {}
