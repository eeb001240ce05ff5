/*
 * Supplies the portfolio screens with their choices and starting values as plain data. Entries
 * taken from `./market` are spread in place, so a change there also changes these tables. The
 * `satisfies` clauses check the row shapes and still keep each name as a literal type.
 */
import {byName, byOrder, periodOptions, pickerFilters, sortFilter} from './market';
import type {FilterButton, PageTab, SortOption, SortRowOption} from './records';

/**
 * Spread into both the sort button and the `filter_date` row, so the two show the same labels. It
 * comes after `sortFilter` because the later spread wins. `folioPurchaseFilters` repeats the two
 * texts under `asc` and `desc`, since its row type has other fields; change them together.
 */
const byDate = {
  combined: true,
  localized_asc: 'portfolioSort.newlyAdded',
  localized_desc: 'portfolioSort.previouslyAdded',
} as const;

/**
 * `folioBaseSort` has no `satisfies`, so nothing here checks that its `filter_date` is still a
 * name in `folioSortOptions`; rename both at once. With `asc` it starts under the label
 * "newlyAdded". In the drop-down tables `key` and `value` can differ: the row `filter_purchase`
 * stores `purchase_name`.
 */
export const portfolio = {
  folioBaseFilters: [
    {type: '', localized: '', sortable: false, sort_interactable: false, icon: 'bell_single_filled'},
    ...pickerFilters,
    {...sortFilter, ...byDate},
  ] as const satisfies readonly FilterButton[],
  folioPeriodOptions: [
    ...periodOptions,
    {name: 'filter_by_purchase', localized: 'portfolioSort.purchase', sortable: false},
  ] as const satisfies readonly SortOption[],
  folioSortOptions: [
    {name: 'filter_date', localized: 'filter.date', sortable: true, ...byDate},
    {name: 'filter_coin', localized: 'portfolioSort.coins', sortable: true},
    {name: 'filter_price', localized: 'coins.sort.price', sortable: true},
    {name: 'filter_balance', localized: 'portfolioSort.balance', sortable: true},
    {name: 'filter_profit', localized: 'portfolioSort.profit', sortable: true},
    {name: 'filter_custom', localized: 'sort.custom', sortable: false},
  ] as const satisfies readonly SortOption[],
  /** The sort of a portfolio that has none of its own. */
  folioBaseSort: {
    sort_modal_currency: 'USD',
    sort_modal_period: 'hr24',
    sort_modal_sort: 'filter_date',
    order: 'asc',
  },
  /** What a new transaction starts from. */
  folioPurchaseBase: {
    name: 'portfolio.transaction',
    currency: 'BTC',
    quantity: null,
    createDate: null,
    uid: null,
    price: null,
    sale: false,
  },
  folioInfoTabs: [
    {key: 0, title: null},
    {key: 1, title: 'portfolio.detail.title.detail'},
    {key: 2, title: 'folio.transactions'},
    {key: 3, title: 'news.title'},
    {key: 4, title: 'selvar.title'},
  ] as const satisfies readonly PageTab[],
  /** "sell" shows the purchases and "buy" the sales; stored settings hold these values. */
  folioTransactionSort: [
    {key: 'all', value: 'all', localized: 'transactions.sort.all', asc: null, desc: null},
    {key: 'sell', value: 'sell', localized: 'transactions.sort.purchases', asc: null, desc: null},
    {key: 'buy', value: 'buy', localized: 'transactions.sort.sales', asc: null, desc: null},
  ] as const satisfies readonly SortRowOption[],
  folioPurchaseFilters: [
    {
      key: 'filter_date',
      localized: null,
      value: 'date',
      asc: 'portfolioSort.newlyAdded',
      desc: 'portfolioSort.previouslyAdded',
    },
    {
      key: 'filter_purchase',
      localized: 'portfolio.purchase.name',
      value: 'purchase_name',
      ...byName,
    },
    {key: 'filter_quantity', localized: 'portfolioSort.quantity', value: 'quantity', ...byOrder},
    {key: 'filter_price', localized: 'coins.sort.price', value: 'price', ...byOrder},
    {key: 'filter_value', localized: 'portfolioSort.cost', value: 'value', ...byOrder},
    {key: 'filter_profit', localized: 'portfolioSort.profit', value: 'profit', ...byOrder},
  ] as const satisfies readonly SortRowOption[],
} as const;
