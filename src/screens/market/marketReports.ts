import {useEffect, useEffectEvent} from 'react';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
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

/** Whether the last search of a visit has found coins, if there was one. */
export type SearchResults = 'true' | 'false' | 'none';

/** Reports a visit of the search when it ends, with the coins that were opened from there. */
export function useSearchView(Results: SearchResults) {
  const report = useEffectEvent((ViewInterval: number) =>
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {
        Results,
        Name: 'Search',
        Language: utils.getLang(),
        SearchOption: 'name',
        SearchType: 'currencies',
        ViewInterval,
      },
    }),
  );
  useEffect(() => {
    const since = Date.now();
    return () => report(Date.now() - since);
  }, []);
}
