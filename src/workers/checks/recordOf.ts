/**
 * An answer's body as a record; without a body an empty one. A text or a list is refused: the log-in page that a hotel
 * sends in place of the answer must not empty the app.
 */
export function recordOf<T extends object>(body: T | null | undefined): Partial<T> {
  const record = body || {};
  if (typeof record !== 'object' || Array.isArray(record)) throw new TypeError('The answer is no record.');
  return record;
}

/** The same of an answer that can't be empty: what is held must not give way to nothing. */
export function filledOf<T extends object>(body: T | null | undefined): T {
  const record = recordOf(body);
  if (!Object.keys(record).length) throw new TypeError('The answer is empty.');
  return record as T;
}

/** The records of a list that must not break what reads it: without the damaged ones, and none when it is no list. */
export const recordsOf = <T extends object>(list: T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter(each => typeof each === 'object' && each !== null) : [];

/** A field that the server leaves open may come as null; without it, what reads the record takes its own default. */
export const withoutGaps = <T extends object>(record: T): T =>
  Object.values(record).includes(null)
    ? (Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null)) as T)
    : record;

/** The records of a list without such gaps: people without a picture are ordinary. */
export const soundRecordsOf = <T extends object>(list: T[] | null | undefined): T[] =>
  recordsOf(list).map(withoutGaps);

/** A part of an answer as a record: where there is nothing, servers may send null or an empty list. */
export const partOf = <T extends object>(part: T | null | undefined): Partial<T> =>
  typeof part === 'object' && part !== null && !Array.isArray(part) ? part : {};

/** The same for a table, which may have no entries. */
export const tableOf = <Entry>(part: Record<string, Entry> | null | undefined) =>
  partOf(part) as Record<string, Entry>;
