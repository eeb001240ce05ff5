import type {CoinItem, CoinPage, CoinsById} from '#/types/coins';
import {joinPages, keepUnchanged} from './pages';
import {recordsOf} from './recordOf';

type Held = Partial<CoinPage>;

/** The held list with one more page. */
export const withCoinPage = (held: Held, answer: Held, page?: number): Held => ({
  ...held,
  ...answer,
  items: joinPages(held.items, answer.items ?? [], page),
});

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

/** Records hold the amounts of the currency that was asked for; those in another one stay, whichever answer comes last. */
const merged = (held: CoinItem | undefined, coin: CoinItem): CoinItem =>
  held && held.lastUpdated > coin.lastUpdated ? {...coin, ...held} : {...held, ...coin};

/** The held records with those of an answer. */
export function withCoins(held: CoinsById, coins: CoinItem[] | undefined): CoinsById {
  const joined = recordsOf(coins).map(coin => merged(held[coin.id], coin));
  return {
    ...held,
    ...Object.fromEntries(keepUnchanged(Object.values(held), joined).map(coin => [coin.id, coin])),
  };
}
