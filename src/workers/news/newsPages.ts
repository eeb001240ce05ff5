import type {NewsListItem, NewsPage} from '#/types/news';
import {utils} from '#/utils';
import {entriesOf} from '../checks/soundNews';
import {joinPages} from '../pages';

type Page = Partial<NewsPage>;

/** What tells two entries apart: cards may share their ids with articles. */
const keyOf = (item: NewsListItem) => {
  if (item.type === 'advertising') return `ad ${item.placeId}`;
  return item.type === 'poll' ? `poll ${item.id}` : item.id;
};

const noPage = {page: 1, more: false, total: 0};

/**
 * The held list with one more page. In a longer list only the `kept` entries stand, since polls and advertisements are
 * placed anew there.
 */
export function withNewsPage(
  held: Page | undefined,
  answer: Page,
  page = 1,
  kept: (item: NewsListItem) => boolean = utils.isArticle,
): NewsPage {
  const items = entriesOf(answer);
  const joined =
    page > 1 && held?.items
      ? joinPages(held.items.filter(kept), items.filter(kept), page, {keyOf})
      : joinPages(held?.items, items, 1, {keyOf});
  return {...noPage, ...answer, items: joined, loaded_at: page > 1 ? held?.loaded_at : Date.now()};
}
