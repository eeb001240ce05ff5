/*
 * Builds the usage reports of a coin's screen: time spent per page, opened exchange sites and
 * requested charts. Pages are known by number, and the name tables turn a number into the reported
 * name. Chart and exchange settings are read from the store at the moment of reporting, so a
 * report carries the settings of that moment and not those of an earlier render.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {reportedCoin} from '#/components/coins/coinActions';
import {AppConstants} from '#/constants/AppConstants';
import {store} from '#/store/store';
import type {CoinItem, ExchangePriceRow} from '#/types/coins';
import {utils} from '#/utils';

/** How reports name the pages of a coin. */
const pageNames = [
  'Coin Alerts',
  'MarketCap Coin Profile',
  'MarketCap Coin Price',
  'Coin News',
  'Coin Selvar',
];
/**
 * Follows the order of pageNames, since one page number indexes both. The checks for pages 0 and 2
 * below rely on that order as well.
 */
const shortNames = ['coin alerts', 'coin profile', 'coin price', 'coin news', 'Coin Selvar'];

/**
 * A number outside the table falls back to the profile: pageName(7) gives the same as pageName(1).
 */
export const pageName = (page: number) => pageNames[page] ?? pageNames[1]!;
export const shortPageName = (page: number) => shortNames[page] ?? shortNames[1]!;

type Coin = Partial<CoinItem>;

/** Reports how long each page of a coin was looked at. */
export function usePageViews(item: Coin, page: number) {
  const isInFront = useIsFocused();
  // Created through an initializer so that one tracker lasts for the life of the screen.
  const [timer] = useState(() => new utils.TimeTracker());
  const cameFrom = useRef(page);

  // An effect event sees the latest item and page without restarting the timing when they change.
  // The page being left comes as an argument, because page already holds the new one when the
  // cleanup runs.
  const report = useEffectEvent((left: number) => {
    const {order, sort_by} = store.getState().app.exchanges_settings;
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {
        Name: pageName(left),
        Language: utils.getLang(),
        'Parent Section': 'Market Cap',
        ShowSummary: utils.isNewsPreviewEnabled(),
        ViewInterval: timer.time(),
        Coin: reportedCoin(item),
        ...(left === 0 && {From: pageName(cameFrom.current)}),
        ...(left === 2 && {PriceSort: sort_by, PriceSortOrder: order ?? ''}),
      },
    });
    // Comes after the report, which still needs the previous origin. Going 1, 0, 2, the report for
    // page 0 names page 1, and only then does 0 become the origin. When the screen merely loses
    // focus, left equals page and the origin stays.
    if (left !== page) cameFrom.current = left;
  });
  useEffect(() => {
    if (!isInFront) return;
    timer.start();
    // Runs on a page change, on loss of focus and on unmounting. A screen that is not in front has
    // started nothing and so reports nothing.
    return () => report(page);
  }, [isInFront, page, timer]);
}

/** Reports that an exchange's website was opened. */
export const reportExchange = ({website}: ExchangePriceRow, coin: Coin) =>
  utils.eventReporter({
    analyticsEvent: 'GoToMarket',
    data: {
      Link: website,
      Language: utils.getLang(),
      Screen: pageName(2),
      Domain: utils.getHostnameFromRegex(website) ?? '',
      Coin: reportedCoin(coin),
    },
  });

const filters: Record<string, string | undefined> = AppConstants.chartFilters2Analytics;
const periods: Record<string, string | undefined> = AppConstants.chartPeriods2Analytics;

/** Reports the chart that was asked for: when a coin has opened, and with each press on what chooses it. */
export function reportChart(item: Coin) {
  // Read at the call, so a press that changes the settings must dispatch the change before it
  // reports.
  const {filter, period, type} = store.getState().app.chart_settings;
  utils.eventReporter({
    analyticsEvent: 'ChartView',
    data: {
      Type: filters[filter] ?? '',
      Period: periods[period] ?? '',
      Layout: type,
      Language: utils.getLang(),
      Screen: pageName(1),
      Coin: reportedCoin(item),
    },
  });
}
