/*
 * Puts the collapsible chart above the figures of the holding, all read from the context of the
 * coin screen. Alerts come from the store and transactions from the context; both are turned into
 * values in the display currency so that they can be marked on the chart. Folding the chart is
 * saved in the store's chart settings, not in this component.
 */
import {ScrollView, View} from 'react-native';
import {CoinChart} from '#/components/charts/CoinChart';
import {useChartChoice} from '#/components/coins/chartChoice';
import {FadeLine} from '#/components/layout/FadeLine';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {coinsChartSettingsAction} from '#/store/slices/app';
import type {CoinAlert} from '#/types/alerts';
import {utils} from '#/utils';
import {useDetail} from './coinDetail';
import {CollapsibleChart} from './CollapsibleChart';
import {FolioCoinInfo} from './FolioCoinInfo';

/**
 * Stands in for a coin that has no entry in by_coin_payload, so the map below always has a list to
 * walk.
 */
const noAlerts: CoinAlert[] = [];

/** The page with the chart of the coin, and what the holding has come to. */
export function FolioTabDetails() {
  const {item, coin, figures, purchases, currency, currencySymbol, rates, chart} = useDetail();
  const dispatch = useAppDispatch();
  const choice = useChartChoice(chart);
  // The fallback stays outside the selector, which returns just what the store holds.
  const alerts = useAppSelector(state => state.alerts.by_coin_payload[item.id]) ?? noAlerts;
  // An alert on a change is no price.
  const notifs = alerts.map(alert => ({...alert, aboveDx: 0, belowDx: 0}));
  // Each transaction keeps the currency it was made in, so its price is converted first: a buy in
  // BTC has to be marked at its USD price on a USD chart.
  return (
    <View style={{flex: 1}}>
      <FadeLine height={8} />
      <ScrollView contentContainerStyle={{paddingBottom: 32}}>
        <CollapsibleChart
          collapsed={choice.chartSettings.collapsed}
          onChartCollapsed={collapsed => dispatch(coinsChartSettingsAction({collapsed}))}
        >
          <CoinChart
            {...choice}
            coinId={item.id}
            currencyName={currency}
            currencySymbol={currencySymbol}
            chartFetching={chart.isLoading}
            chartError={chart.hasFailed}
            coinAlertValues={utils.getCoinNotifValues({notifs, sortModalCurrency: currency}, rates)}
            transactionValues={purchases.map(({sale, price, currency: fromCurrency}) => ({
              sale,
              price: utils.convertCurrency({value: price, fromCurrency, toCurrency: currency}, rates),
            }))}
          />
        </CollapsibleChart>
        <FolioCoinInfo
          data={{...figures, description: coin.description}}
          currencySymbol={currencySymbol}
          lastUpdated={coin.lastUpdated}
        />
      </ScrollView>
    </View>
  );
}
