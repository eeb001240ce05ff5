import {getPath} from '#/client/requestParts';
import {signedFetch} from '#/client/signedFetch';
import {hasConnection} from '#/platform/device/network';
import {preloadPicture} from '#/platform/drawing/preloadPicture';
import {documents} from '#/platform/storage/documents';
import type {FullNewsItem, LatestNews} from '#/types/news';
import {safeExec} from '../app/safeExec';
import {getApiUrl} from '../storeNow';
import {currentSeconds} from '../texts/dates';
import {cacheOfflineNews, getCachedNews, OFFLINE_NEWS, offlineFiles, offlineId} from './fileCache';

const DAY = 24 * 3600;

/** One article with its body. */
async function fetchArticle(id: number, images: boolean) {
  const url = `/${getPath('articles')}/offline/?ids=${id}&images=${images}`;
  const text = await signedFetch(getApiUrl(), url);
  const [article] = JSON.parse(text ?? '[]') as (FullNewsItem | undefined)[];
  return article;
}

/** The rubrics of an index with their article ids. Servers leave out a list, or send an odd one. */
export const listedNews = (index: LatestNews | null | undefined) =>
  Object.values(index ?? {})
    .filter(rubric => Array.isArray(rubric?.articles))
    .map(({rubricId, articles}) => ({rubricId, articles: articles.map(Number).filter(id => id > 0)}));

/** Stores an article for a rubric that lacks it. */
async function storeArticle(rubricId: number, id: number, images: boolean, isOver: () => boolean) {
  if ((await offlineFiles()).some(({name}) => name === `${rubricId}_${id}.json`)) return;
  const article = await fetchArticle(id, images);
  if (!article || isOver()) return;
  if (images && article.image) preloadPicture(article.image);
  await cacheOfflineNews({rubricId, article_id: id, data: JSON.stringify(article)});
}

/** Deletes the offline articles that are older than a day. */
export async function deleteOldNews() {
  const oldest = currentSeconds() - DAY;
  const old = (await offlineFiles()).filter(({modifiedAt}) => modifiedAt < oldest);
  await safeExec(() => Promise.all(old.map(({path}) => documents.remove(path))));
}

/** A download that began before the articles were deleted saves none again. */
let deletions = 0;

export async function deleteOfflineNews() {
  deletions++;
  await documents.remove(OFFLINE_NEWS);
}

type Download = {
  /** Asks for articles without their pictures. */
  no_images?: boolean;
  latest_payload?: LatestNews;
  /** Hears after each article how many per cent are done. */
  progress_action?: (percent: number) => void;
  doneCallback?: () => void;
  /** Asked before each article; true ends the download. */
  cancelCheckCallback?: () => boolean;
};

/**
 * Stores the articles of the last 24 hours for reading without a connection, one after another. An article that fails
 * is skipped; the next download tries it again.
 */
export async function downloadOfflineNews({
  no_images = false,
  latest_payload = {},
  progress_action = () => {},
  doneCallback = () => {},
  cancelCheckCallback = () => false,
}: Download = {}) {
  if (!Object.keys(latest_payload ?? {}).length) return;
  const before = deletions;
  const isOver = () => deletions !== before || cancelCheckCallback();
  if (await hasConnection()) {
    await deleteOldNews();
    const all = listedNews(latest_payload).flatMap(({rubricId, articles}) =>
      articles.map(id => [rubricId, id] as const),
    );
    for (const [index, [rubricId, id]] of all.entries()) {
      if (isOver()) break;
      await safeExec(() => storeArticle(rubricId, id, !no_images, isOver));
      progress_action(Math.ceil(((index + 1) * 100) / all.length));
    }
  }
  doneCallback();
}

/** The offline articles of a rubric as a list shows them, newest first. */
export async function getOfflineNewsByRubric(rubricId: number | string) {
  const files = (await offlineFiles()).filter(({name}) => parseInt(name, 10) === Number(rubricId));
  const articles = await Promise.all(
    files.map(({name, path}) =>
      getCachedNews({article_id: offlineId(name), noContent: true, contentPath: path}),
    ),
  );
  return articles
    .filter(article => article !== null)
    .map(article => ({...article, _offline: true}))
    .sort((a, b) => b.publication - a.publication);
}
