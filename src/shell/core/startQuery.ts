/*
 * Turns saved choices into request parameters, leaving out those with nothing to send.
 */
import type {RootState} from '#/store/store';
import type {StartQuery} from '#/types/init';

/** What start and refresh ask for beside the basics. */
export function startQuery({
  active_sort,
  announcement_seen_list,
  pinned_coins,
}: RootState['app']): StartQuery {
  const currency = active_sort.sort_modal_currency || 'USD';
  // Pins are sorted as text, so [9, 10] and [10, 9] both give "10,9".
  return {
    tickerCurrency: currency,
    ...(announcement_seen_list?.length && {lastAnnouncementId: announcement_seen_list.at(-1)}),
    ...(pinned_coins.length && {
      pinCoinCurrency: currency,
      pinCoinIds: pinned_coins.map(String).sort().join(),
    }),
  };
}
