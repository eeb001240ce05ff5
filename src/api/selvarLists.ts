/*
 * Reads the lists of the posts platform, such as posts, authors and hashtags, and changes
 * subscriptions. The functions turn the asked fields into a path, and the shared helper puts the
 * language prefix before it and adds the user's token. Search restrictions come from the call or
 * from the store. The client reports failed requests as answers, but a call still rejects when the
 * token step finds that another user has signed in meanwhile.
 */
import {selvarAPI} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {store} from '#/store/store';
import type {
  ForcedSearchParams,
  SelvarAuthor,
  SelvarHashtag,
  SelvarPostPage,
  SelvarRequests,
  SelvarSearchPage,
  SelvarStart,
  Subscriptions,
  SubscriptionType,
} from '#/types/selvar';
import {selvarUrl} from './selvarPath';

type Asked<T extends keyof SelvarRequests> = SelvarRequests[T];

/**
 * The path is complete before the wait for the token, so language and search restrictions are
 * those of the moment of the call. A guest gets an empty config, and the request leaves without a
 * token.
 */
const get = async <T>(path: string) => selvarAPI.get<T>(selvarUrl(path), await getAuthTokenHeader());

const searchParams = () => store.getState().selvar.search_params;
/**
 * Ids 4 and 9 become "4,9"; a missing or empty list becomes an empty text, which query then leaves
 * out.
 */
const idsOf = (items: {id: number}[] = []) => items.map(({id}) => id).join();

/** The parts of a query that hold something, in their order. */
const query = (parts: Record<string, string | number | null | undefined>) =>
  Object.entries(parts)
    .filter(([, value]) => value)
    .map(([name, value]) => `&${name}=${value}`)
    .join('');

export const selvarInit = () => get<SelvarStart>('start/');

export const selvarHashtags = (asked: Asked<'HASHTAGS'>) =>
  get<SelvarHashtag[]>(`hashtags/search/?q=${encodeURIComponent(asked.query)}`);

export const selvarAuthors = ({query: text, page = 1, isSearch}: Asked<'AUTHORS'>) =>
  get<SelvarSearchPage<SelvarAuthor>>(
    `authors/search/?q=${encodeURIComponent(text)}&page=${page}${query({
      specializations: isSearch ? searchParams().specs.join() : '',
    })}`,
  );

/** The restrictions of a search as the server reads them. */
export const postSearch = (
  text: string | undefined,
  {end_date, start_date, authors, hashtags}: ForcedSearchParams,
) =>
  query({
    q: encodeURIComponent(text ?? ''),
    dateTo: end_date,
    dateFrom: start_date,
    authors: idsOf(authors),
    hashtags: idsOf(hashtags),
  });
/**
 * Forced restrictions replace the store's as a whole; the two aren't merged. Outside a search the
 * text is ignored as well, so page 2 gives just "posts/?page=2".
 */
export const selvarPosts = ({page = 1, query: text, isSearch, forcedSearchParams}: Asked<'POST_LIST'>) =>
  get<SelvarPostPage>(
    `posts/?page=${page}${isSearch ? postSearch(text, forcedSearchParams ?? searchParams()) : ''}`,
  );

export const selvarMy = ({page = 1}: Asked<'MY'>) => get<SelvarPostPage>(`posts/my-selvar/?page=${page}`);

export const selvarBookmarks = ({page = 1}: Asked<'BOOKMARKS'>) =>
  get<SelvarPostPage>(`posts/bookmarks/?page=${page}`);

export const selvarTickerPosts = ({page = 1, ticker_id}: Asked<'TICKER_POSTS'>) =>
  get<SelvarPostPage>(`posts/tickers/${ticker_id}/?page=${page}`);

export const selvarHashtagPosts = ({page = 1, hashtag_id}: Asked<'HASHTAG_POSTS'>) =>
  get<SelvarPostPage>(`posts/hashtags/${hashtag_id}/?page=${page}`);

export const selvarSubs = ({page = 1, type}: Asked<'SUBS'>) =>
  get<Subscriptions<SubscriptionType>>(`subscriptions/${type}/?page=${page}`);

/**
 * Only -1 unsubscribes; any other action subscribes. The empty body is needed there because post
 * takes its config as the third argument, delete as the second.
 */
export async function selvarSubsAction(asked: Asked<'SUBS_ACTION'>) {
  const id = asked.type === 'hashtags' ? asked.hashtag_id : asked.author_id;
  const address = selvarUrl(`subscriptions/${asked.type}/${id}/`);
  const user = await getAuthTokenHeader();
  return asked.action === -1 ? selvarAPI.delete(address, user) : selvarAPI.post(address, {}, user);
}

/**
 * The text counts here without any isSearch; an empty or missing one leaves q out.
 */
export const selvarPublicSubs = ({userId, query: text, type, page = 1}: Asked<'PUBLIC_SUBS'>) =>
  get<SelvarSearchPage<SelvarAuthor>>(
    `subscriptions/${type}/${userId}/?page=${page}${query({q: encodeURIComponent(text ?? '')})}`,
  );
