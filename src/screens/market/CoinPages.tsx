/*
 * Defines the pages of the coin screen and the order in which they are numbered. Each page takes
 * the coin from `useShownCoin` and passes it to the component that draws it, adding requests and
 * reports where the user can change something. `renderPage` turns an index into a page, and
 * `pageKeys` is the source of those indexes.
 */
import {CoinTabDescription} from '#/components/charts/CoinTabDescription';
import {useChartChoice} from '#/components/coins/chartChoice';
import {CoinTabAlerts} from '#/components/coins/CoinTabAlerts';
import {CoinTabNews} from '#/components/coins/CoinTabNews';
import {CoinTabPrices} from '#/components/coins/CoinTabPrices';
import {CoinTabSelvar} from '#/components/coins/CoinTabSelvar';
import {useCoinFigures} from '#/components/coins/useCoinFigures';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {coinsExchangesSettingsAction} from '#/store/slices/app';
import {coinsExchangeClickRequestAction} from '#/store/slices/coins';
import {useAlertLevels, useShownCoin} from './coinData';
import {reportChart, reportExchange} from './coinReports';

// Each page reads what it shows by itself: so the pager draws none anew because another one has loaded.

function AlertsPage() {
  const {item, canAsk} = useShownCoin();
  return <CoinTabAlerts coinId={item.id} canAsk={canAsk} />;
}

/**
 * The chart and its levels follow `coin`, while the reports name `item`, the coin as it was
 * opened.
 */
function ChartPage() {
  const {item, coin, chart} = useShownCoin();
  const {currencyName, currencySymbol} = useCoinFigures();
  const {chartSettings, onChangeType, onChangePeriod, onChangeFilter} = useChartChoice(chart);
  // Wraps a handler so that the chart is reported after each choice. The generic tuple keeps the
  // arguments of the wrapped handler, so one wrapper fits all three.
  const reported =
    <Asked extends unknown[]>(change: (...asked: Asked) => void) =>
    (...asked: Asked) => {
      // The change comes first, so the report is made after the choice has been passed on.
      change(...asked);
      reportChart(item);
    };
  // `useAlertLevels` is a hook although it stands among the props; an early return above this line
  // would break the order of hooks.
  return (
    <CoinTabDescription
      coinId={coin.id}
      infoPayload={coin}
      currencyName={currencyName}
      currencySymbol={currencySymbol}
      chartFetching={chart.isLoading}
      chartError={chart.hasFailed}
      coinAlertValues={useAlertLevels(coin.id)}
      chartSettings={chartSettings}
      onChangeType={reported(onChangeType)}
      onChangePeriod={reported(onChangePeriod)}
      onChangeFilter={reported(onChangeFilter)}
    />
  );
}

function PricesPage() {
  const dispatch = useAppDispatch();
  // Renamed because the click handler below receives an `item` of its own, the exchange's entry.
  const {item: opened, coin, exchanges, exchangesSettings} = useShownCoin();
  const {currencyName, currencySymbol} = useCoinFigures();
  return (
    <CoinTabPrices
      coinId={coin.id}
      symbol={coin.symbol ?? ''}
      currencyName={currencyName}
      currencySymbol={currencySymbol}
      exchangesSettings={exchangesSettings}
      exchangeFetching={exchanges.isLoading}
      exchangeError={exchanges.hasFailed}
      onReload={exchanges.ask}
      onExchangeSort={({data: {value, order}}) =>
        dispatch(coinsExchangesSettingsAction({sort_by: value, order}))
      }
      onExchangeClick={({coin_id, exchange_id, item}) => {
        // The request needs only the two ids; the report takes the clicked entry together with the
        // opened coin.
        dispatch(coinsExchangeClickRequestAction({coin_id, exchange_id}));
        reportExchange(item, opened);
      }}
    />
  );
}

function NewsPage() {
  const {item, canAsk} = useShownCoin();
  return <CoinTabNews coinId={item.id} canAsk={canAsk} />;
}

function PostsPage() {
  const {item, canAsk} = useShownCoin();
  return <CoinTabSelvar coinId={item.id} canAsk={canAsk} />;
}

/**
 * The order of the keys is the order of the pages: alerts 0, chart 1, prices 2, news 3, posts 4.
 * Moving an entry changes these numbers.
 */
const pages = {
  alerts: AlertsPage,
  chart: ChartPage,
  prices: PricesPage,
  news: NewsPage,
  posts: PostsPage,
};

/**
 * The screen gives these keys to `CoinTabs` along with `coinInfoTabs`, so a change here concerns
 * that list too.
 */
export const pageKeys = Object.keys(pages) as (keyof typeof pages)[];
/**
 * Looked up rather than written as a number, so it follows when the pages are reordered.
 */
export const CHART_PAGE = pageKeys.indexOf('chart');
export const PRICES_PAGE = pageKeys.indexOf('prices');

/**
 * Expects an index from 0 to 4; beyond that there is no component and drawing fails. As a function
 * of the module it stays the same between renders.
 */
export function renderPage(index: number) {
  const Page = pages[pageKeys[index]!];
  return <Page />;
}
