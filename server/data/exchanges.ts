/*
 * Builds the table of exchanges that trade a coin. Nothing is stored: the price and volume in a
 * row are worked out from the coin's market price at the given time, turned from dollars into the
 * asked currency through `priceUsd`.
 */
import type {ExchangePriceRow} from '#/types/coins';
import {priceAt, type Coin} from './market';
import {names} from './names';
import {oddCoins} from './oddCoins';

const BITCOIN = 1;
const regions = ['', ' Europe', ' Asia', ' Pro', ' Americas', ' Africa', ' Direct'];
/** Has neither logo nor website. */
const PLAIN = 5;

/** The exchanges that trade a coin, in the order of their rating. */
export function exchangesOf(
  coin: Coin,
  time: number,
  {priceUsd}: {priceUsd: number},
  host: string,
): ExchangePriceRow[] {
  if (coin.id === oddCoins.unlisted) return [];
  const price = priceAt(coin, time) / priceUsd;
  const count = coin.id === BITCOIN ? 45 : names.exchange.length;
  return Array.from({length: count}, (_, index) => {
    // Past the end of the names the brands start over, and each round takes the next region; so
    // the rounds must not outnumber `regions`.
    const brand = index % names.exchange.length;
    const id = index + 1;
    return {
      id,
      name: names.exchange[brand] + regions[Math.floor(index / names.exchange.length)],
      image: id === PLAIN ? '' : `${host}/pictures/exchanges/${brand + 1}.png`,
      price: price * (1 + ((coin.id * 7 + index * 3) % 11) / 4000),
      volume24h: (price * coin.circulatingSupply * coin.turnover) / (index + 2),
      website: id === PLAIN ? '' : `${host}/site/exchanges/${brand + 1}/`,
    };
  });
}
