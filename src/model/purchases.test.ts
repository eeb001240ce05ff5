/*
 * Checks the sums over a coin's transactions: the quantity held, the mean buy price, the gains,
 * the price shown in the editor and whether sales are covered. Each deal gives its kind, quantity,
 * price, date and, unless it is in dollars, its currency; deals() makes transactions of them. The
 * expected figures rest on shared rates by which 80 EUR and 0.002 BTC both come to 100 dollars.
 */
import type {Folio, FolioTransaction} from '#/types/folio';
import {coin, deals, rates, type Deal} from './forTests';
import {calcPurchaseCard, calculateQuantity, computeProfits, getAvgPrice, isCovered} from './purchases';

// In plain floating point 0.1 + 0.2 - 0.3 leaves a tiny rest above 0, so the holding would not
// count as empty and the mean would be 350 / 3 instead of 50. After the early sale the running
// totals are -2, 0 and 1; the mean starts again at each total up to 0, so just the buy at 80
// remains.
test.each<[string, Deal[], number, number]>([
  [
    'quantities do not weigh',
    [
      ['buy', 1, 100, 1],
      ['buy', 3, 200, 2],
    ],
    4,
    150,
  ],
  [
    'a sale that empties the holding starts afresh',
    [
      ['buy', 1, 100, 1],
      ['buy', 1, 200, 2],
      ['sell', 2, 300, 3],
      ['buy', 1, 400, 4],
    ],
    1,
    400,
  ],
  [
    'also in tenths',
    [
      ['buy', 0.1, 100, 1],
      ['buy', 0.2, 200, 2],
      ['sell', 0.3, 300, 3],
      ['buy', 1, 50, 4],
    ],
    1,
    50,
  ],
  [
    'dates count, not the order of entry',
    [
      ['buy', 1, 400, 4],
      ['sell', 1, 300, 2],
      ['buy', 1, 100, 1],
    ],
    1,
    400,
  ],
  [
    'buys below an early sale are forgotten',
    [
      ['sell', 2, 300, 1],
      ['buy', 2, 100, 2],
      ['buy', 1, 80, 3],
    ],
    1,
    80,
  ],
  [
    'other currencies',
    [
      ['buy', 1, 80, 1, 'EUR'],
      ['buy', 1, 0.01, 2, 'BTC'],
    ],
    2,
    300,
  ],
  ['nothing', [], 0, 0],
])('mean buy price: %s', (_, list, quantity, mean) => {
  expect(calculateQuantity(deals(...list))).toBe(quantity);
  expect(getAvgPrice({purchases: deals(...list), currency: 'USD'}, rates).avgBuyPriceUSD).toBe(mean);
});

test('buys gain when the price rose, sales when it fell; each also in its own currency', () => {
  // The buy cost 100 dollars a coin, so it gains (200 - 100) * 2 = 200 dollars, or 160 EUR. Sales
  // count with a negative quantity: the one at 300 gains (200 - 300) * -1 = 100.
  const purchases = deals(['buy', 2, 80, 1, 'EUR'], ['sell', 1, 300, 2], ['sell', 1, 0.002, 3, 'BTC']);
  expect(computeProfits({purchases, priceUsd: 200}, rates)).toMatchObject({
    profits: [
      {inUsd: 200, inCurrency: 160},
      {inUsd: 100, inCurrency: 100},
      {inUsd: -100, inCurrency: -0.002},
    ],
    currencyProfitTotal: 200,
  });
});

test('a missing price or quantity counts as 0 and spoils no total', () => {
  // Without a sale flag the second one counts as a buy at 0. That halves the mean to 50 dollars,
  // or 40 EUR, while its quantity of 0 adds nothing to the gain.
  const purchases = [...deals(['buy', 1, 100, 1]), {createDate: 2, currency: 'USD'} as FolioTransaction];
  expect(calculateQuantity(purchases)).toBe(1);
  expect(getAvgPrice({purchases, currency: 'EUR'}, rates).computedAvgPrice).toBe(40);
  expect(computeProfits({purchases, priceUsd: 200}, rates).currencyProfitTotal).toBe(100);
});

test("a new card takes today's price in its currency, one with a price of its own keeps it", () => {
  const purchaseData = {currency: 'EUR', price: 99};
  expect(calcPurchaseCard({coinData: coin, purchaseData}, rates).pricePerUnit).toBe(160);
  expect(calcPurchaseCard({coinData: coin, purchaseData, useBasePrice: false}, rates)).toEqual({
    currency: 'EUR',
    pricePerUnitBase: 160,
    pricePerUnit: 99,
  });
});

const folio = (id: number, purchases: FolioTransaction[]) =>
  ({id, folio_coins: {[coin.id]: {created: 1, purchases}}}) as unknown as Folio;

test.each([
  {sold: 2, is: true},
  {sold: 2.0000001, is: false},
])('of 2 coins, $sold can be sold: $is', ({sold, is}) => {
  // The sale is not stored yet and comes in through the save. A rest of exactly 0 is still
  // covered.
  const [bought, sale] = deals(['buy', 2, 10, 1], ['sell', sold, 10, 2]);
  const save = {coinId: coin.id, folioId: 1, transactions: [sale]};
  expect(isCovered([folio(1, [bought])], save)).toBe(is);
});

test.each([
  {quantity: 1, folioId: 1, is: false},
  {quantity: 1, folioId: 2, is: false},
  {quantity: 3, folioId: 1, is: true},
])(
  'a purchase of 5 coins, of which 3 were sold, can become $quantity in portfolio $folioId: $is',
  ({quantity, folioId, is}) => {
    // The copy keeps the uid, so it replaces the stored purchase. In portfolio 1 a quantity of 1
    // gives 1 - 3 = -2, and 3 gives 0; moved to portfolio 2, it leaves the sale of 3 alone in
    // portfolio 1.
    const [bought, sale] = deals(['buy', 5, 10, 1], ['sell', 3, 10, 2]);
    const save = {coinId: coin.id, folioId, transactions: [{...bought, quantity}]};
    expect(isCovered([folio(1, [bought, sale]), folio(2, [])], save)).toBe(is);
  },
);
