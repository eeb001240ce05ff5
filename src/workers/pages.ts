import isEqual from 'fast-deep-equal';

type Identified = {id: number | string};
type KeyOf<T> = (item: T) => number | string;

const idOf = ({id}: Identified) => id;

/** An entry that hasn't changed stays the very same record, so that its row isn't drawn again. */
export function keepUnchanged<T extends Identified>(held: T[] = [], items: T[], keyOf: KeyOf<T> = idOf) {
  const known = new Map(held.map(item => [keyOf(item), item]));
  return items.map(item => {
    const before = known.get(keyOf(item));
    return before && isEqual(before, item) ? before : item;
  });
}

type Options<T> = {
  /** What tells two entries apart; usually their ids. */
  keyOf?: KeyOf<T>;
  /** An entry that comes again takes the place of the held one, as comments do, which are edited. */
  renews?: boolean;
};

/**
 * The entries of a list that loads by pages, with one more page: page 1 replaces them, later ones append what is new. Each
 * stands there once. What must not stay in a longer list is left out of `held`, which a page that brings nothing leaves as
 * it is: or a list that shows its end would ask for the next one without end.
 */
export function joinPages<T extends Identified>(
  held: T[] | undefined,
  answer: T[],
  page = 1,
  {keyOf = idOf, renews = false}: Options<T> = {},
): T[] {
  const entries = new Map((page > 1 ? (held ?? []) : []).map(item => [keyOf(item), item]));
  for (const item of keepUnchanged(held, answer, keyOf))
    if (renews || !entries.has(keyOf(item))) entries.set(keyOf(item), item);
  return page > 1 && !renews && held?.length === entries.size ? held : [...entries.values()];
}

/** When a list has begun anew meanwhile, a late page would leave a gap that nobody could fill. */
export const leavesGap = (held: {page?: number} | undefined, page = 1) => page > (held?.page ?? 0) + 1;
