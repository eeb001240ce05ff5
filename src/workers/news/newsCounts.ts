import isEqual from 'fast-deep-equal';
import type {NewsItem} from '#/types/news';

type ById<T> = Record<number, T>;

/** The comment counts of articles and of those that they are related to; 0 tells nothing. */
export const commentCounts = (articles: NewsItem[]): ById<number> =>
  Object.assign(
    {},
    ...articles.map(({id, numberComments, related}) => ({
      ...(numberComments ? {[id]: numberComments} : {}),
      ...(related?.length ? commentCounts(related) : {}),
    })),
  );

/**
 * Those of the answered counts that the app must take over. An answer that is no newer than the last one only fills
 * the gaps: what the user did meanwhile is already counted.
 */
export const newCounts = <T>(answered: ById<T>, held: ById<T>, isNewer: boolean): ById<T> =>
  Object.fromEntries(
    Object.entries(answered).filter(
      ([id, counts]) => !(id in held) || (isNewer && !isEqual(held[Number(id)], counts)),
    ),
  );
