import {inTurn} from '#/platform/running/inTurn';
import {documents} from '#/platform/storage/documents';
import type {ChartData, ChartQuery, ExchangePriceRow, ExchangesQuery} from '#/types/coins';
import type {FullNewsItem} from '#/types/news';
import {safeExec} from '../app/safeExec';

// The large bodies that the store doesn't hold: one JSON file each.

const FULL_NEWS = 'cached_full_news';
export const OFFLINE_NEWS = 'cached_offline_news';
const CHARTS = 'cached_charts';
const EXCHANGES = 'cached_exchanges';
const FULL_POSTS = 'cached_full_posts';
const PAGES = 'EULA/data.json';

type Id = number | string;

/** An id or name as one step of a path: it can't lead to another folder. */
export function step(name: Id) {
  const text = String(name);
  if (!text || /[/\\]|\.\./.test(text)) throw new Error(`No file name: ${text}`);
  return text;
}

export const readJson = async <T>(path: string): Promise<T> => JSON.parse(await documents.read(path));
export const writeJson = (path: string, data: unknown) => documents.write(path, JSON.stringify(data));

/** Writes a text that seldom changes. To look is faster than to write, and the start waits for it. */
export async function writeChanged(path: string, text: string) {
  if ((await safeExec(() => documents.read(path))) !== text) await documents.write(path, text);
}

/** What couldn't be written, as on a full device: who has asked for it still reads it in this run. */
const unwritten = new Map<string, string>();

async function writeBody(path: string, data: unknown) {
  const text = JSON.stringify(data);
  unwritten.set(path, text);
  await documents.write(path, text);
  if (unwritten.get(path) === text) unwritten.delete(path);
}
const readText = async (path: string) => unwritten.get(path) ?? documents.read(path);
const readBody = async <T>(path: string): Promise<T> => JSON.parse(await readText(path));

const fullNewsFile = (id: Id) => `${FULL_NEWS}/${step(id)}.json`;

export const cacheNews = async (article: FullNewsItem) => writeBody(fullNewsFile(article.id), article);

/** An article of two rubrics has a file for each. */
const offlineNewsFile = (rubricId: Id, articleId: Id) =>
  `${OFFLINE_NEWS}/${step(rubricId)}_${step(articleId)}.json`;

type OfflineNews = {rubricId: Id; article_id: Id; data: string};
export const cacheOfflineNews = async ({rubricId, article_id, data}: OfflineNews) =>
  documents.write(offlineNewsFile(rubricId, article_id), data);

/** The article id in a name such as "-1_123.json". */
export const offlineId = (name: string) => parseInt(name.slice(name.indexOf('_') + 1), 10);

export const offlineFiles = async () => (await safeExec(() => documents.list(OFFLINE_NEWS))) ?? [];

export const getOfflineNewsIds = async () => [
  ...new Set((await offlineFiles()).map(({name}) => offlineId(name))),
];

export async function getOfflineCachePath(articleId: Id) {
  const files = (await offlineFiles()).filter(({name}) => offlineId(name) === Number(articleId));
  return files.at(-1)?.path ?? '';
}

/** An offline copy wins over the full one. */
const newsFile = async (id: Id) => (await getOfflineCachePath(id)) || fullNewsFile(id);

type CachedNews = {article_id: Id; noContent?: boolean; contentPath?: string};
export async function getCachedNews({article_id, noContent = false, contentPath}: CachedNews) {
  const article = await safeExec(async () =>
    readBody<FullNewsItem>(contentPath || (await newsFile(article_id))),
  );
  return article && noContent
    ? {...article, content: '', similar: null, advLinks: null, similarMore: null}
    : article;
}

export const cachedNewsExists = async ({id, path}: {id: Id; path?: string}) =>
  documents.exists(path || (await newsFile(id)));

/**
 * Gives an article a copy of its own, which stays when the downloaded ones are deleted; false when the device holds none.
 */
export async function keepCachedNews(id: Id) {
  if (await documents.exists(fullNewsFile(id))) return true;
  const article = await getCachedNews({article_id: id});
  if (article) await writeJson(fullNewsFile(id), article);
  return article !== null;
}

/** Deletes the full articles that are not among the kept ones. */
export async function deleteCachedNews(kept: {id?: number}[]) {
  const ids = new Set(kept.map(({id}) => id));
  const files = (await safeExec(() => documents.list(FULL_NEWS))) ?? [];
  const dropped = files.filter(({name}) => !ids.has(parseInt(name, 10)));
  await safeExec(() => Promise.all(dropped.map(({path}) => documents.remove(path))));
}

const chartFile = ({id, currency, type, interval}: ChartQuery) =>
  `${[CHARTS, step(id), step(currency || 'USD'), type, interval].join('/')}/values.json`;

export const cacheChart = async ({values, ...query}: ChartQuery & {values: ChartData}) =>
  writeBody(chartFile(query), values);

/** The file's text. */
export const getCachedChart = (query: ChartQuery) => safeExec(() => readText(chartFile(query)));

const exchangesFile = ({coin_id, currency, sortBy, sortDir}: ExchangesQuery) =>
  `${[EXCHANGES, step(coin_id), step(currency), sortBy, sortDir].join('/')}/values.json`;

export const cacheExchanges = async ({values, ...query}: ExchangesQuery & {values: ExchangePriceRow[]}) =>
  writeBody(exchangesFile(query), values);

export const getCachedExchanges = (query: ExchangesQuery) => safeExec(() => readText(exchangesFile(query)));

type Pages = Record<string, string>;

const pagesTurn = inTurn();

/** Writes the policy pages or, without any, reads them; who reads meanwhile gets the new ones. */
export const getSetPolicyPages = (pages: Pages = {}): Promise<Pages | null> =>
  pagesTurn(async () => {
    if (!Object.keys(pages).length) return safeExec(() => readJson<Pages>(PAGES));
    await writeChanged(PAGES, JSON.stringify(pages));
    return pages;
  });

/** Of each run only the bookmarked articles are kept for the next one. */
export async function cacheCleanup({bookmarkedNews}: {bookmarkedNews: {id: number}[]}) {
  const folders = [CHARTS, EXCHANGES, FULL_POSTS].map(folder => safeExec(() => documents.remove(folder)));
  await Promise.all([deleteCachedNews(bookmarkedNews), ...folders]);
}

const fullPostFile = (id: Id) => `${FULL_POSTS}/${step(id)}.json`;

/** Writes a full post or, not setting, reads the one of this id. */
export async function getSetFullSelvarPost<T extends {id: Id}>({set, data}: {set: boolean; data: T}) {
  if (!set) return safeExec(() => readBody<T>(fullPostFile(data.id)));
  await writeBody(fullPostFile(data.id), data);
  return data;
}

/** The next reader gets the post as it is now. */
export const dropFullSelvarPost = (id: Id) =>
  safeExec(() => {
    unwritten.delete(fullPostFile(id));
    return documents.remove(fullPostFile(id));
  });
