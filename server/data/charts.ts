/*
 * Computes a coin's chart on request from the market functions instead of storing it. Both charts
 * space their times evenly up to the given moment, oldest first, and divide dollar figures by
 * priceUsd to get the display currency. A chartless coin yields an empty list.
 */
import type {CandlePoint, ChartInterval, LinePoint} from '#/types/coins';
import {capitalisationAt, priceAt, volumeAt, type Coin} from './market';
import {oddCoins} from './oddCoins';
import {DAY, HOUR, MONTH} from './times';

type Currency = {priceUsd: number};

const spans: Record<ChartInterval, number> = {
  all: 3 * 365 * DAY,
  '1y': 365 * DAY,
  '6m': 6 * MONTH,
  '3m': 3 * MONTH,
  monthly: MONTH,
  weekly: 7 * DAY,
  daily: DAY,
  hourly: HOUR,
};

const LINE_POINTS = 120;
const ALL_POINTS = 2000;
const CANDLES = 40;

/** How much of a chart the coin has. */
function pointsOf({id}: Coin, usual: number) {
  if (id === oddCoins.chartless) return 0;
  return id === oddCoins.newborn ? 1 : usual;
}

/** The times of a chart's points; the last one is now. */
function pointTimes(interval: ChartInterval, time: number, count: number) {
  // Gaps are one fewer than points: 120 points have 119. With a single point, Math.max avoids an
  // infinite step, which times zero would make the timestamp NaN.
  const step = spans[interval] / Math.max(1, count - 1);
  return Array.from({length: count}, (_, index) => Math.round(time - step * (count - 1 - index)));
}

export function lineChart(
  coin: Coin,
  interval: ChartInterval,
  time: number,
  {priceUsd}: Currency,
): LinePoint[] {
  const count = pointsOf(coin, interval === 'all' ? ALL_POINTS : LINE_POINTS);
  return pointTimes(interval, time, count).map(timestamp => ({
    timestamp,
    price: priceAt(coin, timestamp) / priceUsd,
    MarketCap: capitalisationAt(coin, timestamp) / priceUsd,
    Volume24h: volumeAt(coin, timestamp) / priceUsd,
  }));
}

export function candleChart(
  coin: Coin,
  interval: ChartInterval,
  time: number,
  {priceUsd}: Currency,
): CandlePoint[] {
  const length = spans[interval] / CANDLES;
  return pointTimes(interval, time, pointsOf(coin, CANDLES)).map(timestamp => {
    // Nine samples cover the candle: part 0 lies a full length before the timestamp, part 8
    // exactly on it. The timestamp therefore marks the close.
    const prices = Array.from(
      {length: 9},
      (_, part) => priceAt(coin, timestamp - length * (1 - part / 8)) / priceUsd,
    );
    return {
      timestamp,
      open: prices[0],
      close: prices[8],
      high: Math.max(...prices),
      low: Math.min(...prices),
    };
  });
}
