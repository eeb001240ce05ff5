/*
 * Computes the figures that alerts watch, for the market, a coin or a portfolio. `globalValue`,
 * `coinValue` and `folioValue` each fix what is watched and return a function of time, the shape
 * that `look` calls again and again. The market figures come from one list, whose order sets the
 * ids that clients see and stored alerts keep, so new entries belong at its end.
 */
import type {GlobalAlert, GlobalParameter} from '#/types/alerts';
import type {World} from '../../world';
import {currencyOf} from '../currencies';
import {textIn, type Texts} from '../languages';
import {makeCoins, marketFigures, priceAt} from '../market';
import type {StoredFolio} from '../portfolios/portfolios';

/**
 * `index` counts from 0, unlike the ids. Price and total are taken at the same time: a coin worth
 * 50 in a market of 200 gives 25.
 */
const dominance = (index: number) => (world: World, time: number) => {
  const coins = world.data(makeCoins);
  const {capitalisation} = marketFigures(coins, time);
  return (100 * priceAt(coins[index], time) * coins[index].circulatingSupply) / capitalisation;
};

/** The figures of the whole market on which alerts can be set; their ids are the places in this list, from 1. */
const parameters: {names: Texts; unit: string; valueAt: (world: World, time: number) => number}[] = [
  {
    names: ['Market Cap', 'Market Cap', 'Капитализация', 'Market Cap', 'Market Cap'],
    unit: 'USD',
    valueAt: (world, time) => marketFigures(world.data(makeCoins), time).capitalisation,
  },
  {
    names: ['Volume 24h', 'Volumen 24h', 'Объём за 24 ч', 'Volumen 24 h', 'الحجم خلال 24 ساعة'],
    unit: 'USD',
    valueAt: (world, time) => marketFigures(world.data(makeCoins), time).volume,
  },
  {
    names: ['BTC Dominance', 'BTC Dominance', 'Доминация BTC', 'BTC Dominance', 'BTC Dominance'],
    unit: 'percent',
    valueAt: dominance(0),
  },
  {
    names: ['ETH Dominance', 'ETH Dominance', 'Доминация ETH', 'ETH Dominance', 'ETH Dominance'],
    unit: 'percent',
    valueAt: dominance(1),
  },
];

/** People read and set these: no more digits than they would type. */
const readable = (value: number, unit: string) =>
  unit === 'percent' ? Number(value.toFixed(1)) : Math.round(value / 1e7) * 1e7;

export const parameterIds = parameters.map((_, at) => at + 1);

/**
 * Values are rounded for display here, 54.26 percent to 54.3, while `globalValue` returns them
 * unrounded.
 */
export const globalParameters = (world: World, language: string): GlobalParameter[] =>
  parameters.map(({names, unit, valueAt}, at) => ({
    id: at + 1,
    name: textIn(language, names),
    nameEn: names[0],
    unit,
    value: readable(valueAt(world, world.seconds()), unit),
  }));

/**
 * The id must be one of `parameterIds`; for others there is no entry to take apart, and this
 * throws.
 */
export function parameterOf(id: number, language: string): GlobalAlert['global'] {
  const {names, unit} = parameters[id - 1];
  return {id, name: textIn(language, names), nameEn: names[0], unit};
}

/** What the alerts of each kind watch, as a function of the time. */
export const globalValue = (world: World, id: number) => (time: number) =>
  parameters[id - 1].valueAt(world, time);

/**
 * Coin ids count from 1 in list order. Dividing converts from dollars: a price of 100 with a
 * currency worth 1.25 gives 80.
 */
export const coinValue = (world: World, coinId: number, currency: string) => (time: number) =>
  priceAt(world.data(makeCoins)[coinId - 1], time) / currencyOf(world, currency).priceUsd;

/**
 * Sales count negative, so 2 bought and 0.5 sold are valued as 1.5. Transactions count at whatever
 * time is asked, and none at all give 0.
 */
export const folioValue =
  (world: World, {transactions}: StoredFolio, currency: string) =>
  (time: number) =>
    transactions.reduce(
      (sum, {coinId, sale, quantity}) =>
        sum + (sale ? -quantity : quantity) * coinValue(world, coinId, currency)(time),
      0,
    );
