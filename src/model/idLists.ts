import type {Presence} from '#/types/selvar';
import {sameId} from './ids';

// What is followed, blocked or bookmarked is set as the request asked, never toggled: an answer that comes twice or
// late must not turn the choice round.

/** The ids with this one last, or without it; one that is there keeps its place. */
export const withId = (ids: number[] = [], id: number, presence: Presence): number[] => {
  if (presence === -1) return ids.filter(other => !sameId(other, id));
  return ids.some(other => sameId(other, id)) ? ids : [...ids, id];
};

/** The records with this one first, or without it; one that is there keeps its place. */
export const withRecord = <T extends {id: number}>(records: T[] = [], record: T, presence: Presence): T[] => {
  if (presence === -1) return records.filter(({id}) => !sameId(id, record.id));
  return records.some(({id}) => sameId(id, record.id)) ? records : [record, ...records];
};

/** A list of the server, in which the device knows better whether these ids are there. */
export const keepingIds = (answer: number[], held: number[] = [], changed: number[]) =>
  changed.reduce((ids, id) => withId(ids, id, held.some(other => sameId(other, id)) ? 1 : -1), answer);

/** The same for records. */
export function keepingRecords<T extends {id: number}>(answer: T[], held: T[] = [], changed: number[]): T[] {
  return changed.reduce((records, id) => {
    const record = held.find(other => sameId(other.id, id));
    return record ? withRecord(records, record, 1) : records.filter(other => !sameId(other.id, id));
  }, answer);
}
