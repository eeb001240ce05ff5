import {fromUsd, isMoney, lacksPrice, type Rates} from '#/model/currencies';
import type {CoinItem, CoinPage, CoinsById, CurrencyItem, HeldCoins} from '#/types/coins';
import {utils} from '#/utils';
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
export function withStartCoins(held: HeldCoins, answer: Held | undefined, currency: string): HeldCoins {
  const {items = [], page = 1, sort_by = 'marketCap', sort_dir = 'desc'} = held;
  const isOwn = items.length > 0 && (page > 1 || sort_by !== 'marketCap' || sort_dir !== 'desc');
  if (isOwn) return withNewerPrices(held, recordsOf(answer?.items), currency);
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

const figures = ['price', 'marketCap', 'volume24h'] as const;

/** The priced coins among these, with their amounts also in a currency in which the answer didn't give them. */
export const pricedIn = (currency: string, coins: CoinItem[], rates: Rates): CoinItem[] =>
  coins
    .map(coin => {
      if (coin[utils.figureField('price', currency)] != null) return coin;
      const amounts = figures.map(figure => [
        utils.figureField(figure, currency),
        fromUsd(coin[`${figure}Usd`], currency, rates),
      ]);
      return {...coin, ...Object.fromEntries(amounts)} as CoinItem;
    })
    .filter(coin => coin[utils.figureField('price', currency)]);

/**
 * The market's list with newer figures. While it still waits for its prices in another currency, it gets them for all of its
 * coins or for none: the others would stand there without a price, and nothing would ask for it.
 */
export function withNewerPrices(held: HeldCoins, coins: CoinItem[], currency: string): HeldCoins {
  const isPriced = (coin: CoinItem) => coin[utils.figureField('price', currency)] != null;
  const renewed = withNewerCoins(held, coins);
  return held.items?.some(isPriced) || renewed.items?.every(isPriced) ? renewed : held;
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
