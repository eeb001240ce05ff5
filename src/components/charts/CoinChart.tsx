/*
 * Puts together a coin's chart and its controls. The settings come from outside and go to the
 * buttons and the chart alike; a press only calls back, and the change arrives as new props.
 * useChart turns the request's props into a line series, candles and one loading flag, and the
 * type decides which of the two charts is mounted.
 */
import {View} from 'react-native';
import type {ChartSettings} from '#/types/settings';
import {CandleChartWrapper} from './CandleChartWrapper';
import {ChartFilter} from './ChartFilter';
import type {TransactionValue} from './ChartMarkers';
import {ChartPeriods} from './ChartPeriods';
import {LineChartWrapper} from './LineChartWrapper';
import {useChart} from './useChart';

export type CoinChartProps = {
  coinId: number;
  currencyName: string;
  currencySymbol: string;
  chartSettings: ChartSettings;
  /** The request that writes the chart's file is under way, or has failed. */
  chartFetching: boolean;
  chartError: boolean;
  coinAlertValues?: number[];
  transactionValues?: TransactionValue[];
  onChangePeriod: (period: string) => void;
  onChangeFilter: (filter: string) => void;
  onChangeType: () => void;
};

/** A coin's chart between the buttons that choose its period, its values and its kind. */
export function CoinChart({
  currencySymbol,
  coinAlertValues,
  transactionValues,
  onChangePeriod,
  onChangeFilter,
  onChangeType,
  ...request
}: CoinChartProps) {
  // request holds what the names above left over: coin, currency name, settings and the two states
  // of the request, which is just what useChart gets.
  const {chartSettings} = request;
  const {line, candles, isLoading} = useChart(request);
  // Both charts get isLoading from useChart under the name chartFetching, not the prop of that
  // name.
  const shared = {
    chartFetching: isLoading,
    currencySymbol,
    style: {marginHorizontal: 16, marginVertical: 16},
  };
  return (
    <View>
      <ChartPeriods chartSettings={chartSettings} onChangePeriod={onChangePeriod} />
      {chartSettings.type === 'line' ? (
        <LineChartWrapper
          chartData={line}
          chartSettings={chartSettings}
          coinAlertValues={coinAlertValues}
          transactionValues={transactionValues}
          {...shared}
        />
      ) : (
        <CandleChartWrapper chartData={candles} {...shared} />
      )}
      <ChartFilter
        chartSettings={chartSettings}
        disabled={chartSettings.type !== 'line'}
        onChangeFilter={onChangeFilter}
        onChangeType={onChangeType}
      />
    </View>
  );
}
