import isEqual from 'fast-deep-equal';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The entries of both lists, except those that either side has taken off. The order is that of whoever has moved some. */
function joined(newest: unknown[], here: unknown[], known: unknown[]) {
  const shared = here.filter(entry => newest.includes(entry));
  const hasMoved = !isEqual(
    shared,
    known.filter(entry => shared.includes(entry)),
  );
  const [list, other] = hasMoved ? [here, newest] : [newest, here];
  const entries = list.filter(entry => other.includes(entry) || !known.includes(entry));
  other.forEach((entry, place) => {
    if (entries.includes(entry) || known.includes(entry)) return;
    // An added one stays behind its neighbour, or before all that it was put before.
    const before = entries.indexOf(other[place - 1]);
    const isFirst = place === 0 && other.slice(1).some(next => known.includes(next));
    entries.splice(before >= 0 ? before + 1 : isFirst ? 0 : entries.length, 0, entry);
  });
  return entries;
}

/**
 * The newest record of the account, and laid over it what the user has chosen here since the account was last `known`:
 * records field by field, lists entry by entry. Without such a choice it is the newest record itself.
 */
export function withChoices<T>(newest: T | null | undefined, here: T, known: T | null | undefined): T {
  if (newest === null || newest === undefined) return here;
  if (isEqual(here, known)) return newest;
  if (Array.isArray(newest) && Array.isArray(here))
    return joined(newest, here, Array.isArray(known) ? known : []) as T;
  if (!isRecord(newest) || !isRecord(here)) return here;
  const before: Record<string, unknown> = isRecord(known) ? known : {};
  const fields = Object.entries(here).map(([field, value]) => [
    field,
    withChoices(newest[field], value, before[field]),
  ]);
  return {...newest, ...Object.fromEntries(fields)} as T;
}
