/** How long it takes to total 100 portfolios of 50 coins with 20 transactions each. */
import {computedCoins} from '#/model/profit';
import type {CoinItem} from '#/types/coins';
import {coinIds, makeFolios, range} from './folios';

/**
 * The ids 1 to 50 match the default coin count of `makeFolios`, so each held coin has a price,
 * from 11 to 60.
 */
const records = Object.fromEntries(
  coinIds(50).map(id => [id, {id, priceUsd: 10 + id, percentChange24h: 2} as CoinItem]),
);
const folios = makeFolios(100);

const total = () =>
  folios
    .flatMap(folio => computedCoins(folio, records, 'USD', {USD: 1}))
    .reduce((sum, {computedBalance}) => sum + computedBalance, 0);

const times = range(20).map(() => {
  const start = performance.now();
  total();
  return performance.now() - start;
});
/**
 * Sorted, 20 times have two middle ones, and index 10 takes the upper. It has to change along with
 * the number of runs.
 */
const median = times.sort((a, b) => a - b)[10];
console.log(`100,000 transactions are totalled in ${median.toFixed(1)} ms (median of 20 runs).`);
