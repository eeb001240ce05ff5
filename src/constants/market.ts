/*
 * Ties together the names that the app uses for periods, sorts, filters and charts, the
 * translation keys that label them, and the words that the server expects. Lists give the choices
 * in their order; records ending in `2Api` or `2ApiSort` translate a chosen name for a request.
 * The same names are keys in `analyticsNames`, so a renamed option has to change in each of these
 * places.
 */
import type {TranslationKey} from '#/translations';
import type {FilterButton, Labels, PageTab, SortModalType, SortOption, SortRowOption} from './records';

/**
 * Labels for the two directions of a sort by number; the exchange filters spread them into their
 * entries as `asc` and `desc`.
 */
export const byOrder = {asc: 'sort.fromLesserToGreater', desc: 'sort.fromGreaterToLesser'} as const;
/**
 * The same pair for a sort by name, where ascending means from A to Z.
 */
export const byName = {asc: 'portfolioSort.byNameAZ', desc: 'portfolioSort.byNameZA'} as const;

/**
 * Each `name` needs an entry in `periodSort2ApiSort`: `days7` leads to `percentChange7d` there.
 * `satisfies` checks the shape without widening the names to `string`, so they can still serve as
 * exact keys.
 */
export const periodOptions = [
  {name: 'hr1', localized: 'period.hour1', sortable: false},
  {name: 'hr24', localized: 'period.hour24', sortable: false},
  {name: 'days7', localized: 'period.days7', sortable: false},
  {name: 'mon1', localized: 'period.mon1', sortable: false},
  {name: 'mon3', localized: 'period.mon3', sortable: false},
  {name: 'mon6', localized: 'period.mon6', sortable: false},
  {name: 'year', localized: 'period.year', sortable: false},
] as const satisfies readonly SortOption[];

/** The buttons of the filter row that open the pickers of currency and period. */
export const pickerFilters = [
  {
    type: 'sort_modal_currency',
    localized: 'marketCap.changeCurrencyTitle',
    sortable: true,
    sort_interactable: false,
  },
  {
    type: 'sort_modal_period',
    localized: 'marketCap.changeCurrency',
    sortable: true,
    sort_interactable: false,
  },
] as const satisfies readonly FilterButton[];

/**
 * Unlike the two pickers it has `sort_interactable` set. It stands apart from them so that a list
 * can take the pickers without it; `marketCapBaseFilters` puts it last.
 */
export const sortFilter = {
  type: 'sort_modal_sort',
  localized: 'coinPrice.sort.title',
  sortable: true,
  sort_interactable: true,
} as const satisfies FilterButton;

/**
 * These records are spread into `AppConstants`, where a later group with an equal key would
 * replace one of them. `sort_diff` is null because its field depends on the period: with `mon3` it
 * is `percentChange3m`. A chart period goes by its `label`: `chart_period_7d` becomes `weekly` for
 * the server. `sortType2Locale` repeats the texts of the filter buttons by type, so change both
 * together; a new `SortModalType` without a text doesn't compile. Tabs and chart periods have keys
 * equal to their positions, and the first tab has no title. The rating filter has null for both
 * directions, as it offers no labels for them.
 */
export const market = {
  marketCapPeriodOptions: periodOptions,
  marketCapSortOptions: [
    {name: 'sort_mkap', localized: 'coins.sort.marketCap', sortable: true},
    {name: 'sort_price', localized: 'coins.sort.price', sortable: true},
    {name: 'sort_vol', localized: 'coins.sort.volume', sortable: true},
    {name: 'sort_diff', localized: 'coins.sort.change24h', sortable: true},
  ] as const satisfies readonly SortOption[],
  /** The server's sort field; a sort by change takes that of the period. */
  marketCapSort2ApiSort: {
    sort_rank: 'cmcRank',
    sort_diff: null,
    sort_mkap: 'marketCap',
    sort_vol: 'volume24h',
    sort_supply: 'circulatingSupply',
    sort_price: 'usd',
    sort_name: 'name',
  },
  periodSort2ApiSort: {
    hr1: 'percentChange1h',
    hr24: 'percentChange24h',
    days7: 'percentChange7d',
    mon1: 'percentChange1m',
    mon3: 'percentChange3m',
    mon6: 'percentChange6m',
    year: 'percentChange1y',
  },
  marketCapBaseFilters: [...pickerFilters, sortFilter],
  sortType2Locale: {
    sort_modal_currency: 'marketCap.changeCurrencyTitle',
    sort_modal_period: 'marketCap.changeCurrency',
    sort_modal_sort: 'coinPrice.sort.title',
  } as const satisfies Record<SortModalType, TranslationKey>,
  marketcapGlobals: {
    marketCap: 'coinMarketCap.marketCap.little',
    volume: 'coinMarketCap.volume.24h.global',
    dominance: 'coinMarketCap.dominance',
  } as const satisfies Labels,
  coinInfoTabs: [
    {key: 0, title: null},
    {key: 1, title: 'coinDetail.info'},
    {key: 2, title: 'coinPrice.title'},
    {key: 3, title: 'news.title'},
    {key: 4, title: 'selvar.title'},
  ] as const satisfies readonly PageTab[],
  coinInfo2Api: {
    marketCapUsd: 'coinMarketCap.marketCap',
    volume24hUsd: 'coinMarketCap.volume.24h.full',
    circulatingSupply: 'coinMarketCap.circulatingSupply',
    totalSupply: 'coinMarketCap.totalSupply',
    maxSupply: 'coinMarketCap.maxSupply',
    percentChange1h: 'coinMarketCap.change.1h',
    percentChange24h: 'coinMarketCap.change.24h',
    percentChange7d: 'coinMarketCap.change.7d',
  } as const satisfies Labels,
  chartPeriods: [
    {key: 0, label: 'chart_period_all', localized: 'chart.interval.all'},
    {key: 1, label: 'chart_period_1y', localized: 'chart.interval.year'},
    {key: 2, label: 'chart_period_6m', localized: 'chart.interval.sixMonth'},
    {key: 3, label: 'chart_period_3m', localized: 'chart.interval.mon3'},
    {key: 4, label: 'chart_period_1m', localized: 'chart.interval.month'},
    {key: 5, label: 'chart_period_7d', localized: 'chart.interval.week'},
    {key: 6, label: 'chart_period_24h', localized: 'chart.interval.day'},
    {key: 7, label: 'chart_period_1h', localized: 'chart.interval.oneHour'},
  ] as const satisfies readonly {key: number; label: string; localized: TranslationKey}[],
  chartPeriod2Api: {
    chart_period_all: 'all',
    chart_period_1y: '1y',
    chart_period_6m: '6m',
    chart_period_3m: '3m',
    chart_period_1m: 'monthly',
    chart_period_7d: 'weekly',
    chart_period_24h: 'daily',
    chart_period_1h: 'hourly',
  },
  chartFilters: [
    {key: 'chart_filter_price', label: 'coins.sort.price'},
    {key: 'chart_filter_mcap', label: 'sort.marketCap.title'},
    {key: 'chart_filter_volume', label: 'portfolio.detail.volume24h'},
  ] as const satisfies readonly {key: string; label: TranslationKey}[],
  chartFilter2Api: {
    chart_filter_price: 'price',
    chart_filter_mcap: 'MarketCap',
    chart_filter_volume: 'Volume24h',
  },
  coinExchangeFilters: [
    {key: 'filter_rating', localized: 'coinPrice.sort.rating', value: 'rating', asc: null, desc: null},
    {key: 'filter_price_lower', localized: 'coinPrice.sort.price', value: 'price', ...byOrder},
    {key: 'filter_volume', localized: 'coinPrice.sort.volume', value: 'volume', ...byOrder},
    {key: 'filter_name', localized: 'coinPrice.sort.name', value: 'name', ...byName},
  ] as const satisfies readonly SortRowOption[],
} as const;
