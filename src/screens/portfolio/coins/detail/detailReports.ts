/*
 * Sends the usage reports of the coin screen: page views with their duration, chart views,
 * sorting, and taps and confirmations of deletions. They all go through report, which adds the
 * language. The two hooks use effect events, so a report reads the latest props while only the
 * listed dependencies decide when it is sent.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {reportedCoin} from '#/components/coins/coinActions';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import type {FolioTransaction} from '#/types/folio';
import type {ChartSettings} from '#/types/settings';
import {utils} from '#/utils';

type Coin = Partial<CoinItem>;

const report = (analyticsEvent: string, data: Record<string, string | number | boolean>) =>
  utils.eventReporter({analyticsEvent, data: {...data, Language: utils.getLang()}});

/**
 * The position is the page number of the tabs, so the order must match theirs. An unknown number
 * falls back to index 1: pageName(7) gives 'Coin Profile'.
 */
const pageNames = ['Coin Alerts', 'Coin Profile', 'Coin Transactions', 'Coin News', 'Coin Selvar'];
const TRANSACTIONS = 2;

/** How reports name the pages of a portfolio's coin. */
export const pageName = (page: number) => pageNames[page] ?? pageNames[1];

const sorts: Record<string, string | undefined> = AppConstants.folioPurchaseSort2Analytics;
/**
 * Reads the store at the moment of the call, so a sort dispatched just before is already included.
 */
const sortData = () => {
  const {order, sort_by} = store.getState().app.purchases_sort;
  return {SortOrder: order ?? '', SortType: sorts[sort_by] ?? ''};
};
export const reportSort = () => report('Sort', {...sortData(), Screen: pageNames[TRANSACTIONS]});

/** Reports how long each page was looked at. */
export function usePageViews(coin: Coin, page: number, from: string) {
  const isInFront = useIsFocused();
  const [timer] = useState(() => new utils.TimeTracker());
  // The page left is passed in, because by the time of the cleanup the page prop is already the
  // new one.
  const leave = useEffectEvent((left: number) =>
    report('ScreenView', {
      Name: pageName(left),
      'Parent Section': 'Trevano',
      From: from,
      ShowSummary: utils.isNewsPreviewEnabled(),
      ViewInterval: timer.time(),
      Coin: reportedCoin(coin),
      ...(left === TRANSACTIONS && sortData()),
    }),
  );
  useEffect(() => {
    if (!isInFront) return;
    timer.start();
    // Runs on a page change, on losing focus and on unmounting. Going from page 1 to 2 reports
    // page 1 first, and only then does the next run start the timer for page 2; the reverse order
    // would lose the time.
    return () => leave(page);
  }, [isInFront, page, timer]);
}

const filters: Record<string, string | undefined> = AppConstants.chartFilters2Analytics;
const periods: Record<string, string | undefined> = AppConstants.chartPeriods2Analytics;

/** Reports the chart that is looked at: when the screen has opened, and when it shows something else or is hidden. */
export function useChartViews(coin: Coin) {
  const settings = useAppSelector(({app}) => app.chart_settings);
  const known = useRef<ChartSettings>(undefined);
  const isInFront = useIsFocused();
  const tell = useEffectEvent(() => {
    const before = known.current;
    // Stored before any return, so a change that is not reported still becomes the basis of the
    // next comparison.
    known.current = settings;
    // Another type may bring another period with it.
    if (!isInFront || (before && before.type !== settings.type)) return;
    const Coin = reportedCoin(coin);
    const {filter, period, type, collapsed} = settings;
    // Only the step from open to collapsed counts as hiding; opening the chart again is reported
    // as a view.
    if (before && collapsed && !before.collapsed) return report('ChartHide', {Coin});
    report('ChartView', {
      Period: periods[period] ?? '',
      Type: filters[filter] ?? '',
      Layout: type,
      Screen: pageNames[1],
      Coin,
    });
  });
  const {filter, period, type, collapsed} = settings;
  // Lists the single fields, so a new settings object with equal values reports nothing. Focus is
  // not listed either: coming back to the screen sends no new chart view. `void` keeps the effect
  // from returning a value.
  useEffect(() => void tell(), [filter, period, type, collapsed]);
}

type CoinAction = {Type: 'Tap' | 'Apply'; Action: 'ViewPurchases' | 'Delete'; Screen: string};
export const reportCoinAction = (coin: Coin, action: CoinAction) =>
  report('CoinAction', {...action, Coin: reportedCoin(coin)});

export const reportDeletion = (coin: Coin, Type: 'Tap' | 'Apply', {currency}: FolioTransaction) =>
  report('PurchaseAction', {
    Type,
    Action: 'Delete',
    Currency: currency,
    Screen: pageNames[TRANSACTIONS],
    Coin: reportedCoin(coin),
  });
