import {isMoney} from '#/model/currencies';
import type {CoinItem, CoinPage, CoinsById, HeldCoins} from '#/types/coins';
import {joinPages, keepUnchanged} from './pages';
import {recordsOf} from './recordOf';

type Held = Partial<CoinPage>;

/** The held list with one more page. */
export const withCoinPage = (held: Held, answer: Held, page?: number): Held => ({
  ...held,
  ...answer,
  items: joinPages(held.items, answer.items ?? [], page),
});

/**
 * The loaded part of the list anew, which one answer brings in place of several pages. Should that hold fewer coins, those
 * after them stay, so that nobody loses his place.
 */
export function withLoadedPart(held: HeldCoins, answer: Held): HeldCoins {
  const {items = []} = held;
  const renewed = joinPages(items, recordsOf(answer.items));
  const ids = new Set(renewed.map(({id}) => id));
  const others = items.filter(({id}) => !ids.has(id));
  return {...held, items: [...renewed, ...others].slice(0, Math.max(items.length, renewed.length))};
}

/**
 * The market list after a start, which brings the largest coins. A user who has asked for another order or for more of
 * them keeps his list, and it takes their figures.
 */
export function withStartCoins(held: HeldCoins, answer: Held | undefined): HeldCoins {
  const {items = [], page = 1, sort_by = 'marketCap', sort_dir = 'desc'} = held;
  const isOwn = items.length > 0 && (page > 1 || sort_by !== 'marketCap' || sort_dir !== 'desc');
  if (isOwn) return withNewerCoins(held, recordsOf(answer?.items));
  return answer
    ? {...answer, items: keepUnchanged(items, recordsOf(answer.items)), loaded_at: Date.now()}
    : {};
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

/**
 * The records of the portfolios' coins with newer ones, wherever these come from. Those of coins that are money are always
 * kept: the rates are their prices.
 */
export function withOwnCoins(held: CoinsById, coins: CoinItem[] | undefined): CoinsById {
  const newer = recordsOf(coins).filter(
    coin => (coin.id in held || isMoney(coin)) && !(held[coin.id]?.lastUpdated >= coin.lastUpdated),
  );
  return newer.length ? withCoins(held, newer) : held;
}
