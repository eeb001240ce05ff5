import type {BookmarkIds, NewsItem} from '#/types/news';

type Id = number | string;

/** The bookmarked ids as one list, the newest last. */
export const idsOf = (payload: BookmarkIds | undefined) => Object.values(payload ?? []).flat() as number[];

/**
 * Only the ids tell. The record of an article that another phone has taken off stays on the device, and is shown again
 * should its id come back.
 */
export const isBookmarked = ({bookmarks_list_payload}: {bookmarks_list_payload: BookmarkIds}, id: Id) =>
  idsOf(bookmarks_list_payload).some(other => String(other) === String(id));

/** The records whose articles are still bookmarked. */
export function bookmarkedAmong(records: NewsItem[], payload: BookmarkIds) {
  const ids = new Set(idsOf(payload).map(Number));
  return records.filter(({id}) => ids.has(Number(id)));
}

/** The records of bookmarked articles with one more, the newest bookmark first. The others stay where they are. */
export function withBookmark(records: NewsItem[], record: NewsItem, payload: BookmarkIds): NewsItem[] {
  const ids = idsOf(payload).map(Number);
  const age = ({id}: NewsItem) => ids.indexOf(Number(id));
  const others = records.filter(({id}) => id !== record.id);
  const isListed = age(record) >= 0;
  const older = isListed ? others.findIndex(other => age(other) >= 0 && age(other) < age(record)) : 0;
  const place = older < 0 ? others.length : older;
  return [...others.slice(0, place), record, ...others.slice(place)];
}
