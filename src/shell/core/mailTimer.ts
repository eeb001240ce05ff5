/** Counts the time down after which an e-mail code can be sent again. */
export function countMailTimer() {}
