import type {NewsItem} from '#/types/news';
import type {ApiPost} from '#/types/selvar';

/** What people comment on: an article, or a post. */
export type Commented = Pick<NewsItem, 'id'> & Partial<NewsItem> & Pick<Partial<ApiPost>, 'numComments'>;
