/** Articles have been downloaded for offline reading. */
export function offlineNewsCame() {}
