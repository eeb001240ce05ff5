import type {CoinItem, GlobalFigures} from '#/types/coins';
import type {World} from '../world';
import {currencyOf} from './currencies';
import {capitalisationAt, changePercent, coinItem, makeCoins, marketFigures, priceAt} from './market';
import {oddCoins} from './oddCoins';
import {DAY} from './times';

/** A coin that is no longer traded: its record exists, but the market's lists leave it out. */
export const DELISTED = 290;

const coinPicture = (host: string, id: number) =>
  id === oddCoins.bare ? '' : `${host}/pictures/coins/${id}.png`;

/** The coins with their figures of now, the largest first; all of them, or those with the given ids. */
export function coinRecords(world: World, host: string, currencyName?: string, ids?: number[]): CoinItem[] {
  const currency = currencyOf(world, currencyName);
  const wanted = ids && new Set(ids);
  const time = world.seconds();
  const ranked = [...world.data(makeCoins)].sort(
    (a, b) => capitalisationAt(b, time) - capitalisationAt(a, time),
  );
  return ranked.flatMap((coin, index) =>
    !wanted || wanted.has(coin.id)
      ? [
          {
            ...coinItem(coin, time, index + 1, currency, coinPicture(host, coin.id)),
            active: coin.id !== DELISTED,
          },
        ]
      : [],
  );
}

/** What the market's lists show. */
export const tradedCoins = (world: World, host: string, currencyName?: string) =>
  coinRecords(world, host, currencyName).filter(({active}) => active);

/** What other records say about a coin. */
export function coinMention(world: World, host: string, id: number) {
  const coin = world.data(makeCoins).find(each => each.id === id);
  return coin && {id, name: coin.name, symbol: coin.symbol, image: coinPicture(host, id)};
}

export function globalFigures(world: World): GlobalFigures {
  const coins = world.data(makeCoins);
  const now = marketFigures(coins, world.seconds());
  const before = marketFigures(coins, world.seconds() - DAY);
  const share = (index: number, time: number, {capitalisation}: typeof now) =>
    (100 * priceAt(coins[index], time) * coins[index].circulatingSupply) / capitalisation;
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
}
