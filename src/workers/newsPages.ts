import type {NewsItem, NewsListItem, NewsPage} from '#/types/news';
import {keepUnchanged} from './keepUnchanged';
import {recordsOf} from './recordOf';

type Page = Partial<NewsPage>;

/** A field that the server leaves open may come as null; without it, what reads the entry takes its own default. */
const withoutGaps = (item: NewsListItem) =>
  Object.values(item).includes(null)
    ? (Object.fromEntries(Object.entries(item).filter(([, value]) => value !== null)) as NewsListItem)
    : item;

/** The entries of an answered page, without the damaged ones. */
export const entriesOf = ({items}: Page) => recordsOf(items).map(withoutGaps);

export const isArticle = (item: NewsListItem): item is NewsItem => !item.type;

/** What tells two entries apart: advertisements may share their ids with articles. */
const keyOf = (item: NewsListItem) => (item.type === 'advertising' ? `ad ${item.placeId}` : item.id);

const noPage = {page: 1, more: false, total: 0};

/**
 * The held list with one more page: the first page replaces what is held, later ones append what is new. Of the held
 * entries only `kept` stay, since polls and advertisements are placed anew in the longer list.
 */
export function withNewsPage(
  held: Page | undefined,
  answer: Page,
  isFirst: boolean,
  kept: (item: NewsListItem) => boolean = isArticle,
): NewsPage {
  const items = entriesOf(answer);
  if (isFirst || !held?.items) {
    return {...noPage, ...answer, items: keepUnchanged(held?.items, items)};
  }
  const before = held.items.filter(kept);
  const known = new Set(before.map(keyOf));
  const added = items.filter(item => kept(item) && !known.has(keyOf(item)) && known.add(keyOf(item)));
  return {...noPage, ...answer, items: [...before, ...added]};
}
