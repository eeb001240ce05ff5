import type {FullNewsItem, NewsListItem, NewsPage} from '#/types/news';
import {utils} from '#/utils';
import {recordsOf, soundRecordsOf} from './recordOf';

const withSoundRelated = (item: NewsListItem): NewsListItem =>
  'related' in item && recordsOf(item.related).length !== item.related?.length
    ? {...item, related: recordsOf(item.related)}
    : item;

/** The entries of an answered page, without the damaged ones. */
export const entriesOf = ({items}: Partial<NewsPage>) => soundRecordsOf(items).map(withSoundRelated);

/** A single article, whose parts are lists like any other. */
export const soundArticle = <T extends FullNewsItem>(article: T): T => ({
  ...article,
  related: entriesOf({items: article.related}).filter(utils.isArticle),
  advLinks: recordsOf(article.advLinks).filter(({link}) => typeof link === 'string'),
  advertisings: recordsOf(article.advertisings).filter(({link}) => typeof link === 'string'),
});
