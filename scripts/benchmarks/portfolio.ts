/** How long it takes to total 100 portfolios of 50 coins with 20 transactions each. */
import {computedCoins} from '#/model/profit';
import type {CoinItem} from '#/types/coins';
import type {Folio, FolioCoins} from '#/types/folio';

const range = (count: number) => Array.from({length: count}, (_, index) => index);
const coinIds = range(50);

const records = Object.fromEntries(
  coinIds.map(id => [id, {id, priceUsd: 10 + id, percentChange24h: 2} as CoinItem]),
);
const coins = (): FolioCoins =>
  Object.fromEntries(
    coinIds.map(id => {
      const purchases = range(20).map(uid => ({
        uid,
        name: '',
        sale: uid % 4 === 3,
        price: (950 + uid) / 100,
        quantity: (125 + uid) / 1000,
        createDate: uid,
        currency: 'USD',
      }));
      return [id, {created: 0, purchases}];
    }),
  );
const folios: Folio[] = range(100).map(id => ({
  id,
  main: id === 0,
  name: '',
  createdAt: 0,
  updatedAt: 0,
  folio_coins: coins(),
}));

const total = () =>
  folios
    .flatMap(folio => computedCoins(folio, records, 'USD', {USD: 1}))
    .reduce((sum, {computedBalance}) => sum + computedBalance, 0);

const times = range(20).map(() => {
  const start = performance.now();
  total();
  return performance.now() - start;
});
const median = times.sort((a, b) => a - b)[10];
console.log(`100,000 transactions are totalled in ${median.toFixed(1)} ms (median of 20 runs).`);
