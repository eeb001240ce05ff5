import type {FastifyInstance, FastifyRequest} from 'fastify';
import type {ChartInterval, CoinItem, CoinPage, ExchangePriceRow, GlobalFigures} from '#/types/coins';
import {currencies, currencyOf} from '../data/currencies';
import {logo} from '../data/logo';
import {
  candleChart,
  changePercent,
  coinItem,
  lineChart,
  makeCoins,
  marketFigures,
  priceAt,
} from '../data/market';
import {Refusal} from '../refusal';
import type {World} from '../world';

const DAY = 24 * 3600;

/** The server's sort names that are no field of the record. */
const sortFields: Record<string, keyof CoinItem> = {
  cmcRank: 'rank',
  marketCap: 'marketCapUsd',
  volume24h: 'volume24hUsd',
  usd: 'priceUsd',
};

const exchangeNames = [
  'Northgate',
  'Coinharbor',
  'Blockmarkt',
  'Tradewind',
  'Orbitex',
  'Deltabourse',
  'Ninepoint',
];

const compare = (a: unknown, b: unknown) =>
  typeof a === 'string' ? a.localeCompare(String(b)) : Number(a) - Number(b);

function sorted<T>(rows: T[], field: keyof T, direction = 'desc') {
  const sign = direction === 'asc' ? 1 : -1;
  return rows.sort((a, b) => sign * compare(a[field], b[field]));
}

type Query = Record<string, string | undefined>;
type Call = FastifyRequest<{Querystring: Query; Params: Record<string, string>}>;

export function coinRoutes(app: FastifyInstance, world: World) {
  const coins = () => world.data(makeCoins);
  const hostOf = ({protocol, host}: FastifyRequest) => `${protocol}://${host}`;

  const records = (request: Call) => {
    const currency = currencyOf(world, request.query.currency);
    return coins().map((coin, index) =>
      coinItem(
        coin,
        world.seconds(),
        index + 1,
        currency,
        `${hostOf(request)}/pictures/coins/${coin.id}.png`,
      ),
    );
  };
  const coinOf = ({params}: Call) => {
    const coin = coins().find(({id}) => id === Number(params.id));
    if (!coin) throw new Refusal(404, 'error.coin', 'No such coin.');
    return coin;
  };

  app.get('/m-api/v6/:lang/coins/ticker/', (request: Call): CoinPage => {
    const {page = '1', pagesize = '20', sortBy = 'cmcRank', sortDir} = request.query;
    const all = sorted(records(request), sortFields[sortBy] ?? (sortBy as keyof CoinItem), sortDir);
    const size = Number(pagesize);
    const pages = Math.ceil(all.length / size);
    const items = all.slice((Number(page) - 1) * size, Number(page) * size);
    return {items, page: Number(page), pages, more: Number(page) < pages};
  });

  app.get('/m-api/v6/:lang/globals/', (): GlobalFigures => {
    const now = marketFigures(coins(), world.seconds());
    const before = marketFigures(coins(), world.seconds() - DAY);
    const share = (index: number, time: number, {capitalisation}: typeof now) =>
      (100 * priceAt(coins()[index], time) * coins()[index].circulatingSupply) / capitalisation;
    const btcDominance = share(0, world.seconds(), now);
    return {
      totalMarketCapUsd: now.capitalisation,
      totalVolume24hUsd: now.volume,
      marketChangePercent: changePercent(now.capitalisation, before.capitalisation),
      volumeChangePercent: changePercent(now.volume, before.volume),
      btcDominance,
      ethDominance: share(1, world.seconds(), now),
      btcDominanceChangePercent: changePercent(btcDominance, share(0, world.seconds() - DAY, before)),
    };
  });

  app.get('/m-api/v6/:lang/coins/currencies/', () => ({items: currencies(world)}));

  app.get('/m-api/v6/:lang/coins/search/', (request: Call): CoinItem[] => {
    const words = (request.query.searchQuery ?? '').toLowerCase();
    return records(request).filter(({name, symbol}) => `${name} ${symbol}`.toLowerCase().includes(words));
  });

  app.get('/m-api/v6/:lang/coins/', (request: Call): CoinItem[] => {
    const ids = new Set((request.query.ids ?? '').split(',').map(Number));
    return records(request).filter(({id}) => ids.has(id));
  });

  app.get('/m-api/v6/:lang/coins/:id/charts/:type/', (request: Call) => {
    const {interval = 'daily', currency} = request.query;
    const chart = request.params.type === 'candle' ? candleChart : lineChart;
    return {
      values: chart(coinOf(request), interval as ChartInterval, world.seconds(), currencyOf(world, currency)),
    };
  });

  app.get('/m-api/v6/:lang/coins/:id/price/exchanges/', (request: Call): ExchangePriceRow[] => {
    const coin = coinOf(request);
    const {currency, sortBy = 'rating', sortDir} = request.query;
    const price = priceAt(coin, world.seconds()) / currencyOf(world, currency).priceUsd;
    const rows = exchangeNames.map((name, index) => ({
      id: index + 1,
      name,
      image: `${hostOf(request)}/pictures/exchanges/${index + 1}.png`,
      price: price * (1 + ((coin.id * 7 + index * 3) % 11) / 4000),
      volume24h: (price * coin.circulatingSupply * coin.turnover) / (index + 2),
      website: `${hostOf(request)}/site/exchanges/${index + 1}/`,
    }));
    // The exchanges are made in the order of their rating.
    const field = sortBy === 'rating' ? 'id' : sortBy === 'volume' ? 'volume24h' : sortBy;
    return sorted(rows, field as keyof ExchangePriceRow, sortDir);
  });

  app.post('/m-api/v6/:lang/coins/:id/click/exchanges/:exchange/', () => ({ok: true}));

  app.get('/pictures/coins/:file', async (request: Call, reply) => {
    const coin = coins()[parseInt(request.params.file) - 1];
    if (!coin) throw new Refusal(404, 'error.picture', 'No such picture.');
    return reply.type('image/png').send(await logo(coin.symbol[0], (coin.id * 47) % 360));
  });
  app.get('/pictures/exchanges/:file', async (request: Call, reply) => {
    const index = parseInt(request.params.file) - 1;
    return reply.type('image/png').send(await logo(exchangeNames[index]?.[0] ?? '?', 200 + index * 20));
  });
}
