/*
 * Draws a price series as candles and lets a finger read the high and low of each.
 * CandleChartWrapper passes the series through withFigures, and the range, the spacing, the drawn
 * shapes and the picker's texts all use that one result, so an index means the same candle in
 * each. ChartFrame measures the width first and then calls back with the plot, from which Candles
 * builds four SVG paths, however many candles there are.
 */
import {StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {useApp} from '#/components/useApp';
import type {CandlePoint} from '#/types/coins';
import {ChartFrame, type Plot} from './ChartFrame';
import {candleSpacing, CHART_HEIGHT, rangeOf, withFigures, type Spacing} from './chartGeometry';
import {ChartPicker} from './ChartPicker';
import {pointDate, pointValue} from './pointTexts';

type Props = {
  chartData: CandlePoint[];
  /** The shown series isn't the asked one yet. */
  chartFetching: boolean;
  currencySymbol?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * One per tooltip line, in the order of the values that describe returns: high, then low.
 */
const letters = ['H ', 'L  '];

/** How far the price went in each part of the period; a finger picks candles. */
export function CandleChartWrapper({chartData, chartFetching, currencySymbol = '', style}: Props) {
  const candles = withFigures(chartData, ['open', 'close', 'high', 'low']);
  return (
    <ChartFrame
      range={rangeOf(candles.flatMap(({high, low}) => [high, low]))}
      shortDecimals={1}
      isEmpty={!candles.length}
      isLoading={chartFetching}
      style={style}
    >
      {plot => {
        // ChartFrame calls this only once it has a width and isEmpty is false, so there is a last
        // candle for latest to read.
        const spacing = candleSpacing(candles.length, plot.plotWidth);
        return (
          <>
            <Candles candles={candles} spacing={spacing} plot={plot} />
            <ChartPicker
              series={chartData}
              spacing={spacing}
              width={plot.width}
              letters={letters}
              latest={pointValue(candles.at(-1)!.close, currencySymbol)}
              hasGuide={!chartFetching}
              describe={index => {
                const {high, low} = candles[index]!;
                return {
                  date: pointDate(candles[index]!),
                  values: [pointValue(high, currencySymbol), pointValue(low, currencySymbol)],
                };
              }}
            />
          </>
        );
      }}
    </ChartFrame>
  );
}

/**
 * Upper limit of a body's width. With a step of 10 the body gets 0.7 × 10 = 7, halved and floored
 * to 3, so 6 wide; a step of 2 falls to the minimum half of 0.5, so 1 wide.
 */
const WIDEST = 12;

function Candles({candles, spacing, plot}: {candles: CandlePoint[]; spacing: Spacing; plot: Plot}) {
  const {getColor} = useApp();
  // Whole points, so that the edges are sharp.
  const half = Math.max(0.5, Math.floor(Math.min(WIDEST, 0.7 * spacing.step) / 2));
  const wicks = {rising: '', falling: ''};
  const bodies = {rising: '', falling: ''};
  candles.forEach(({open, close, high, low}, index) => {
    // A candle that closes where it opened counts as rising.
    const way = close < open ? 'falling' : 'rising';
    const middle = Math.round(spacing.first + index * spacing.step);
    const [top, bottom] = [plot.yOf(Math.max(open, close)), plot.yOf(Math.min(open, close))];
    wicks[way] += `M${middle},${plot.yOf(high).toFixed(2)}V${plot.yOf(low).toFixed(2)}`;
    // A body is at least 1 high, or a candle with equal open and close would vanish.
    bodies[way] +=
      `M${middle - half},${top.toFixed(2)}h${2 * half}` +
      `v${Math.max(1, bottom - top).toFixed(2)}h${-2 * half}z`;
  });
  const colors = {rising: getColor('qvGreen'), falling: getColor('qvRed')};
  return (
    <Svg width={plot.plotWidth} height={CHART_HEIGHT} style={still.candles}>
      {(['rising', 'falling'] as const).map(way => [
        <Path key={`${way} wicks`} d={wicks[way]} stroke={colors[way]} strokeWidth={1} />,
        <Path key={way} d={bodies[way]} fill={colors[way]} />,
      ])}
    </Svg>
  );
}

const still = StyleSheet.create({
  candles: {position: 'absolute', top: 0, left: 0, overflow: 'visible', pointerEvents: 'none'},
});
