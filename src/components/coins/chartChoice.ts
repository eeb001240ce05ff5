import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {coinsChartSettingsAction} from '#/store/slices/app';
import type {ChartSettings} from '#/types/settings';

const SHORTEST_LINE = 'chart_period_1h';
const SHORTEST_CANDLES = 'chart_period_24h';

/** The other kind of chart, in one change: candles know no period of an hour. */
export function otherChart({type, period}: ChartSettings): Partial<ChartSettings> {
  if (type === 'candle') return {type: 'line'};
  return {type: 'candle', ...(period === SHORTEST_LINE && {period: SHORTEST_CANDLES})};
}

/**
 * The chart's settings, which all screens of coins share, and what changes them. The chosen period, tapped again, asks for
 * a chart that has failed.
 */
export function useChartChoice({hasFailed, ask}: {hasFailed: boolean; ask: () => void}) {
  const dispatch = useAppDispatch();
  const chartSettings = useAppSelector(({app}) => app.chart_settings);
  const change = (settings: Partial<ChartSettings>) => void dispatch(coinsChartSettingsAction(settings));
  return {
    chartSettings,
    onChangeType: () => change(otherChart(chartSettings)),
    onChangePeriod: (period: string) => {
      if (hasFailed && period === chartSettings.period) ask();
      else change({period});
    },
    onChangeFilter: (filter: string) => change({filter}),
  };
}
