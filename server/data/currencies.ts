/*
 * Lists the currencies for display with their worth in dollars. Dividing a dollar amount by
 * priceUsd converts it: 108 dollars are 100 EUR. The fixed rates are constants, while coin rates
 * are computed anew on each call.
 */
import type {CurrencyItem} from '#/types/coins';
import {makeCoins, priceAt} from './market';
import type {World} from '../world';

const fixed: CurrencyItem[] = [
  {name: 'USD', symbol: '$', priceUsd: 1},
  {name: 'EUR', symbol: '€', priceUsd: 1.08},
  {name: 'GBP', symbol: '£', priceUsd: 1.27},
  {name: 'RUB', symbol: '₽', priceUsd: 0.0105},
  {name: 'UAH', symbol: '₴', priceUsd: 0.024},
  {name: 'CNY', symbol: '¥', priceUsd: 0.138},
  {name: 'AED', symbol: 'د.إ', priceUsd: 0.2723},
];

/** The display currencies; two coins are among them. */
export function currencies(world: World): CurrencyItem[] {
  const coins = world.data(makeCoins).filter(({symbol}) => symbol === 'BTC' || symbol === 'ETH');
  // A coin without a sign here, such as ETH, shows its letters.
  const signs: Record<string, string> = {BTC: '₿'};
  return [
    ...fixed,
    ...coins.map(coin => ({
      name: coin.symbol,
      symbol: signs[coin.symbol] ?? coin.symbol,
      priceUsd: priceAt(coin, world.seconds()),
    })),
  ];
}

/**
 * A missing or unknown name gives dollars, so callers always have a rate.
 */
export const currencyOf = (world: World, name = 'USD') =>
  currencies(world).find(currency => currency.name === name) ?? fixed[0];
