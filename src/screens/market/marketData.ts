import isEqual from 'fast-deep-equal';
import type {Action} from 'redux';
import {changeField} from '#/components/coins/coinFigures';
import {AppConstants} from '#/constants/AppConstants';
import {alertsCoinsListRequestAction} from '#/store/slices/alerts';
import {
  coinsCurrenciesRequestAction,
  coinsGlobalRequestAction,
  coinsInfoRequestAction,
  coinsListRequestAction,
} from '#/store/slices/coins';
import {notifsUnreadRequestAction} from '#/store/slices/notifications';
import {isOld} from '#/store/age';
import type {CoinItem, CoinsById, CoinSortField, CoinsQuery, HeldCoins} from '#/types/coins';
import type {MarketSort} from '#/types/settings';
import {utils} from '#/utils';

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
export const marketRequest = (sort: MarketSort, page = 1, size: Pick<CoinsQuery, 'page_size'> = {}) =>
  coinsListRequestAction({
    page,
    ...size,
    sort_by: sortField(sort),
    sort_dir: sort.order,
    currency: sort.sort_modal_currency,
  });

/** The request for the next page; none when there is no further one. */
export const nextPageRequest = (sort: MarketSort, {more, page = 0}: HeldCoins) =>
  more ? marketRequest(sort, page + 1) : null;

/** Everything that the market screen shows, asked anew, in this order. */
export const fullRefresh = (sort: MarketSort, pinned: number[]) => [
  ...(pinned.length ? [coinsInfoRequestAction({ids: pinned, currency: sort.sort_modal_currency})] : []),
  marketRequest(sort),
  notifsUnreadRequestAction(),
  coinsCurrenciesRequestAction({update: 0}),
  coinsGlobalRequestAction({currency: 'USD'}),
];

/** Whether the coins were loaded in another currency than the shown one. */
export const lacksCurrency = (coins: CoinItem[], currency: string) =>
  coins.length > 0 && coins.every(coin => coin[utils.figureField('price', currency)] == null);

/** Whether the held coins are others than the chips name: in another order, or without prices in the currency. */
export const isOutdated = (held: HeldCoins, sort: MarketSort, pinned: number[]) => {
  const {items = [], sort_by = 'marketCap', sort_dir = 'desc'} = held;
  const isInOrder = sort_by === sortField(sort) && sort_dir === sort.order;
  // The prices of pinned coins come on their own, and mostly sooner.
  const pins = new Set(pinned);
  const others = items.filter(({id}) => !pins.has(id));
  return items.length > 0 && (!isInOrder || lacksCurrency(others, sort.sort_modal_currency));
};

/** What the tab's requests are decided from. */
export type MarketMoment = {
  /** In front, and connected: only then does it ask for anything. */
  isActive: boolean;
  /** The start request is on its way. It brings coins, figures and alerts. */
  isStarting: boolean;
  sort: MarketSort;
  pinned: number[];
  held: HeldCoins;
};

/** Of a change of the period alone, the cards know the figures already. */
const withoutPeriod = (sort: MarketSort) => ({...sort, sort_modal_period: ''});

/** So many pins may be the whole first page: the list below them would be too short to be scrolled on. */
const MANY_PINS = 20;

/**
 * Whether a further page has brought pinned coins alone: nothing was added below them, and the reader would stay at the
 * list's end. One that brought no coin at all isn't followed by another: a server may send such pages for ever.
 */
function hasOnlyNewPins({items: before = []}: HeldCoins, {items = []}: HeldCoins, pinned: number[]) {
  const pins = new Set(pinned);
  const countUnpinned = (coins: CoinItem[]) => coins.filter(({id}) => !pins.has(id)).length;
  return items.length > before.length && countUnpinned(items) === countUnpinned(before);
}

/** What the tab asks for now. `before` is the moment in which it last could ask; null when it opens. */
export function requestsAfter(before: MarketMoment | null, now: MarketMoment): Action[] {
  const {isActive, isStarting, sort, pinned, held} = now;
  if (!isActive) return [];
  if (before && !isEqual(withoutPeriod(before.sort), withoutPeriod(sort))) return fullRefresh(sort, pinned);
  if (isStarting) return [];

  // A start that has failed brought nothing of this.
  if ((!before || before.isStarting) && !held.items?.length)
    return [alertsCoinsListRequestAction(), ...fullRefresh(sort, pinned)];

  const opening = before ? [] : [alertsCoinsListRequestAction(), coinsGlobalRequestAction({currency: 'USD'})];
  // Newer figures alone are no reason: they would repeat a request that failed, or call off one that runs.
  const isBack = !before?.isActive || before.isStarting;
  if (isOutdated(held, sort, pinned))
    return isBack || !isEqual(before.sort, sort) ? [...opening, marketRequest(sort)] : opening;
  // All that has been loaded in one page, so that nobody loses his place. Whoever scrolls on meanwhile calls that off: the
  // page that he gets in its place is followed by it.
  const hasGrown = before?.held.page !== held.page;
  if ((isBack || hasGrown) && held.items && isOld(held.loaded_at))
    return [...opening, marketRequest(sort, 1, {page_size: held.items.length})];
  const isFirstPage = held.page === 1 && (isBack || before.held.page !== 1);
  const isShort = isFirstPage
    ? pinned.length > MANY_PINS
    : before && hasGrown && hasOnlyNewPins(before.held, held, pinned);
  const next = isShort ? nextPageRequest(sort, held) : null;
  return next ? [...opening, next] : opening;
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
