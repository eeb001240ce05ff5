/*
 * Draws one figure of a time series as a curve over a fading fill, inside a frame that hands back
 * the plot's size and vertical scale. The filter picks the field, points that lack it are dropped,
 * and the remaining values give the range, the spacing and the heights. Curve and picker share
 * that spacing, and all heights come from the frame's plot, so a picked point or a price level
 * lines up with what is drawn.
 */
import {area, line} from 'd3-shape';
import {useId} from 'react';
import {StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import Svg, {Defs, LinearGradient, Path, Stop} from 'react-native-svg';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import type {LinePoint} from '#/types/coins';
import type {ChartSettings} from '#/types/settings';
import {ChartFrame, type Plot} from './ChartFrame';
import {CHART_HEIGHT, lineSpacing, rangeOf, withFigures, type Spacing} from './chartGeometry';
import {ChartMarkers, type TransactionValue} from './ChartMarkers';
import {ChartPicker} from './ChartPicker';
import {pointDate, pointValue} from './pointTexts';

type Props = {
  chartData: LinePoint[];
  chartSettings: Pick<ChartSettings, 'filter'>;
  /** The shown series isn't the asked one yet. */
  chartFetching: boolean;
  currencySymbol?: string;
  /** Prices of alerts and of the user's purchases and sales, in the currency of the chart. */
  coinAlertValues?: number[];
  transactionValues?: TransactionValue[];
  style?: StyleProp<ViewStyle>;
};

/**
 * The `undefined` in the type makes the reader handle a filter that has no entry.
 */
const fields: Record<string, keyof LinePoint | undefined> = AppConstants.chartFilter2Api;
/**
 * One shared array keeps its identity between renders; a literal `[]` as a default would be a new
 * prop each time.
 */
const noLevels: never[] = [];

/** Price, market cap or volume over time; a finger picks points, and lines mark the levels of the price. */
export function LineChartWrapper({
  chartData,
  chartSettings,
  chartFetching,
  currencySymbol = '',
  coinAlertValues = noLevels,
  transactionValues = noLevels,
  style,
}: Props) {
  // A filter without an entry shows the price, and with it the markers, which are drawn for that
  // field alone.
  const field = fields[chartSettings.filter] ?? 'price';
  // From here on an index counts the kept points. With prices 5, null and 7, index 1 means the 7
  // in `points`, `values` and the heights alike.
  const points = withFigures(chartData, [field]);
  const values = points.map(point => point[field]);
  const range = rangeOf(values);
  return (
    <ChartFrame
      range={range}
      shortDecimals={2}
      isEmpty={values.length < 2}
      isLoading={chartFetching}
      style={style}
    >
      {plot => {
        // Four values on a width of 300 stand at 0, 100, 200 and 300. The code below needs at
        // least one value: the latest figure is read with `values.at(-1)!`.
        const spacing = lineSpacing(values.length, plot.plotWidth);
        return (
          <>
            <Curve values={values} spacing={spacing} plot={plot} />
            {field === 'price' ? (
              <ChartMarkers
                range={range}
                plot={plot}
                alerts={coinAlertValues}
                transactions={transactionValues}
              />
            ) : null}
            {chartFetching ? null : (
              <ChartPicker
                key={field}
                series={chartData}
                spacing={spacing}
                width={plot.width}
                heights={values.map(plot.yOf)}
                latest={pointValue(values.at(-1)!, currencySymbol)}
                describe={index => ({
                  date: pointDate(points[index]!),
                  values: [pointValue(values[index]!, currencySymbol)],
                })}
              />
            )}
          </>
        );
      }}
    </ChartFrame>
  );
}

const toHundredths = (n: number) => Math.round(100 * n) / 100;

/** Each point is a dot, up to so wide; close together they are small enough to leave a line. */
const WIDEST_DOT = 4;

/**
 * Makes three path texts from the same two coordinate functions, so that fill, line and dots
 * coincide.
 */
function Curve({values, spacing, plot}: {values: number[]; spacing: Spacing; plot: Plot}) {
  const {getColor} = useApp();
  // The fill refers to its gradient by id, so each curve needs one of its own.
  const fill = useId();
  const color = getColor('qvBlue');
  // Thousands of points with all their decimals would make a long text.
  const x = (_: number, index: number) => toHundredths(spacing.first + index * spacing.step);
  const y = (value: number) => toHundredths(plot.yOf(value));
  // d3 returns null just for an empty list, hence the `!`.
  const curve = line<number>(x, y)(values)!;
  // The lower edge is fixed at the bottom of the chart; the upper one follows the values.
  const below = area<number>(x, CHART_HEIGHT, y)(values)!;
  // `h0` is a stroke of no length, which the round caps turn into a dot.
  const dots = values.map((value, index) => `M${x(value, index)},${y(value)}h0`).join('');
  // At a step of 3 a dot is 2 wide, from a step of 9 on it stays at 4, and with tiny steps it is
  // hardly wider than the curve.
  const dotWidth = Math.min(WIDEST_DOT, 1 + spacing.step / 3);
  return (
    <Svg width={plot.plotWidth} height={CHART_HEIGHT} style={still.curve}>
      <Defs>
        <LinearGradient id={fill} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={0.25} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Path d={below} fill={`url(#${fill})`} />
      <Path d={curve} fill="none" stroke={color} strokeWidth={1} strokeLinejoin="round" />
      <Path d={dots} fill="none" stroke={color} strokeWidth={dotWidth} strokeLinecap="round" />
    </Svg>
  );
}

/**
 * Touches pass through the drawing. Without the visible overflow the first dot, centred on the
 * left edge, would lose half its width.
 */
const still = StyleSheet.create({
  curve: {position: 'absolute', top: 0, left: 0, overflow: 'visible', pointerEvents: 'none'},
});
