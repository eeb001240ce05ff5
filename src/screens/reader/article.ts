import type {RouteParams} from '#/types/navigation';
import type {FullNewsItem} from '#/types/news';
import {soundArticle} from '#/workers/checks/soundNews';

type Opened = Pick<RouteParams['ReadNewsScreen'], 'item' | 'wasNotification' | 'NotifyMarker'>;

/** An article as the reader shows it: how many are related to it only the tapped card tells. */
export type ReadArticle = FullNewsItem & {relatedCount: number; numberComments: number; hideContent: boolean};

export const prepareArticle = (file: FullNewsItem, {item}: Opened): ReadArticle => ({
  // Downloaded files are as the server sent them, which writes null for what an article doesn't have.
  ...soundArticle(file),
  content: file.content ?? '',
  hideContent: item?.hideContent ?? file.hideContent ?? false,
  relatedCount: item?.relatedCount ?? 0,
  numberComments: Math.max(item?.numberComments ?? 0, file.numberComments ?? 0),
});

/** Whether the server is asked for an article. One that was pushed may have changed since its file was written. */
export const mustAsk = (hasFile: boolean, {item, wasNotification, NotifyMarker}: Opened) =>
  !hasFile || Boolean(NotifyMarker || wasNotification) || (item?.relatedCount ?? null) === null;

/** Whether the reader shows the text itself, and not the page of its source. */
export function isParsed({link, hasContent, hideContent}: Partial<FullNewsItem>, isSignedIn: boolean) {
  if (link && !hasContent) return false;
  return !hideContent || isSignedIn;
}
