import isEqual from 'fast-deep-equal';
import {changeField} from '#/components/coins/coinFigures';
import {AppConstants} from '#/constants/AppConstants';
import {coinsListRequestAction} from '#/store/slices/coins';
import type {CoinItem, CoinsById, CoinSortField, HeldCoins} from '#/types/coins';
import type {MarketSort} from '#/types/settings';

const sortFields: Record<string, string | null | undefined> = AppConstants.marketCapSort2ApiSort;

/** The pinned coins in the user's order, then the market list without them. */
export function shownCoins(pinned: number[], items: CoinItem[] = [], details: CoinsById = {}): CoinItem[] {
  const listed = new Map(items.map(coin => [coin.id, coin]));
  const top = pinned.flatMap(id => listed.get(id) ?? details[id] ?? []);
  const taken = new Set(top.map(({id}) => id));
  return [...top, ...items.filter(({id}) => !taken.has(id))];
}

/** The server's name for the order that the chips name. */
function sortField(sort: MarketSort) {
  const field = sort.sort_modal_sort === 'sort_diff' ? changeField(sort) : sortFields[sort.sort_modal_sort];
  return (field ?? '-') as CoinSortField;
}

/** The request for one page of the market list. */
export const marketRequest = (sort: MarketSort, page = 1) =>
  coinsListRequestAction({
    page,
    sort_by: sortField(sort),
    sort_dir: sort.order,
    currency: sort.sort_modal_currency,
  });

const isInOrder = ({sort_by = 'marketCap', sort_dir = 'desc'}: HeldCoins, sort: MarketSort) =>
  sort_by === sortField(sort) && sort_dir === sort.order;

/** Every coin has its figures in US dollars, and in the currency in which it was asked for. */
const isPriced = ({currency = 'USD'}: HeldCoins, {sort_modal_currency}: MarketSort) =>
  ['USD', currency].includes(sort_modal_currency);

/** Whether the held coins are others than the chips name: in another order, or without prices in the currency. */
export const isOutdated = (held: HeldCoins, sort: MarketSort) =>
  Boolean(held.items?.length) && !(isInOrder(held, sort) && isPriced(held, sort));

/** What the market asks for by itself is decided from this. */
export type MarketMoment = {
  /** In front, and connected: only then does it ask for anything. */
  isActive: boolean;
  /** The start request is on its way, which brings coins. */
  isStarting: boolean;
  sort: MarketSort;
  held: HeldCoins;
};

/** Of a change of the period alone, the cards know the figures already. */
const withoutPeriod = (sort: MarketSort) => ({...sort, sort_modal_period: ''});

/**
 * What must be asked for anew: everything, or the list alone. `before` is the moment in which the market could last ask; null
 * when it opens.
 */
export function renewalAfter(before: MarketMoment | null, now: MarketMoment): 'all' | 'list' | null {
  const {isActive, isStarting, sort, held} = now;
  if (!isActive) return null;
  if (before && !isEqual(withoutPeriod(before.sort), withoutPeriod(sort))) return 'all';
  if (isStarting || !isOutdated(held, sort)) return null;
  // Newer figures alone are no reason: they would repeat a request that failed, or call off one that runs.
  const isNew = !before?.isActive || before.isStarting || !isEqual(before.sort, sort);
  if (!isNew) return null;
  return isPriced(held, sort) ? 'list' : 'all';
}

/**
 * The user's pins after the visible ones were dragged into a new order: they swap places among themselves, and a pin
 * whose coin has not loaded keeps its own.
 */
export function rearrangedPins(pinned: number[], visible: number[]): number[] {
  const moved = new Set(visible);
  const inOrder = visible.values();
  return pinned.map(id => (moved.has(id) ? inOrder.next().value! : id));
}
