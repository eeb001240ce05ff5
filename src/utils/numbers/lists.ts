type Identified = {id: unknown};
type Counts = Record<string, number>;

/** The first item of each id, in the order of the list. */
export function uniqueById<T>(list: T[], idOf: (item: T) => unknown = item => (item as Identified).id): T[] {
  const seen = new Set();
  return list.filter(item => {
    const id = idOf(item);
    return !seen.has(id) && seen.add(id);
  });
}

/** Takes the record with the item's id out of the list, or puts the item first. */
export function addOrUpdateObj<T extends Identified>(item: T, list: T[] = []): T[] {
  const others = list.filter(({id}) => id !== item.id);
  return uniqueById(others.length < list.length ? others : [item, ...list]);
}

/** Takes the value out of the list, or puts it last. */
export function addOrUpdate<T>(value: T, list: T[] = []): T[] {
  const values = new Set(list);
  if (!values.delete(value)) values.add(value);
  return [...values];
}

/** Adds up two maps of counts, key by key. */
export function mergeAndSum(counts: Counts = {}, added: Counts = {}): Counts {
  const sum = {...counts};
  for (const [key, count] of Object.entries(added)) sum[key] = (sum[key] ?? 0) + count;
  return sum;
}

/** The same for maps of such maps: reaction counts by comment. */
export function mergeAndSumDeep(
  maps: Record<string, Counts> = {},
  added: Record<string, Counts> = {},
): Record<string, Counts> {
  const sums = Object.entries(added).map(([key, counts]) => [key, mergeAndSum(maps[key], counts)]);
  return {...maps, ...Object.fromEntries(sums)};
}

/** The first key that is switched on, "" when none is. */
export const getActiveKey = (switches: Record<string, unknown> = {}) =>
  Object.keys(switches).find(key => switches[key]) ?? '';
