/*
 * Follows a portfolio's deals through the calculations to the texts on screen. The first table
 * draws the summary, a coin card and the sheet from the same figures and counts how often each
 * text appears, so a place that calculates or formats differently shows up as a wrong count. The
 * other two tables call knownTotals and sortedCoins directly, without drawing.
 */
import {screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {FolioCoinCard} from '#/components/portfolio/FolioCoinCard';
import {folioFigures} from '#/components/portfolio/folioFigures';
import {AppConstants} from '#/constants/AppConstants';
import {folioLegend} from '#/model/folioLegend';
import {coin, deals, rates, type Deal} from '#/model/forTests';
import type {CoinItem} from '#/types/coins';
import type {Folio} from '#/types/folio';
import {FolioGeneralModal} from './FolioGeneralModal';
import {FolioStats} from './FolioStats';
import {folioTotals, knownTotals, sortedCoins} from './folioTotals';

// Now 200 dollars, a day ago 160; and 0.1 dollars, unchanged.
const records = {
  7: {...coin, name: 'Big', symbol: 'BIG', price24hUsd: 160},
  8: {...coin, id: 8, name: 'Small', symbol: 'SML', priceUsd: 0.1, price24hUsd: 0.1} as CoinItem,
};
const signs: Record<string, string> = {USD: '$', EUR: '€', BTC: '₿', ETH: 'ETH'};

/**
 * A deal lists its kind, amount, price and a number for its time. Without a currency and a period,
 * a case is in dollars and over a day.
 */
type Case = {big: Deal[]; small?: Deal[]; currency?: string; period?: string};

/**
 * Draws the three places together from one set of figures. The card shows the first figure only,
 * while the summary covers both coins.
 */
function drawFolio({big, small, currency = 'USD', period = 'hr24'}: Case) {
  const coins = {
    7: {created: 1, purchases: deals(...big)},
    ...(small && {8: {created: 2, purchases: deals(...small)}}),
  };
  const folio = {id: 1, name: 'Savings', main: true, folio_coins: coins} as unknown as Folio;
  // The ether rate is set here to 2000 dollars, so that 400 dollars make the 0.2 expected below.
  const figures = folioFigures(folio, records, currency, {...rates, ETH: 2000});
  const totals = folioTotals(figures, period);
  const look = {currencySymbol: signs[currency], isETH: currency === 'ETH'};
  const nothing = () => {};
  draw(
    <>
      <FolioStats
        {...look}
        totals={totals}
        legend={folioLegend(figures, AppConstants.colorArray)}
        isCollapsed={false}
        timePeriod="24 hour"
        onCollapse={nothing}
        onEdit={nothing}
        onChartCenterPress={nothing}
      />
      <FolioCoinCard {...look} item={figures[0]} period={period} />
      <FolioGeneralModal
        folio={folio}
        balance={totals.balance.CURRENCY}
        currencySymbol={look.currencySymbol}
        onGeneralAction={nothing}
        hideModal={nothing}
      />
    </>,
  );
}

/**
 * The sheet can hide what lies behind it from accessibility; with this option those texts are
 * counted, too.
 */
const behindSheet = {includeHiddenElements: true};

// In the first case 2 coins are worth 400 now and were worth 320 a day ago: up 80, or 25%. Since
// the purchase for 200 they gained 200, or 100%, and '$ 200' stands there three times because it
// is also the price of one coin. The loss is 2,000 less 3,234.5, which is -1,234.5 or 38.17% of
// the cost. Adding 0.1 and 0.7 as plain numbers gives 0.7999999999999999, so '0.8 coins' needs
// exact sums.
test.each<[string, Case, Record<string, number>]>([
  // Header, card and sheet; how often each text stands there.
  [
    'one coin, over a day',
    {big: [['buy', 2, 100, 1]]},
    {'$ 400': 3, '25%': 2, '$ 80': 2, '2 coins': 1, '$ 200': 1, 'BIG (100%)': 1},
  ],
  [
    'the same since its purchase',
    {big: [['buy', 2, 100, 1]], period: 'filter_by_purchase'},
    {'100%': 2, '$ 200': 3},
  ],
  ['in euros', {big: [['buy', 2, 100, 1]], currency: 'EUR'}, {'€ 320': 3, '€ 64': 2, '€ 160': 1}],
  [
    'in a crypto-currency',
    {big: [['buy', 2, 100, 1]], currency: 'BTC'},
    {'₿ 0.008': 3, '₿ 0.0016': 2, '₿ 0.004': 1},
  ],
  [
    'less than one bitcoin, to its last digit',
    {big: [['buy', 219.1, 100, 1]], currency: 'BTC'},
    {'₿ 0.8764': 3, '₿ 0.17528': 2},
  ],
  ['in ether, by its icon', {big: [['buy', 2, 100, 1]], currency: 'ETH'}, {'0.2': 2, 'ETH 0.04': 2}],
  [
    'sums of fractions come out as on paper',
    {
      big: [
        ['buy', 0.1, 100, 1],
        ['buy', 0.7, 100, 2],
      ],
    },
    {'$ 160': 3, '0.8 coins': 1},
  ],
  [
    'a loss keeps its minus in the header only',
    {big: [['buy', 10, 323.45, 1]], period: 'filter_by_purchase'},
    {'$ 2,000': 3, '$ -1,234.5': 1, '$ 1,234.5': 1, '38.17%': 2},
  ],
  [
    'all sold',
    {
      big: [
        ['buy', 1, 100, 1],
        ['sell', 1, 150, 2],
      ],
    },
    {'$ 0': 5, '0%': 2, '0 coins': 1},
  ],
  [
    'a sliver is labelled with its true share',
    {big: [['buy', 5, 100, 1]], small: [['buy', 1, 1, 1]]},
    {'$ 1,000': 2, 'BIG (99.99%)': 1, 'SML (0.01%)': 1},
  ],
  ['billions', {big: [['buy', 12_500_000, 1, 1]]}, {'$ 2.5B': 2, '12,500,000 coins': 1}],
])('%s', (_, portfolio, texts) => {
  drawFolio(portfolio);
  // Only the texts named in a case are counted, so other texts on screen don't make it fail. Each
  // has to match a whole text, not a part of one.
  const counts = Object.keys(texts).map(text => [text, screen.queryAllByText(text, behindSheet).length]);
  expect(Object.fromEntries(counts)).toEqual(texts);
});

// 10 coins at 200 and 100 at 0.1 make 2010. As long as a record is still to come, the worth is
// undefined rather than too low. An unlisted coin is left out, which gives 2000, but when no
// record is known at all the result stays undefined.
test.each([
  [[7, 8], [], 2010],
  [[7], [], undefined],
  // The market has dropped the other one.
  [[7], [8], 2000],
  [[], [7, 8], undefined],
])('with records of %j, and none to come of %j, a portfolio is worth %p', (known, unlisted, worth) => {
  // The cast only satisfies the index type; the id may just as well be 8.
  const held = Object.fromEntries(known.map(id => [id, records[id as 7]]));
  const coins = {
    7: {created: 1, purchases: deals(['buy', 10, 100, 1])},
    8: {created: 2, purchases: deals(['buy', 100, 1, 1])},
  };
  const folio = {id: 1, folio_coins: coins} as unknown as Folio;
  const figures = folioFigures(folio, held, 'USD', rates);
  expect(knownTotals(folio, figures, 'hr24', unlisted)?.balance.CURRENCY).toBe(worth);
});

// By date, 'asc' puts the latest addition first: 30, 20, 10. Names are compared regardless of
// case, so 'alpha' precedes 'Beta'. The dragged order is 3, 1, and coin 2, absent from it, goes
// before both. An unknown sort leaves the coins as they came.
test.each([
  ['filter_date', 'asc', [3, 2, 1]],
  ['filter_date', 'desc', [1, 2, 3]],
  ['filter_coin', 'asc', [2, 3, 1]],
  ['filter_balance', 'desc', [2, 1, 3]],
  // A coin that was never dragged comes first.
  ['filter_custom', 'desc', [2, 3, 1]],
  ['unknown', 'asc', [1, 2, 3]],
] as const)('sorted by %s, %s', (sort_modal_sort, order, ids) => {
  const coins = [
    {id: 1, folioAddDate: 10, name: 'Zeta', computedBalance: 5},
    {id: 2, folioAddDate: 20, name: 'alpha', computedBalance: 9},
    {id: 3, folioAddDate: 30, name: 'Beta', computedBalance: 1},
  ] as Parameters<typeof sortedCoins>[0];
  const sort = {...AppConstants.folioBaseSort, sort_modal_sort, order};
  expect(sortedCoins(coins, sort, [3, 1]).map(({id}) => id)).toEqual(ids);
});
