import type {CoinItem, CoinsById} from '#/types/coins';

type Held = {
  /** The last request for a page has failed. */
  hasFailed: boolean;
  searchText: string;
  /** What the last search has found. */
  found: CoinItem[];
  /** The pages of all coins that have loaded. */
  listed: CoinItem[];
  /** In the user's order. */
  pinnedIds: number[];
  records: CoinsById;
};

/** The coins that can be picked: what the search found, or all of them below the pinned ones. */
export function pickerLists({hasFailed, searchText, found, listed, pinnedIds, records}: Held) {
  if (hasFailed) return {result: [], pinnedResult: []};
  if (searchText) return {result: found, pinnedResult: []};
  if (!listed.length) return {result: [], pinnedResult: []};
  const pinnedResult = pinnedIds.flatMap(id => records[id] ?? []);
  return {result: listed.filter(coin => !pinnedResult.some(({id}) => id === coin.id)), pinnedResult};
}
