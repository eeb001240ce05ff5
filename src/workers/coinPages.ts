import type {CoinItem, CoinPage, CoinsById} from '#/types/coins';
import {keepUnchanged} from './keepUnchanged';
import {recordsOf} from './recordOf';

type Held = Partial<CoinPage>;

/** The held list with one more page: page 1 replaces the coins, later ones append those that are new. */
export function withPage(held: Held, answer: Held, page = 1): Held {
  const items = answer.items ?? [];
  if (page === 1 || !held.items) return {...held, ...answer, items: keepUnchanged(held.items, items)};
  const known = new Set(held.items.map(({id}) => id));
  return {...held, ...answer, items: [...held.items, ...items.filter(({id}) => !known.has(id))]};
}

/** The held list with the figures of coins that are newer than its own; the very same one when none is. */
export function withNewerCoins<T extends Held>(held: T, coins: CoinItem[]): T {
  const newer = new Map(coins.map(coin => [coin.id, coin]));
  let changed = false;
  const items = held.items?.map(row => {
    const coin = newer.get(row.id);
    if (!coin || coin.lastUpdated <= row.lastUpdated) return row;
    changed = true;
    return {...row, ...coin};
  });
  return changed ? {...held, items} : held;
}

export const withCoins = (held: CoinsById, coins: CoinItem[] | undefined): CoinsById => ({
  ...held,
  ...Object.fromEntries(keepUnchanged(Object.values(held), recordsOf(coins)).map(coin => [coin.id, coin])),
});
