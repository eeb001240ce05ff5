/*
 * Answers for the coin market: lists, search, charts and prices on exchanges. Handlers compute
 * rows for the currency asked for and then sort, filter or cut them into pages, changing nothing
 * in the world. `coinOf` finds the coin for the routes about a single one, and `sorted` serves
 * both the ticker and the exchanges.
 */
import type {FastifyInstance} from 'fastify';
import type {ChartInterval, CoinItem, CoinPage, ExchangePriceRow, GlobalFigures} from '#/types/coins';
import {hostOf, numbersIn, pageOf, type Call} from '../call';
import {candleChart, lineChart} from '../data/charts';
import {coinRecords, globalFigures, tradedCoins} from '../data/coinRecords';
import {currencies, currencyOf} from '../data/currencies';
import {exchangesOf} from '../data/exchanges';
import {makeCoins} from '../data/market';
import {Refusal} from '../refusal';
import type {World} from '../world';

/** The server's sort names that are no field of the record. */
const sortFields: Record<string, keyof CoinItem> = {
  cmcRank: 'rank',
  marketCap: 'marketCapUsd',
  volume24h: 'volume24hUsd',
  usd: 'priceUsd',
};

const compare = (a: unknown, b: unknown) =>
  typeof a === 'string' ? a.localeCompare(String(b)) : Number(a) - Number(b);

/** What lacks the field comes last in both directions. */
function sorted<T>(rows: T[], field: keyof T, direction = 'desc') {
  const sign = direction === 'asc' ? 1 : -1;
  // The null check stands outside `sign`, so the direction can't turn it round: 5, null, 9 becomes
  // 9, 5, null going down and 5, 9, null going up. The array is sorted in place, so callers pass
  // rows made for the call.
  return rows.sort(
    (a, b) => Number(a[field] === null) - Number(b[field] === null) || sign * compare(a[field], b[field]),
  );
}

export function coinRoutes(app: FastifyInstance, world: World) {
  const records = (call: Call) => tradedCoins(world, hostOf(call), call.query.currency);
  const coinOf = ({params}: Call) => {
    // An id that is no number becomes NaN, which equals nothing, and so ends in the same 404.
    const coin = world.data(makeCoins).find(({id}) => id === Number(params.id));
    if (!coin) throw new Refusal(404, 'error.coin', 'No such coin.');
    return coin;
  };

  app.get('/m-api/v6/:lang/coins/ticker/', (call: Call): CoinPage => {
    const {page, pagesize = '20', sortBy = 'cmcRank', sortDir} = call.query;
    // A name outside `sortFields` is taken as the record's own field. If no row has it, the
    // comparison gives NaN, which counts as equal, and the order stays.
    const all = sorted(records(call), sortFields[sortBy] ?? (sortBy as keyof CoinItem), sortDir);
    return pageOf(all, page, Number(pagesize));
  });

  app.get('/m-api/v6/:lang/globals/', (): GlobalFigures => globalFigures(world));

  app.get('/m-api/v6/:lang/coins/currencies/', () => ({items: currencies(world)}));

  app.get('/m-api/v6/:lang/coins/search/', (call: Call): CoinItem[] => {
    const words = (call.query.searchQuery ?? '').toLowerCase();
    // Name and symbol are searched as one text, so "coin bt" finds "Bitcoin BTC". An empty search
    // finds every coin.
    return records(call).filter(({name, symbol}) => `${name} ${symbol}`.toLowerCase().includes(words));
  });

  app.get('/m-api/v6/:lang/coins/', (call: Call): CoinItem[] =>
    coinRecords(world, hostOf(call), call.query.currency, numbersIn(call.query.ids)),
  );

  app.get('/m-api/v6/:lang/coins/:id/charts/:type/', (call: Call) => {
    const {interval = 'daily', currency} = call.query;
    // Any type other than "candle" gets the line chart.
    const chart = call.params.type === 'candle' ? candleChart : lineChart;
    return {
      values: chart(coinOf(call), interval as ChartInterval, world.seconds(), currencyOf(world, currency)),
    };
  });

  app.get('/m-api/v6/:lang/coins/:id/price/exchanges/', (call: Call): ExchangePriceRow[] => {
    const {currency, sortBy = 'rating', sortDir} = call.query;
    const rows = exchangesOf(coinOf(call), world.seconds(), currencyOf(world, currency), hostOf(call));
    // The exchanges are made in the order of their rating.
    const field = sortBy === 'rating' ? 'id' : sortBy === 'volume' ? 'volume24h' : sortBy;
    return sorted(rows, field as keyof ExchangePriceRow, sortDir);
  });

  // Only acknowledges the click; neither the coin nor the exchange is looked up.
  app.post('/m-api/v6/:lang/coins/:id/click/exchanges/:exchange/', () => ({ok: true}));
}
