/*
 * Shows the line and candle charts with made-up prices, including the awkward cases: tiny prices,
 * few points, equal prices, a single candle, no points and loading. The samples are computed once
 * from sine waves and a fixed start, so they look the same at each run. Pages puts two charts on a
 * pager, while Buttons keeps chart settings of its own that change no chart on the page.
 */
import {useRef, useState} from 'react';
import {View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import {CandleChartWrapper} from '#/components/charts/CandleChartWrapper';
import {ChartFilter} from '#/components/charts/ChartFilter';
import {ChartPeriods} from '#/components/charts/ChartPeriods';
import {LineChartWrapper} from '#/components/charts/LineChartWrapper';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {QVText} from '#/components/text/QVText';
import type {CandlePoint, LinePoint} from '#/types/coins';
import type {ChartSettings} from '#/types/settings';
import {Section} from './Section';

/**
 * In seconds, as are all timestamps below.
 */
const HOUR = 3600;
const START = 1_700_000_000;

/** A price that wanders around `middle` by a tenth. */
const price = (middle: number, index: number) =>
  middle * (1 + 0.06 * Math.sin(index / 9) + 0.04 * Math.sin(index / 2.3));

/**
 * The index is scaled so that each series crosses about the same 120 steps of the curve, however
 * many points it has. With 2000 points the last one stands at 119.94, with 8 points at 105.
 */
const linePoints = (count: number, middle: number): LinePoint[] =>
  Array.from({length: count}, (_, index) => ({
    timestamp: START + index * HOUR,
    price: price(middle, (120 * index) / count),
    MarketCap: price(1.9e12, index),
    Volume24h: price(4e10, index / 2),
  }));

const candlePoints = (count: number, middle: number): CandlePoint[] =>
  Array.from({length: count}, (_, index) => {
    // Each candle closes at the price where the next one opens, so the row has no jumps.
    const [open, close] = [price(middle, index), price(middle, index + 1)];
    // A hundredth of the middle price, 974.2 for 97,420. It keeps high above and low below the
    // body, even if open and close should be equal.
    const reach = 0.01 * middle;
    return {
      timestamp: START + index * HOUR,
      open,
      close,
      high: Math.max(open, close) + reach,
      low: Math.min(open, close) - reach,
    };
  });

const byPrice = {filter: 'chart_filter_price'};
const long = linePoints(2000, 97_420);
const tiny = linePoints(120, 0.000000014);
const few = linePoints(8, 212);
/**
 * Only the price is levelled. The chart then has no height between its lowest and highest value to
 * scale by.
 */
const equal = few.map(point => ({...point, price: 1}));
const candles = candlePoints(40, 97_420);
const oneCandle = candlePoints(1, 0.94);
/**
 * These prices and the alert below lie between 87,678 and 107,162, the limits of a tenth around
 * 97,420, so they fall in the range of the long line.
 */
const transactions = [
  {sale: false, price: 92_000},
  {sale: true, price: 103_000},
];
const alerts = [98_000];
/**
 * `as const` keeps the width as the literal '100%'. As a plain string it wouldn't fit the type of
 * a style.
 */
const wide = {width: '100%', marginVertical: 8} as const;

function Buttons() {
  const [settings, setSettings] = useState<ChartSettings>({
    type: 'line',
    collapsed: false,
    period: 'chart_period_24h',
    filter: 'chart_filter_price',
  });
  // The type that the next press switches to, not the present one. The filter is disabled while
  // candles are chosen.
  const type = settings.type === 'line' ? 'candle' : 'line';
  return (
    <View style={{width: '100%'}}>
      <ChartPeriods chartSettings={settings} onChangePeriod={period => setSettings({...settings, period})} />
      <ChartFilter
        chartSettings={settings}
        disabled={settings.type !== 'line'}
        onChangeFilter={filter => setSettings({...settings, filter})}
        onChangeType={() => setSettings({...settings, type})}
      />
    </View>
  );
}

/**
 * The order has to agree with renderPage, where index 0 is the line and any other index the
 * candles.
 */
const pages = ['line', 'candles'];
const renderPage = (index: number) =>
  index ? (
    <CandleChartWrapper chartData={candles} chartFetching={false} currencySymbol="$" style={wide} />
  ) : (
    <LineChartWrapper
      chartData={long}
      chartSettings={byPrice}
      chartFetching={false}
      currencySymbol="$"
      coinAlertValues={alerts}
      transactionValues={transactions}
      style={wide}
    />
  );

/** Charts lie on pages that turn by swipe. */
function Pages() {
  const pager = useRef<PagerHandle>(null);
  const position = useSharedValue(0);
  // Follows what the pager reports through onPageChange; a press on the text only asks the pager
  // to turn. `1 - page` swaps 0 and 1 and so works for exactly two pages.
  const [page, setPage] = useState(0);
  return (
    <View style={{width: '100%', height: 280}}>
      <Pager ref={pager} keys={pages} renderPage={renderPage} position={position} onPageChange={setPage} />
      <QVText onPress={() => pager.current?.goToPage(1 - page)}>{`Page ${page}`}</QVText>
    </View>
  );
}

/**
 * The samples without a currencySymbol also show the charts with that prop left out.
 */
export const Charts = () => (
  <>
    <Section title="Line and candles">
      <Pages />
    </Section>
    <Section title="Buttons">
      <Buttons />
    </Section>
    <Section title="Tiny, few and equal prices">
      <LineChartWrapper chartData={tiny} chartSettings={byPrice} chartFetching={false} style={wide} />
      <LineChartWrapper chartData={few} chartSettings={byPrice} chartFetching={false} style={wide} />
      <LineChartWrapper chartData={equal} chartSettings={byPrice} chartFetching={false} style={wide} />
    </Section>
    <Section title="One candle, no points, loading">
      <CandleChartWrapper chartData={oneCandle} chartFetching={false} currencySymbol="€" style={wide} />
      <LineChartWrapper chartData={[]} chartSettings={byPrice} chartFetching={false} style={wide} />
      <LineChartWrapper chartData={few} chartSettings={byPrice} chartFetching style={wide} />
    </Section>
  </>
);
