import type {NewsItem} from '#/types/news';

/** What people comment on: an article, or a post. */
export type Commented = Pick<NewsItem, 'id'> & Partial<NewsItem>;
