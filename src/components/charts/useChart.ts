import {useCoinFile} from '#/components/coins/useCoinFile';
import {AppConstants} from '#/constants/AppConstants';
import type {CandlePoint, ChartInterval, LinePoint} from '#/types/coins';
import type {ChartSettings} from '#/types/settings';
import {utils} from '#/utils';

type Options = {
  coinId: number;
  currencyName: string;
  chartSettings: ChartSettings;
  /** Of the request that writes the chart's file. */
  chartFetching: boolean;
  chartError: boolean;
};

const intervals: Record<string, ChartInterval | undefined> = AppConstants.chartPeriod2Api;

/** The series of the chosen type and period. Until it has come, the former one stays, marked as `isLoading`. */
export function useChart({coinId, currencyName, chartSettings, chartFetching, chartError}: Options) {
  const {type, period} = chartSettings;
  const interval = intervals[period] ?? 'daily';
  const file = {id: coinId, currency: currencyName, type, interval};
  const {rows, former} = useCoinFile<LinePoint | CandlePoint>({
    name: Object.values(file).join('_'),
    read: () => utils.getCachedChart(file),
    isFetching: chartFetching,
    hasFailed: chartError,
  });
  const series = rows ?? former ?? [];
  const isLoading = !rows || (chartFetching && !rows.length);
  // After a change of the type the former series is of the other kind.
  const isCandles = 'high' in (series[0] ?? {});
  return {
    isLoading,
    line: isCandles ? noPoints : (series as LinePoint[]),
    candles: isCandles ? (series as CandlePoint[]) : noPoints,
  };
}

const noPoints: never[] = [];
