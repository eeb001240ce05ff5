import {oncePer} from '#/platform/running/oncePer';
import type {BookmarkIds, NewsItem} from '#/types/news';
import {sameId} from './ids';

type Id = number | string;

/** The bookmarked ids as one list, the newest last. */
export const idsOf = (payload: BookmarkIds | null | undefined) =>
  Object.values(payload ?? [])
    .flat()
    .map(Number);

/** Each row of the news asks, with each change of the store. */
const asSet = oncePer((payload: BookmarkIds) => new Set(idsOf(payload)));

/**
 * Only the ids tell. The record of an article that another phone has taken off stays on the device, and is shown again
 * should its id come back.
 */
export const isBookmarked = ({bookmarks_list_payload}: {bookmarks_list_payload: BookmarkIds}, id: Id) =>
  asSet(bookmarks_list_payload).has(Number(id));

/** The records whose articles are still bookmarked. */
export const bookmarkedAmong = (records: NewsItem[], payload: BookmarkIds) =>
  records.filter(({id}) => asSet(payload).has(Number(id)));

/** The records of bookmarked articles with one more, the newest bookmark first. The others stay where they are. */
export function withBookmark(records: NewsItem[], record: NewsItem, payload: BookmarkIds): NewsItem[] {
  const ids = idsOf(payload);
  const age = ({id}: NewsItem) => ids.indexOf(Number(id));
  const others = records.filter(({id}) => !sameId(id, record.id));
  const isListed = age(record) >= 0;
  const older = isListed ? others.findIndex(other => age(other) >= 0 && age(other) < age(record)) : 0;
  const place = older < 0 ? others.length : older;
  return [...others.slice(0, place), record, ...others.slice(place)];
}

export type BookmarkChange = {article_id: number; action: number};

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
