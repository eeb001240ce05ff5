import {scaleLinear} from 'd3-scale';
import {AppConstants} from '#/constants/AppConstants';
import {utils} from '#/utils';

export const CHART_HEIGHT = AppConstants.lineChartContainerHeight;

/** Of dashed lines: 4 long, with gaps of 2. */
export const DASHES = '4 2';

/** The lowest value lies a little below the box, so that the highest one keeps the same distance from its top. */
const TOP = 3;
const SEGMENTS = 6;
/** Labels that would read alike get more decimals, but no more than these. */
const MOST_DECIMALS = 14;

/** From the least to the greatest of a chart's values. */
export type Range = readonly [number, number];

/** Without a spread, so also for a long series, which `Math.min(...values)` may not take. */
export const rangeOf = (values: number[]): Range =>
  values.reduce<Range>(
    ([least, most], value) => [Math.min(least, value), Math.max(most, value)],
    [Infinity, -Infinity],
  );

/** The points that have all of these figures: a market that stood still leaves gaps. */
export const withFigures = <P extends object>(points: P[], figures: (keyof P)[]) =>
  points.filter(point => figures.every(figure => Number.isFinite(point[figure])));

/** Places everything that a chart draws at a value. Where all values are equal, they lie at half height. */
export const heightScale = (range: Range) =>
  scaleLinear()
    .domain(range)
    .range([CHART_HEIGHT + TOP, TOP]);

/** The levels that lie between the chart's values. */
export const levelsIn = (levels: number[], [least, most]: Range) =>
  levels.filter(level => level >= least && level <= most);

/** Decimals of an axis up to a value below 1000. */
function decimalsFor([least, most]: Range) {
  if (most >= 10) return 2;
  return most >= 1 ? 4 : utils.definePrecision(most, least);
}

type AxisLabel = {value: number; text: string};

/** Whether all labels below a thousand read differently. */
function areDistinct(labels: AxisLabel[]) {
  const texts = labels.filter(({value}) => Math.abs(value) < 1000).map(({text}) => text);
  return new Set(texts).size === texts.length;
}

/**
 * The lines of the value axis from bottom to top. `shortDecimals` are those of a thousand and more, as in "5.1K", also where
 * such labels read alike.
 */
export function axisLabels(range: Range, shortDecimals: number): AxisLabel[] {
  const [least, most] = range;
  const step = (most - least) / SEGMENTS;
  const values = step ? Array.from({length: SEGMENTS + 1}, (_, index) => least + index * step) : [least];
  const withDecimals = (decimals: number) =>
    values.map(value => ({
      value,
      text: String(
        Math.abs(value) < 1000
          ? utils.formatNumber({n: value, precision: decimals})
          : utils.abbreviateNumber({num: value, precision: shortDecimals}),
      ),
    }));
  let decimals = decimalsFor(range);
  while (decimals < MOST_DECIMALS && !areDistinct(withDecimals(decimals))) decimals++;
  return withDecimals(decimals);
}

/** Where the points of a chart stand: the first one, and the way from one to the next. */
export type Spacing = {first: number; step: number; count: number};

/** A line runs from edge to edge. */
export const lineSpacing = (count: number, width: number): Spacing => ({
  first: 0,
  step: width / Math.max(1, count - 1),
  count,
});

/** Each candle stands in the middle of its share. */
export const candleSpacing = (count: number, width: number): Spacing => ({
  first: width / count / 2,
  step: width / count,
  count,
});

/** The point next to a touch; halfway between two of them it is the earlier one. */
export function nearestPoint(x: number, {first, step, count}: Spacing) {
  'worklet';
  return Math.min(count - 1, Math.max(0, Math.ceil((x - first) / step - 0.5)));
}

/** Room for a text of so many letters. */
export const textWidth = (letters: number, fontSize: number, share = 0.65) =>
  Math.ceil(share * fontSize) * letters;

const EDGE = 5;

/** The left edge of a tooltip above a point; it stays inside the chart. */
export function tooltipLeft(x: number, width: number, chartWidth: number) {
  const middle = x - width / 2;
  const left = middle > chartWidth - width ? chartWidth - width - EDGE : middle;
  return left <= 0 ? EDGE : left;
}
