import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks';
import type {MarketSort} from '#/types/settings';
import {utils} from '#/utils';

const names: Record<string, string | undefined> = {
  ...AppConstants.sortPeriods2Analytics,
  ...AppConstants.marketCapSortOptions2Analytics,
};
/** How reports name a period or a sort. */
const nameOf = (option: string) => names[option] ?? '';

/** Reports a picked period or sort. */
export const reportSort = (value: string, {order}: MarketSort) =>
  utils.eventReporter({
    analyticsEvent: 'Sort',
    data: {
      SortType: nameOf(value),
      SortOrder: order,
      Language: utils.getLang(),
      Screen: 'MarketCap',
    },
  });

/** Reports how long the market was looked at. */
export function useMarketView() {
  const sort = useAppSelector(({app}) => app.active_sort);
  useScreenView({
    Name: 'MarketCap',
    Layout: 'Single',
    Period: nameOf(sort.sort_modal_period),
    SortType: nameOf(sort.sort_modal_sort),
    SortOrder: sort.order,
    Currency: sort.sort_modal_currency,
  });
}
