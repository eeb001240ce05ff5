import type {NewsItem, NewsListItem, PollCard} from '#/types/news';

/** What a news list draws. Advertisements have no place in it. */
export type ShownItem = NewsItem | PollCard;

export const shownItems = (items: NewsListItem[] = []) =>
  items.filter((item): item is ShownItem => item.type !== 'advertising');

/** One poll can stand at several places. */
export const keyOf = (item: ShownItem) => (item.type === 'poll' ? item.placeId : String(item.id));

/** Short messages of people, which are read where they were written. */
const MESSAGES = {rubric: 13, sourceId: 56, rubricName: 'Twitter'};

export const isMessageList = (rubric?: number) => rubric === MESSAGES.rubric;

export const isReadOutside = ({sourceId, rubricNameEn}: NewsItem, rubric?: number) =>
  isMessageList(rubric) || sourceId === MESSAGES.sourceId || rubricNameEn === MESSAGES.rubricName;

export const isLargeCard = (
  item: ShownItem,
  {isNewsTab, noPictures}: Record<'isNewsTab' | 'noPictures', boolean>,
) => item.type === 'poll' || (Boolean(item.inMain) && isNewsTab && !noPictures);

type EmptyList = {
  /** It isn't the page beside the shown one. */
  isFocused: boolean;
  fetching: boolean;
  showFetching: boolean;
  connected: boolean;
  error: boolean;
  renderEmpty: boolean;
  hasEmptyComponent: boolean;
  hasNoNews: boolean;
};

/** What stands in the place of a list without rows. */
export function emptyState(list: EmptyList) {
  const isLoading = list.fetching && list.showFetching;
  if (isLoading) return 'skeleton';
  // This view also opens a dialog, which nobody wants for a list that isn't in sight.
  if (!list.connected) return list.isFocused ? 'connection' : 'blank';
  if (list.error) return 'server';
  if (!list.renderEmpty) return 'nothing';
  if (list.hasEmptyComponent) return 'own';
  return list.hasNoNews && !list.fetching ? 'noNews' : 'blank';
}

type ListEnd = Record<'hasFooter' | 'noPagination' | 'padFooter' | 'error' | 'connected', boolean>;

/** What stands below the last row. */
export function footerState({hasFooter, noPagination, padFooter, error, connected}: ListEnd) {
  if (!hasFooter && noPagination) return 'none';
  if (padFooter && !error && connected) return 'space';
  return connected ? 'loader' : 'connection';
}
