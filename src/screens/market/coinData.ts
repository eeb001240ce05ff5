import {createContext, use} from 'react';
import {changeField, newestRecord} from '#/components/coins/coinFigures';
import {useCanAsk, useNeeded} from '#/store/useNeeded';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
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

/** The coin's record that is shown: what the opener handed over is never replaced by something older. */
export function useShownCoin(item: RouteCoin) {
  const currency = useAppSelector(({app}) => app.active_sort.sort_modal_currency);
  const loaded = useAppSelector(({coins}) => coins.info_payload[item.id]);
  const listed = useAppSelector(({coins}) => coins.coins_list_payload.items?.find(({id}) => id === item.id));
  return newestRecord<RouteCoin>([item, listed, loaded], currency);
}

/** What the screen of a coin shows, and how far it is loaded. Several of them can lie over each other. */
export function useCoinData(item: RouteCoin, {wantsExchanges}: {wantsExchanges: boolean}) {
  const {id} = item;
  const sort = useAppSelector(({app}) => app.active_sort);
  const chartSettings = useAppSelector(({app}) => app.chart_settings);
  const exchangesSettings = useAppSelector(({app}) => app.exchanges_settings);
  const currency = sort.sort_modal_currency;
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

  const chart = useNeeded(coinsChartRequestAction({id, type, currency, interval}), canAsk, {ages: true});
  const info = useNeeded(coinsInfoRequestAction({ids: [id], currency}), canAsk, {ages: true});
  const exchanges = useNeeded(wantsExchanges ? exchangesRequest : null, canAsk, {ages: true});

  return {
    /** As the opener handed it over. */
    item,
    coin: useShownCoin(item),
    dynamicFilter: changeField(sort),
    chartSettings,
    exchangesSettings,
    chart,
    info,
    exchanges,
    canAsk,
    getAllData: () => [chart, info].forEach(({ask}) => ask()),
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
export const useCoin = () => use(CoinDataContext)!;
