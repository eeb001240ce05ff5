import isEqual from 'fast-deep-equal';

/** An item that hasn't changed stays the very same record, so that its row isn't drawn again. */
export function keepUnchanged<T extends {id: number | string}>(held: T[] = [], items: T[]) {
  const known = new Map(held.map(item => [item.id, item]));
  return items.map(item => {
    const before = known.get(item.id);
    return before && isEqual(before, item) ? before : item;
  });
}
