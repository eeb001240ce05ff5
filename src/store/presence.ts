import type {Presence} from '#/types/selvar';

// What is followed, blocked or bookmarked is set as the request asked, never toggled: an answer that comes twice or
// late must not turn the choice round.

/** The ids with this one last, or without it; one that is there keeps its place. */
export const withId = (ids: number[] = [], id: number, presence: Presence): number[] => {
  if (presence === -1) return ids.filter(other => other !== id);
  return ids.includes(id) ? ids : [...ids, id];
};

/** The records with this one first, or without it; one that is there keeps its place. */
export const withRecord = <T extends {id: number}>(records: T[] = [], record: T, presence: Presence): T[] => {
  if (presence === -1) return records.filter(({id}) => id !== record.id);
  return records.some(({id}) => id === record.id) ? records : [record, ...records];
};
