/*
 * Sends the portfolio tab's analytics. The sort, summary, portfolio and delete events go through
 * one helper that adds the app language, while the tab's view is handed to useScreenView with the
 * active portfolio's sort settings. Stored sort and period keys are turned into analytics names by
 * two lookup tables on the way.
 */
import {reportedCoin} from '#/components/coins/coinActions';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import type {CoinItem} from '#/types/coins';
import type {FolioSort} from '#/types/folio';
import {utils} from '#/utils';

/**
 * Typed with undefined so that a key without an analytics name has to be handled: the callers send
 * '' then.
 */
const sorts: Record<string, string | undefined> = AppConstants.folioSortOptions2Analytics;
const periods: Record<string, string | undefined> = AppConstants.sortPeriods2Analytics;

/**
 * Language is spread in last, so it wins over a Language given in data.
 */
const report = (analyticsEvent: string, data: Record<string, string>) =>
  utils.eventReporter({analyticsEvent, data: {...data, Language: utils.getLang()}});

/** Reports how long the tab was looked at. */
export function useFolioView() {
  const sort = useAppSelector(state => selectors.folioSort(state, state.app.folio_active_id));
  // One setting feeds both currency fields of the view.
  const currency = sort.sort_modal_currency;
  useScreenView({
    Name: 'Trevano',
    SortType: sorts[sort.sort_modal_sort] ?? '',
    ProfitPeriod: periods[sort.sort_modal_period] ?? '',
    SortOrder: sort.order,
    BalanceLabelCurrency: currency,
    ProfitCurrency: currency,
    ProfitUnit: 'percent|currency',
  });
}

export const reportSort = ({sort_modal_sort, order}: FolioSort) =>
  report('Sort', {SortType: sorts[sort_modal_sort] ?? '', SortOrder: order, Screen: 'Trevano'});

export const reportSummary = (isCollapsed: boolean) =>
  report('TrevanoSummaryView', {Action: isCollapsed ? 'Minimize' : 'Maximize'});

export const reportFolioAction = (Action: 'Add' | 'Edit name' | 'Clear list' | 'Make the main' | 'Remove') =>
  report('TervanoAction', {Action, Result: 'Apply'});

export const reportDelete = (Type: 'Tap' | 'Apply', coin: Partial<CoinItem>) =>
  report('CoinAction', {Type, Action: 'Delete', Screen: 'Trevano', Coin: reportedCoin(coin)});
