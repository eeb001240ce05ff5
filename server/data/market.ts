/*
 * Makes up a market of 300 coins and gives its figures for any moment. `makeCoins` draws the fixed
 * traits of the coins; after that no price is stored, and `priceAt` computes it from a coin's
 * waves and a unix time. Capitalisation, volume, changes and past prices all go back to it, so
 * they agree with each other for the same time. `coinItem` puts them together into the record for
 * the app, in dollars and in the asked currency.
 */
import type {ChangePeriod, CoinItem} from '#/types/coins';
import type {World} from '../world';
import {oddCoins} from './oddCoins';
import {DAY, HOUR, MONTH} from './times';

/**
 * One sine in the price's exponent; `period` is in seconds, `phase` in radians.
 */
type Wave = {strength: number; period: number; phase: number};

/** A coin of the sample market. Its price at any time follows from its waves, so charts always end at the price. */
export type Coin = Pick<
  CoinItem,
  'id' | 'name' | 'symbol' | 'circulatingSupply' | 'totalSupply' | 'maxSupply'
> & {
  /**
   * US dollars when the waves add up to zero.
   */
  basePrice: number;
  /** The share of the capitalisation that is traded in a day. */
  turnover: number;
  waves: Wave[];
};

export const periods: Record<ChangePeriod, number> = {
  '1h': HOUR,
  '24h': DAY,
  '7d': 7 * DAY,
  '1m': MONTH,
  '3m': 3 * MONTH,
  '6m': 6 * MONTH,
  '1y': 365 * DAY,
};

// name, symbol, price in US dollars, millions in circulation
const knownCoins: [string, string, number, number][] = [
  ['Bitcoin', 'BTC', 97_420, 19.8],
  ['Ethereum', 'ETH', 3_480, 120.4],
  ['Tether', 'USDT', 1, 138_000],
  ['Solana', 'SOL', 212, 480],
  ['Cardano', 'ADA', 0.94, 35_600],
  ['Dogecoin', 'DOGE', 0.31, 147_000],
  ['Polkadot', 'DOT', 7.2, 1_520],
  ['Litecoin', 'LTC', 104, 75.3],
  ['Monero', 'XMR', 198, 18.4],
  ['Stellar', 'XLM', 0.38, 30_200],
];
const stable = new Set(['USDT']);

const beginnings = [
  'Astra',
  'Nova',
  'Luma',
  'Terra',
  'Vega',
  'Orbi',
  'Zeno',
  'Kappa',
  'Mira',
  'Hydra',
  'Pico',
  'Quanta',
];
const endings = [
  'coin',
  'net',
  'chain',
  'mint',
  'pay',
  'swap',
  'dex',
  'vault',
  'link',
  'core',
  'grid',
  'flow',
  'bit',
];

function makeWaves(random: () => number, isStable: boolean): Wave[] {
  // From minutes to years, so that every chart has a shape of its own.
  const spans = [600, HOUR, 5 * HOUR, DAY, 6 * DAY, MONTH, 5 * MONTH, 400 * DAY];
  // Longer waves are stronger: from 0.003 for ten minutes up to about 0.22 for 400 days, each
  // times 0.5 to 1.5. For a stable coin the eight together reach at most 0.0024, so its price
  // stays within a quarter of a percent.
  return spans.map((period, index) => ({
    strength: (isStable ? 0.0002 : 0.003 * 1.85 ** index) * (0.5 + random()),
    period: period * (0.7 + 0.6 * random()),
    phase: 2 * Math.PI * random(),
  }));
}

export function makeCoins(world: World): Coin[] {
  // The traits come from this one sequence, so an added, dropped or moved draw changes the figures
  // of what follows.
  const random = world.random('coins');
  const invented = endings
    .flatMap(ending => beginnings.map(beginning => beginning + ending))
    .concat(beginnings.flatMap(first => beginnings.map(second => `${first} ${second}`)))
    .slice(0, 300 - knownCoins.length)
    .map((name, index): [string, string, number, number] => {
      const capitalisation = 9_000 * 0.975 ** index;
      // From 0.001 to 100 dollars, with each power of ten equally likely.
      const price = 10 ** (5 * random() - 3);
      // 'Astracoin' at index 0 becomes 'AST' and 'X'. Symbols can repeat, so tell coins apart by
      // id.
      const symbol =
        name
          .replace(/[aeiou ]/g, '')
          .slice(0, 3)
          .toUpperCase() + 'XYZWVU'[index % 6];
      return [name, symbol, price, capitalisation / price];
    });
  return [...knownCoins, ...invented].map(([name, symbol, usualPrice, millions], index) => {
    const id = index + 1;
    const basePrice = id === oddCoins.tiny ? 3.4e-7 : usualPrice;
    // Keeps the capitalisation when the base price was replaced: 100 million coins at 0.34 dollars
    // become 1e14 at 3.4e-7, both worth 34 million. For the others the two prices cancel out.
    const circulatingSupply = Math.round((millions * 1e6 * usualPrice) / basePrice);
    // The still coin's waves are drawn and then dropped, so that the draws for the coins after it
    // stay the same; without waves its price is the base price at any time.
    return {
      id,
      name,
      symbol,
      basePrice,
      circulatingSupply,
      totalSupply: Math.round(circulatingSupply * (1 + random() / 4)),
      maxSupply: id === oddCoins.bare ? null : Math.round(circulatingSupply * 1.5),
      turnover: 0.01 + random() / 8,
      waves: makeWaves(random, stable.has(symbol)).filter(() => id !== oddCoins.still),
    };
  });
}

/** US dollars at a unix time. */
export const priceAt = ({basePrice, waves}: Coin, time: number) =>
  basePrice *
  Math.exp(
    waves.reduce(
      (sum, {strength, period, phase}) => sum + strength * Math.sin((2 * Math.PI * time) / period + phase),
      0,
    ),
  );

export const capitalisationAt = (coin: Coin, time: number) => priceAt(coin, time) * coin.circulatingSupply;
/**
 * The factor swings between 0.7 and 1.3 in about 6.3 days, and the id shifts it from coin to coin.
 */
export const volumeAt = (coin: Coin, time: number) =>
  capitalisationAt(coin, time) * coin.turnover * (1 + 0.3 * Math.sin(time / DAY + coin.id));

export const marketFigures = (coins: Coin[], time: number) => ({
  capitalisation: coins.reduce((sum, coin) => sum + capitalisationAt(coin, time), 0),
  volume: coins.reduce((sum, coin) => sum + volumeAt(coin, time), 0),
});

/**
 * `before` must not be 0. 50 after 100 gives -50.
 */
export const changePercent = (now: number, before: number) => Number((100 * (now / before - 1)).toFixed(2));

/**
 * With 'price' and 'Usd' the keys run from price1hUsd to price1yUsd.
 */
const perPeriod = <T>(prefix: string, ending: string, figure: (seconds: number) => T) =>
  Object.fromEntries(
    Object.entries(periods).map(([period, seconds]) => [prefix + period + ending, figure(seconds)]),
  );

const describe = ({name, symbol}: Coin) =>
  [
    `${name} (${symbol}) is a coin of the sample market. Whoever holds it can send it to anybody within minutes, at any hour.`,
    `Its ledger is kept by thousands of computers that check each other. New coins go to those who take part in this work.`,
    `The price of ${name} follows from offer and demand at the exchanges, and can change a lot within a day.`,
  ].join('\n\n');

type Currency = {name: string; priceUsd: number};

/** The coin's record at a unix time, with its figures also in the asked currency. */
export function coinItem(
  coin: Coin,
  time: number,
  rank: number,
  currency: Currency,
  image: string,
): CoinItem {
  const {id, name, symbol, circulatingSupply, totalSupply, maxSupply} = coin;
  const price = priceAt(coin, time);
  const capitalisation = capitalisationAt(coin, time);
  const volume = volumeAt(coin, time);
  // 'EUR' gives 'Eur' and so priceEur. 'USD' yields the same keys as the dollar fields, and the
  // values written later win.
  const suffix = currency.name[0] + currency.name.slice(1).toLowerCase();
  return {
    id,
    name,
    symbol,
    image,
    rank: id === oddCoins.bare ? null : rank,
    active: true,
    lastUpdated: time,
    priceUsd: price,
    marketCapUsd: capitalisation,
    volume24hUsd: volume,
    [`price${suffix}`]: price / currency.priceUsd,
    [`marketCap${suffix}`]: capitalisation / currency.priceUsd,
    [`volume24h${suffix}`]: volume / currency.priceUsd,
    circulatingSupply,
    totalSupply,
    maxSupply,
    ...perPeriod('percentChange', '', seconds => changePercent(price, priceAt(coin, time - seconds))),
    ...perPeriod('price', 'Usd', seconds => priceAt(coin, time - seconds)),
    description: id === oddCoins.bare ? '' : describe(coin),
  } as CoinItem;
}
