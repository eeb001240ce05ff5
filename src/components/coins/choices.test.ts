/*
 * Checks the plain functions behind the choices on the screens of coins: the labels of chips, the
 * rows of sheets, the pick among several records of a coin and the switch between kinds of chart.
 * `market` and `byDate` are shared by the tests, which spread them into variants and don't change
 * them.
 */
import {translations} from '#/translations';
import type {CoinItem, CurrencyItem} from '#/types/coins';
import type {ChartSettings, MarketSort} from '#/types/settings';
import {otherChart} from './chartChoice';
import {newestRecord} from './coinFigures';
import {chipLabel, sortRows} from './sortLabels';

const texts = translations.EN as Record<string, string>;
const lang = (key: string) => texts[key] ?? '';
const market: MarketSort = {
  order: 'desc',
  sort_modal_period: 'hr24',
  sort_modal_currency: 'USD',
  sort_modal_sort: 'sort_mkap',
};
const byDate: MarketSort = {...market, order: 'asc', sort_modal_sort: 'filter_date'};

// The chip names the order in force: by date, 'asc' reads as newly added. The unknown period
// matches no option and gives an empty label.
test.each([
  ['sort_modal_currency', market, 'USD'],
  ['sort_modal_period', market, '24 hour'],
  ['sort_modal_sort', market, 'CoinMarketCap'],
  ['sort_modal_sort', byDate, texts['portfolioSort.newlyAdded']],
  ['sort_modal_sort', {...byDate, order: 'desc'}, texts['portfolioSort.previouslyAdded']],
  ['sort_modal_period', {...market, sort_modal_period: 'unknown'}, ''],
] as const)('the chip %s of %j reads %s', (type, sort, label) => {
  expect(chipLabel({type}, sort, lang)).toBe(label);
});

test('only the active sort turns round, and by date it names what a press brings', () => {
  const sheet = {type: 'sort_modal_sort' as const, currencies: [], isPortfolio: true};
  // Relies on the sort by date standing first among the portfolio's sorts. Its row names the
  // opposite of what the chip says for the same settings.
  const [first, second] = sortRows({...sheet, sort: byDate}, lang);
  expect(first).toMatchObject({
    label: texts['portfolioSort.previouslyAdded'],
    isPicked: true,
    hasOrder: true,
  });
  expect(second).toMatchObject({isPicked: false, hasOrder: false});
  // `hasOrder` needs an option that is both sortable and active, so with the custom sort chosen
  // the row by date loses its order, too.
  const custom = sortRows({...sheet, sort: {...byDate, sort_modal_sort: 'filter_custom'}}, lang);
  expect(custom.some(({hasOrder}) => hasOrder)).toBe(false);
});

test('the sheet of currencies offers those of the server', () => {
  const currencies = [{name: 'USD'}, {name: 'EUR'}] as CurrencyItem[];
  const rows = sortRows({type: 'sort_modal_currency', sort: market, currencies, isPortfolio: false}, lang);
  expect(rows.map(({label, isPicked}) => [label, isPicked])).toEqual([
    ['USD', true],
    ['EUR', false],
  ]);
});

// The number is the index of the expected record. In the third case the newer record has a price
// only in EUR, so for USD the older one wins; in the last no record has a price, and the one that
// exists is taken.
test.each<[string, (Partial<CoinItem> | undefined)[], number]>([
  [
    'the newest',
    [
      {lastUpdated: 1, priceUsd: 1},
      {lastUpdated: 2, priceUsd: 2},
    ],
    1,
  ],
  [
    'the first of equally old ones',
    [
      {lastUpdated: 1, priceUsd: 1},
      {lastUpdated: 1, priceUsd: 2},
    ],
    0,
  ],
  ['the one with a price', [{lastUpdated: 1, priceUsd: 1}, undefined, {lastUpdated: 2, priceEur: 2}], 0],
  ['what a push message knows', [{name: 'Solana'}, undefined], 0],
])('of several records %s is shown', (_, records, shown) => {
  expect(newestRecord(records, 'USD')).toBe(records[shown]);
});

test('candles leave the period of an hour, in one change', () => {
  const settings: ChartSettings = {
    type: 'line',
    collapsed: false,
    period: 'chart_period_1h',
    filter: 'chart_filter_price',
  };
  expect(otherChart(settings)).toEqual({type: 'candle', period: 'chart_period_24h'});
  // A period of 7 days must be absent from the change, not repeated in it, so that the stored one
  // stays.
  expect(otherChart({...settings, period: 'chart_period_7d'})).toEqual({type: 'candle'});
  expect(otherChart({...settings, type: 'candle'})).toEqual({type: 'line'});
});
