import {isMoney, lacksPrice} from '#/model/currencies';
import type {CoinItem, CoinsById, CoinsQuery, CurrencyItem, HeldCoins} from '#/types/coins';
import {recordsOf} from '../checks/recordOf';
import {joinPages, keepUnchanged, leavesGap} from '../pages';

/** The held list with one more page; a late one is dropped when the list has begun anew meanwhile. */
export const withCoinPage = (held: HeldCoins, answer: HeldCoins, page?: number): HeldCoins =>
  leavesGap(held, page)
    ? held
    : {...held, ...answer, items: joinPages(held.items, recordsOf(answer.items), page)};

/** The market list after a start, which brings the largest coins. One in another order stays: the chips name that. */
export function withStartCoins(
  held: HeldCoins,
  answer: HeldCoins | undefined,
  currency: CoinsQuery['currency'],
): HeldCoins {
  const {items = [], sort_by = 'marketCap', sort_dir = 'desc'} = held;
  if (items.length && (sort_by !== 'marketCap' || sort_dir !== 'desc')) return held;
  return answer ? {...answer, currency, items: keepUnchanged(items, recordsOf(answer.items))} : {};
}

/** The held list with the records of coins that are newer than its own; the very same one when none is. */
export function withNewerCoins(held: HeldCoins, coins: CoinItem[]): HeldCoins {
  const newer = new Map(coins.map(coin => [coin.id, coin]));
  let changed = false;
  const items = held.items?.map(row => {
    const coin = newer.get(row.id);
    if (!coin || coin.lastUpdated <= row.lastUpdated) return row;
    changed = true;
    return merged(row, coin);
  });
  return changed ? {...held, items} : held;
}

/** Records hold the amounts of the currency that was asked for; those in another one stay, whichever answer comes last. */
function merged(held: CoinItem | undefined, coin: CoinItem): CoinItem {
  if (held && lacksPrice(coin) && !lacksPrice(held)) return held;
  return held && held.lastUpdated > coin.lastUpdated ? {...coin, ...held} : {...held, ...coin};
}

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

/** The currencies whose rates came along. */
export const ratedOf = (currencies: CurrencyItem[] | null | undefined): CurrencyItem[] =>
  recordsOf(currencies).filter(({priceUsd}) => priceUsd > 0);

/**
 * The known currencies with newer rates. One that comes without its rate, or not at all, keeps the last: every amount in it
 * would be 0.
 */
export const withRates = (
  known: CurrencyItem[],
  newer: CurrencyItem[] | null | undefined,
): CurrencyItem[] => [
  ...new Map([...known, ...ratedOf(newer)].map(currency => [currency.name, currency])).values(),
];

/** The same after a start, which also tells what is no longer offered, unless its list brings no rate at all. */
export function withStartRates(known: CurrencyItem[], answer: CurrencyItem[] | undefined): CurrencyItem[] {
  if (!ratedOf(answer).length) return known;
  const offered = new Set(recordsOf(answer).map(({name}) => name));
  return withRates(known, answer).filter(({name}) => offered.has(name));
}
