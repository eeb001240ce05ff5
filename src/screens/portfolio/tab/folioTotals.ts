import {balanceOf, percentProfit, type FolioCoinFigures} from '#/model/profit';
import {isWhole} from '#/components/portfolio/missingCoins';
import {profitOf} from '#/components/portfolio/profitOf';
import type {Folio, FolioSort} from '#/types/folio';

/** What a portfolio is worth in its display currency, and what it gained in its period. */
export type FolioTotals = {balance: {CURRENCY: number}; changes: {CURRENCY: number; PERCENT: number}};

export function folioTotals(coins: FolioCoinFigures[], period: string): FolioTotals {
  const balance = balanceOf(coins);
  const profit = coins.reduce((sum, coin) => sum + profitOf(coin, period).amount, 0);
  return {
    balance: {CURRENCY: balance},
    changes: {CURRENCY: profit, PERCENT: percentProfit(balance, balance - profit)},
  };
}

const fields: Record<string, (coin: FolioCoinFigures) => string | number> = {
  filter_date: coin => coin.folioAddDate,
  filter_coin: coin => coin.name.toLowerCase(),
  filter_price: coin => coin.computedPrice,
  filter_balance: coin => coin.computedBalance,
  filter_profit: coin => coin.computedProfitTotal,
};

/** The totals; null while they aren't known. */
export const knownTotals = (folio: Folio, coins: FolioCoinFigures[], period: string, unlisted: number[]) =>
  isWhole(folio, coins, unlisted) ? folioTotals(coins, period) : null;

/** The coins in the order that the chips name; `customOrder` is the user's own, one for all portfolios. */
export function sortedCoins(coins: FolioCoinFigures[], sort: FolioSort, customOrder: number[]) {
  if (sort.sort_modal_sort === 'filter_custom') {
    const places = new Map(customOrder.map((id, place) => [id, place]));
    return [...coins].sort((a, b) => (places.get(a.id) ?? -1) - (places.get(b.id) ?? -1));
  }
  const field = fields[sort.sort_modal_sort];
  if (!field) return coins;
  const direction = sort.order === 'asc' ? 1 : -1;
  const sorted = [...coins].sort((a, b) => {
    const [one, other] = [field(a), field(b)];
    if (one === other) return 0;
    return one < other ? -direction : direction;
  });
  // By date, "asc" shows the newest coin first: stored settings count on it.
  return sort.sort_modal_sort === 'filter_date' ? sorted.reverse() : sorted;
}
