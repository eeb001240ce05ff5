/** The articles that each account has bookmarked, by user id; the newest last. */
export const bookmarks = () => new Map<number, Set<number>>();
