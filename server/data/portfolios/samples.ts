import type {WireTransaction} from '#/types/folio';
import type {World} from '../../world';
import {DELISTED} from '../coinRecords';
import {currencyOf} from '../currencies';
import {makeCoins, priceAt} from '../market';
import {DAY} from '../times';

/** Coin, quantity (sold below 0), days since then, and the currency of the price. */
type Row = [coinId: number, quantity: number, daysAgo: number, currency?: string, name?: string];

const samples: {name: string; age: number; rows: Row[]}[] = [
  {
    name: 'Long term',
    age: 700,
    rows: [
      [1, 0.35, 690],
      [1, 0.15, 410, 'EUR'],
      [1, -0.08, 35, 'USD', 'New roof'],
      [2, 4.2, 600],
      [2, 1.8, 220, 'EUR'],
      [4, 60, 330],
      [5, 9_000, 300],
      [6, 12_500, 290, 'USD', 'Just for fun'],
      [7, 820, 260],
      [8, 42, 240, 'BTC'],
      [9, 21, 200, 'BTC'],
      [10, 15_000, 150],
      [12, 3_100, 120, 'BTC'],
      [17, 950, 90],
      [23, 400, 60],
      // Too small to be seen in the chart.
      [31, 0.5, 45],
      // Sold completely, and one that is no longer traded.
      [3, 5_000, 100],
      [3, -5_000, 12],
      [DELISTED, 1_200, 500],
    ],
  },
  {
    name: 'Trading',
    age: 180,
    rows: [
      [4, 25, 40],
      [4, -10, 9],
      [11, 800, 31, 'EUR'],
      [14, 260, 22],
      [19, 5_400, 15],
      [2, 0.75, 3],
    ],
  },
  {
    name: 'For the children',
    age: 60,
    rows: [
      [1, 0.02, 58],
      [1, 0.02, 28],
      [2, 0.3, 14],
    ],
  },
];

/** What the first sample user holds, bought at the prices of those days. */
export const sampleFolios = (world: World) =>
  samples.map(({name, age, rows}) => ({
    name,
    createdAt: world.seconds() - age * DAY,
    transactions: rows.map(([coinId, quantity, daysAgo, currency = 'USD', note = '']) => {
      const date = world.seconds() - daysAgo * DAY;
      const price = priceAt(world.data(makeCoins)[coinId - 1], date) / currencyOf(world, currency).priceUsd;
      const transaction: WireTransaction = {
        name: note,
        sale: quantity < 0,
        quantity: Math.abs(quantity),
        price: Number(price.toPrecision(6)),
        currency,
        date,
      };
      return {coinId, ...transaction};
    }),
  }));
