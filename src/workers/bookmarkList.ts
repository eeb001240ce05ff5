import type {BookmarkIds} from '#/types/news';

export type BookmarkChange = {article_id: number; action: number};

const idsOf = (ids: BookmarkIds | null | undefined) =>
  Object.values(ids ?? {})
    .flat()
    .map(Number);

type Known = {
  /** The ids held, when they belong to whom the answer was sent to but were never sent themselves. */
  own?: BookmarkIds;
  /** What the user has changed and the server didn't know yet when it answered. */
  changes: BookmarkChange[];
};

/** The bookmarks after the server's list has come. */
export function bookmarksAfter(answer: BookmarkIds | null | undefined, {own, changes}: Known): number[] {
  const ids = new Set([...idsOf(own), ...idsOf(answer)]);
  for (const {article_id, action} of changes) {
    if (action === 1) ids.add(Number(article_id));
    else ids.delete(Number(article_id));
  }
  return [...ids];
}
