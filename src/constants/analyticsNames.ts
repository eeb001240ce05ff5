/** The names under which options are reported in analytics events. */
export const analyticsNames = {
  sortPeriods2Analytics: {
    hr1: '1h',
    hr24: '24h',
    days7: '7d',
    filter_by_purchase: 'custom',
    mon1: '1m',
    mon3: '3m',
    mon6: '6m',
    year: '1y',
  },
  marketCapSortOptions2Analytics: {
    sort_mkap: 'MarketCap',
    sort_price: 'Price',
    sort_vol: 'Volume',
    sort_diff: 'Profit',
  },
  folioSortOptions2Analytics: {
    filter_date: 'Added',
    filter_coin: 'Alphabet',
    filter_price: 'Price',
    filter_balance: 'Balance',
    filter_profit: 'Profit',
    filter_custom: 'User',
  },
  folioPurchaseSort2Analytics: {
    date: 'Added',
    purchase_name: 'Alphabet',
    quantity: 'Count',
    price: 'Price',
    value: 'Total',
    profit: 'Profit',
  },
  /** Several periods share a name: the reports of earlier versions are compared with these. */
  chartPeriods2Analytics: {
    chart_period_all: '30d',
    chart_period_1y: '30d',
    chart_period_6m: '30d',
    chart_period_3m: '3m',
    chart_period_1m: '30d',
    chart_period_7d: '7d',
    chart_period_24h: '24h',
    chart_period_1h: '1h',
  },
  chartFilters2Analytics: {
    chart_filter_price: 'price',
    chart_filter_mcap: 'market cap',
    chart_filter_volume: 'volume',
  },
  /** The steps of the prompt that asks for a rating. */
  rateModalAnalytics: {
    enjoying: 'Enjoying Quorvin?',
    feedback: 'Would you mind giving us some feedback?',
    review: 'How about a review on the Store then?',
  },
} as const;
