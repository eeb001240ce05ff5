import {figureField} from '#/components/coins/coinFigures';
import {AppConstants} from '#/constants/AppConstants';
import {
  coinsCurrenciesRequestAction,
  coinsGlobalRequestAction,
  coinsInfoRequestAction,
  coinsListRequestAction,
} from '#/store/slices/coins';
import {notifsUnreadRequestAction} from '#/store/slices/notifications';
import type {CoinItem, CoinPage, CoinsById, CoinSortField} from '#/types/coins';
import type {MarketSort} from '#/types/settings';

const lookUp = <T>(table: Record<string, T>, key: string): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** The field that holds a coin's change over the chosen period. */
export const changeField = ({sort_modal_period}: MarketSort) =>
  lookUp(AppConstants.periodSort2ApiSort, sort_modal_period) ?? '-';

/** The pinned coins in the user's order, then the market list without them. */
export function shownCoins(pinned: number[], items: CoinItem[] = [], details: CoinsById = {}): CoinItem[] {
  const listed = new Map(items.map(coin => [coin.id, coin]));
  const top = pinned.flatMap(id => listed.get(id) ?? details[id] ?? []);
  const taken = new Set(top.map(({id}) => id));
  return [...top, ...items.filter(({id}) => !taken.has(id))];
}

/** The request for one page of the market list. */
export function marketRequest(sort: MarketSort, page = 1) {
  const {sort_modal_sort, order, sort_modal_currency} = sort;
  const byChange = sort_modal_sort === 'sort_diff';
  const field = byChange ? changeField(sort) : lookUp(AppConstants.marketCapSort2ApiSort, sort_modal_sort);
  return coinsListRequestAction({
    page,
    sort_by: (field ?? '-') as CoinSortField,
    sort_dir: order,
    currency: sort_modal_currency,
  });
}

/** The request for the next page; none when there is no further one. */
export const nextPageRequest = (sort: MarketSort, {more, page = 0}: Partial<CoinPage>) =>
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
  coins.length > 0 && coins.every(coin => coin[figureField('price', currency)] == null);

/**
 * The user's pins after the visible ones were dragged into a new order: they swap places among themselves, and a pin
 * whose coin has not loaded keeps its own.
 */
export function rearrangedPins(pinned: number[], visible: number[]): number[] {
  const moved = new Set(visible);
  const inOrder = visible.values();
  return pinned.map(id => (moved.has(id) ? inOrder.next().value! : id));
}
