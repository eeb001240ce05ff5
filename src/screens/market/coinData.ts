import {createContext, use} from 'react';
import {newestRecord} from '#/components/coins/coinFigures';
import {AppConstants} from '#/constants/AppConstants';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {selectors} from '#/store/selectors';
import {alertsCoinsListRequestAction} from '#/store/slices/alerts';
import {
  coinsChartRequestAction,
  coinsExchangePricesRequestAction,
  coinsInfoRequestAction,
} from '#/store/slices/coins';
import type {CoinAlert} from '#/types/alerts';
import type {ChartInterval, ExchangeSortField} from '#/types/coins';
import type {RouteParams} from '#/types/navigation';
import {utils} from '#/utils';

type RouteCoin = RouteParams['CoinInfoScreen']['item'];

const intervals: Record<string, ChartInterval | undefined> = AppConstants.chartPeriod2Api;

/** What the screen of a coin shows, and how far it is loaded. Several of them can lie over each other. */
export function useCoinData(item: RouteCoin, {wantsExchanges}: {wantsExchanges: boolean}) {
  const {id} = item;
  const dispatch = useAppDispatch();
  const currency = useAppSelector(({app}) => app.active_sort.sort_modal_currency);
  const chartSettings = useAppSelector(({app}) => app.chart_settings);
  const exchangesSettings = useAppSelector(({app}) => app.exchanges_settings);
  const loaded = useAppSelector(({coins}) => coins.info_payload[id]);
  const canAsk = useCanAsk();

  const {type, period} = chartSettings;
  const interval = intervals[period] ?? 'daily';
  const {order, sort_by} = exchangesSettings;
  const exchangesRequest = coinsExchangePricesRequestAction({
    coin_id: id,
    currency,
    sortDir: order ?? 'asc',
    sortBy: sort_by as ExchangeSortField,
  });

  const chart = useNeeded(coinsChartRequestAction({id, type, currency, interval}), canAsk);
  const info = useNeeded(coinsInfoRequestAction({ids: [id], currency}), canAsk);
  const exchanges = useNeeded(wantsExchanges ? exchangesRequest : null, canAsk);

  return {
    /** As the opener handed it over. */
    item,
    /** What the opener handed over is never replaced by something older. */
    coin: newestRecord<RouteCoin>([loaded, item], currency),
    chartSettings,
    exchangesSettings,
    chart,
    info,
    exchanges,
    canAsk,
    getAllData() {
      dispatch(alertsCoinsListRequestAction());
      chart.ask();
      info.ask();
    },
  };
}

const noAlerts: CoinAlert[] = [];

/** The prices of the coin's active alerts, in the shown currency. An alert on a change is no price. */
export function useAlertLevels(id: number) {
  const rates = useAppSelector(selectors.rates);
  const currency = useAppSelector(({app}) => app.active_sort.sort_modal_currency);
  const alerts = useAppSelector(state => state.alerts.by_coin_payload[id]) ?? noAlerts;
  const notifs = alerts.map(alert => ({...alert, aboveDx: 0, belowDx: 0}));
  return utils.getCoinNotifValues({notifs, sortModalCurrency: currency}, rates);
}

/** For the pages of the screen. */
export const CoinDataContext = createContext<ReturnType<typeof useCoinData> | null>(null);
export const useShownCoin = () => use(CoinDataContext)!;
