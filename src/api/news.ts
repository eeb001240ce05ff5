/*
 * Requests articles, sources, bookmarks and advertising, and reports how articles are read, shared
 * and complained about. Rubrics, the personal feed, search and coin news go through
 * `inNewsLanguages`, which puts one language into the path and the others into the query; the
 * remaining paths use the interface language alone. Users are known by their header and devices by
 * their token, and some requests send both. Advertising also sends what `knownAddress` yields.
 */
import {knownAddress} from '#/client/address';
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {
  genSeparateNewsLangs,
  getAllNewsSources,
  getDeviceToken,
  getLangForApi,
  getPath,
} from '#/client/requestParts';
import {getPlatform} from '#/platform/device/device';
import type {
  AdList,
  BookmarkIds,
  FullNewsItem,
  LatestNews,
  NewsItem,
  NewsPage,
  NewsSearchQuery,
  NewsSources,
} from '#/types/news';
import {utils} from '#/utils';

type Article = {article_id: number};
type Page = Partial<NewsPage>;

const articles = () => `/${getPath('articles')}`;
/**
 * Takes an object rather than a number, so callers can strip their other fields with a rest
 * pattern and pass on what is left.
 */
const article = ({article_id}: Article) => `${articles()}/${article_id}`;
const advertising = () => `/${getPath('adv')}`;
const feedback = () => `/${getPath('feedback')}`;

/** News are asked for in all languages that the user reads. */
function inNewsLanguages<T>(rest: string) {
  // `codes` is either empty or starts with `&`, so `rest` must already contain a `?` with a
  // parameter. For a signed-in user with interface language `en` and chosen languages DE and EN,
  // the path is built in `en` and the query ends in `&langCodes=de`.
  const {main, codes} = genSeparateNewsLangs();
  return api.get<T>(`/${getPath('articles', main)}${rest}${codes}`);
}

export const getNewsList = ({rubric, page}: {rubric: number; page: number}) =>
  inNewsLanguages<Page>(`/rubrics/${rubric}/?appPlatform=${getPlatform()}&page=${page}&pro=true`);

export const getAllNews = () =>
  inNewsLanguages<{rubricId: number; result: NewsPage}[]>(
    `/rubrics/all/?appPlatform=${getPlatform()}&pro=true`,
  );

/** A guest reads the sources of the interface language only. */
function readableSources(picked: number[]) {
  // A signed-in user's choice passes unfiltered, since `genSeparateNewsLangs` also lets only such
  // users read several languages.
  if (utils.loggedIn()) return picked;
  const sources = getAllNewsSources().filter(({langCode}) => langCode === getLangForApi());
  // Keeps the order of `picked`. If a guest picked 3 and 8 and only 3 is in the interface
  // language, `[3]` remains; while no sources are loaded, nothing does.
  return picked.filter(id => sources.some(source => source.id === id));
}

type Feed = {sources_picked: number[]; page?: number};
export const getPersonalFeed = ({sources_picked, page}: Feed) =>
  inNewsLanguages<Page>(
    `/my-feed/?page=${page || 1}&pro=true&sourceIds=${readableSources(sources_picked).join()}`,
  );

export function searchNews({
  page,
  searchQuery = '',
  searchType,
  searchLocation,
  searchTime,
}: NewsSearchQuery) {
  // Only the typed text is encoded; the other parameters are inserted as they are, so they must be
  // plain codes.
  const what = `searchQuery=${encodeURIComponent(searchQuery)}&searchType=${searchType || 'any'}`;
  const where = `searchLocation=${searchLocation || 'title'}&searchTime=${searchTime || 'all_time'}`;
  return inNewsLanguages<Page>(`/search/?page=${page || 1}&${what}&${where}&pro=true`);
}

export function getNewsByCoin({coin_id, page}: {coin_id: number; page?: number}) {
  return inNewsLanguages<Page>(
    `/coins/${coin_id}/?appPlatform=${getPlatform()}&pagesize=20&page=${page || 1}`,
  );
}

/**
 * `isQuiet` goes to the client as an option of the request and never becomes part of the address.
 */
export const getNewsSingle = ({isQuiet, ...asked}: Article & {isQuiet?: boolean}) =>
  api.get<FullNewsItem>(`${article(asked)}/?appPlatform=${getPlatform()}&pro=true`, {isQuiet});

export const getSimilarNews = (asked: Article) => api.get<NewsItem[]>(`${article(asked)}/related/`);

export const getSources = () => api.get<NewsSources>(`${articles()}/sources/`);

export async function bookmarkListGet() {
  const user = await getAuthTokenHeader();
  // A guest has no header, so the bookmarks are looked up by device token instead; for a signed-in
  // user the token is left out.
  const device = user.headers ? '' : `?deviceToken=${getDeviceToken()}`;
  return api.get<BookmarkIds>(`${articles()}/bookmarks/${device}`, user);
}

type Bookmark = Article & {action: number; isQuiet?: boolean};
export async function bookmarkNews({action, isQuiet, ...asked}: Bookmark) {
  const path = `${article(asked)}/bookmark/`;
  // The header and `isQuiet` share one config object, since `api.post` and `api.delete` each take
  // a single one. For a guest the spread adds nothing.
  const config = {...(await getAuthTokenHeader()), isQuiet};
  // Only 1 sets the bookmark; every other number removes it.
  return action === 1 ? api.post(path, {}, config) : api.delete(path, config);
}

/** `time` is how long the article was read, in milliseconds. */
export const sendNewsStat = async ({time, ...asked}: Article & {time: number}) =>
  api.post(`${article(asked)}/view/`, {time, deviceToken: getDeviceToken()}, await getAuthTokenHeader());

export const onNewsShare = (asked: Article) =>
  api.post(`${article(asked)}/sharing/`, {deviceToken: getDeviceToken()});

type LinkUse = Article & {link_id: number; action: 'view' | 'click'};
export const onNewsInfoLink = ({link_id, action, ...asked}: LinkUse) =>
  api.post(`${article(asked)}/advlink/${link_id}/${action}/`);

export const newsSuggest = (suggestion: {email: string; name: string | null; link: string}) =>
  api.post(`${feedback()}/suggest-article/`, suggestion);

type Complaint = {articleId: number; reason: string; message?: string};
export const sendArticleComplaint = async (complaint: Complaint) =>
  api.post(
    `${feedback()}/article/`,
    {deviceToken: getDeviceToken(), ...complaint},
    await getAuthTokenHeader(),
  );

// "articles" stands twice in these two paths.

export const newsGetOffline = ({article_ids, images = false}: {article_ids: number[]; images?: boolean}) =>
  api.post<FullNewsItem[]>(`${articles()}/articles/offline/?id=${article_ids.join()}&images=${images}`);

export const getLatestNews = () => api.get<LatestNews>(`${articles()}/articles/last-24-hours/all/`);

export async function newsGetAds() {
  // `ip2long` may be unknown; the query is then dropped altogether instead of being sent with an
  // empty value.
  const {ip2long} = await knownAddress();
  return api.get<AdList>(`${advertising()}/${ip2long ? `?ip2long=${ip2long}` : ''}`);
}

type AdUse = {place_id: number | string; action?: 'view' | 'click'};
export async function newsAdvertisment({place_id, action = 'click'}: AdUse) {
  const user = await getAuthTokenHeader();
  // Awaits the address before the request is built and merges its fields into the body beside the
  // device token.
  const device = {deviceToken: getDeviceToken(), ...(await knownAddress())};
  return api.post(`${advertising()}/${action}/${place_id}/`, device, user);
}
