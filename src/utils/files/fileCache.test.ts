/*
 * Runs the cache against the documents storage and checks which copy of an article wins, what
 * survives a cleanup and how failures show. Reads that fail give null, while failed writes reject.
 * Bodies that couldn't be written stay in the module's memory, which clearing folders doesn't
 * touch, so a test that fails writes on purpose uses ids whose leftovers disturb no other.
 */
import {documents} from '#/platform/storage/documents';
import type {ChartQuery} from '#/types/coins';
import type {FullNewsItem} from '#/types/news';
import * as cache from './fileCache';

const article = (id: number) =>
  ({
    id,
    title: `Article ${id}`,
    content: '<p>Text</p>',
    similar: [],
    similarMore: true,
  }) as unknown as FullNewsItem;
/**
 * The title differs from that of the full article, so a result shows which copy was read.
 */
const offline = (rubricId: number, article_id: number) =>
  cache.cacheOfflineNews({rubricId, article_id, data: JSON.stringify({id: article_id, title: 'Offline'})});

const names = async (folder: string) => (await documents.list(folder)).map(({name}) => name).sort();

beforeEach(async () => {
  for (const folder of ['cached_full_news', 'cached_offline_news', 'EULA']) await documents.remove(folder);
});

test('an article is read whole, or without its body for a list; its offline copy goes first', async () => {
  await cache.cacheNews(article(5));
  expect(await cache.getCachedNews({article_id: 5})).toEqual(article(5));
  expect(await cache.getCachedNews({article_id: 5, noContent: true})).toEqual({
    ...article(5),
    content: '',
    similar: null,
    advLinks: null,
    similarMore: null,
  });

  // Both copies of article 5 exist from here on. The lookup by id finds the offline one first; a
  // contentPath skips that lookup and reads the named file.
  await offline(2, 5);
  expect(await cache.getCachedNews({article_id: 5})).toEqual({id: 5, title: 'Offline'});
  const contentPath = 'cached_full_news/5.json';
  expect(await cache.getCachedNews({article_id: 5, contentPath})).toEqual(article(5));
});

test('offline articles are found by their whole id, in lists with negative keys too', async () => {
  for (const [rubric, id] of [
    [1, 10],
    [2, 10],
    [-1, 11],
  ])
    await offline(rubric, id);
  // Article 10 lies in two files, 1_10.json and 2_10.json, but is listed once. The id is what
  // follows the first underscore, so the minus of "-1_11.json" does no harm.
  expect(await cache.getOfflineNewsIds()).toEqual([10, 11]);
  expect(await cache.getOfflineCachePath(11)).toBe('cached_offline_news/-1_11.json');
  // Ids are compared as whole numbers: 1 is neither 10 nor 11, though both names have a 1 in them.
  expect(await cache.getOfflineCachePath(1)).toBe('');
  expect(await cache.cachedNewsExists({id: 10})).toBe(true);
  expect(await cache.cachedNewsExists({id: 10, path: 'cached_offline_news/3_10.json'})).toBe(false);
});

test('a kept article outlives its downloaded copy', async () => {
  expect(await cache.keepCachedNews(6)).toBe(false);
  await offline(2, 6);
  // Keeping copies the offline body into the folder of full articles, where the read below finds
  // it once the offline folder is gone.
  expect(await cache.keepCachedNews(6)).toBe(true);
  await documents.remove('cached_offline_news');
  expect(await cache.getCachedNews({article_id: 6})).toEqual({id: 6, title: 'Offline'});
});

test.each([
  ['an article', () => cache.getCachedNews({article_id: 404})],
  ['a damaged article', () => cache.getCachedNews({article_id: 1, contentPath: 'damaged.json'})],
  ['a chart', () => cache.getCachedChart({id: 404, type: 'line', interval: 'all'})],
  ['prices', () => cache.getCachedExchanges({coin_id: 404, currency: 'USD', sortBy: 'name', sortDir: 'asc'})],
  ['a post', () => cache.getSetFullSelvarPost({set: false, data: {id: 404}})],
  ['the policy pages', () => cache.getSetPolicyPages()],
])('%s that cannot be read is null', async (_, read) => {
  // JSON cut off in the middle: the file can be read but not parsed, and that too must end as
  // null.
  await documents.write('damaged.json', '{"id":');
  expect(await read()).toBeNull();
});

test('on a full device, what has come is read all the same', async () => {
  // Each body is put in memory before its write is tried, so it is still there when the write
  // rejects.
  jest.spyOn(documents, 'write').mockRejectedValue(new Error('No space left'));
  const chart: ChartQuery = {id: 5, type: 'line', interval: 'daily'};
  const data = {id: 5, title: 'Post'};
  await expect(cache.cacheNews(article(8))).rejects.toThrow();
  await expect(cache.cacheChart({...chart, values: []})).rejects.toThrow();
  await expect(cache.getSetFullSelvarPost({set: true, data})).rejects.toThrow();
  jest.restoreAllMocks();
  // Writing works again, but nothing has been written since: these three reads are answered from
  // memory.
  expect(await cache.getCachedNews({article_id: 8})).toEqual(article(8));
  expect(await cache.getCachedChart(chart)).toBe('[]');
  expect(await cache.getSetFullSelvarPost({set: false, data: {id: 5}})).toEqual(data);

  // A write that succeeds takes the text out of memory. Otherwise the older title would go on
  // hiding the file.
  await cache.cacheNews({...article(8), title: 'Newer'});
  expect(await cache.getCachedNews({article_id: 8})).toMatchObject({title: 'Newer'});
  // Dropping must clear the memory as well as the file, or the post held there would come back.
  await cache.dropFullSelvarPost(5);
  expect(await cache.getSetFullSelvarPost({set: false, data: {id: 5}})).toBeNull();
});

test('each chart has a file of its own; without a currency it is in dollars', async () => {
  const query: ChartQuery = {id: 1, type: 'line', interval: 'daily'};
  const values = [{timestamp: 1, price: 2, MarketCap: 3, Volume24h: 4}];
  await cache.cacheChart({...query, values});
  await cache.cacheChart({...query, currency: 'EUR', values: []});
  // The chart written without a currency is found under USD, and the later one in EUR hasn't
  // replaced it. The result is the file's text, not parsed values.
  expect(await cache.getCachedChart({...query, currency: 'USD'})).toBe(JSON.stringify(values));
  expect(await cache.getCachedChart({...query, interval: 'hourly'})).toBeNull();
});

test('policy pages are written when there are some, else read', async () => {
  await cache.getSetPolicyPages({terms: '<p>Terms</p>'});
  expect(await cache.getSetPolicyPages({})).toEqual({terms: '<p>Terms</p>'});
});

// The check of the id throws in both directions: reads turn that into null, writes pass it on to
// the caller.
test.each(['../5', 'a/b', 'a\\b', '..', ''])('the id %p cannot lead to another folder', async id => {
  const data = {id};
  expect(await cache.getCachedNews({article_id: id})).toBeNull();
  expect(await cache.getSetFullSelvarPost({set: false, data})).toBeNull();
  await expect(cache.getSetFullSelvarPost({set: true, data})).rejects.toThrow();
  await expect(cache.cacheOfflineNews({rubricId: 1, article_id: id, data: '{}'})).rejects.toThrow();
});

test('a new start keeps bookmarked and offline articles, and drops what can be asked for again', async () => {
  // Id 37 begins with 3 and ends with 7, the two bookmarked ids, so a match on part of the name
  // would wrongly keep it.
  for (const id of [3, 4, 7, 37]) await cache.cacheNews(article(id));
  await offline(1, 4);
  await cache.cacheChart({id: 1, type: 'line', interval: 'all', values: []});
  await cache.cacheExchanges({coin_id: 1, currency: 'USD', sortBy: 'name', sortDir: 'asc', values: []});
  await cache.getSetFullSelvarPost({set: true, data: {id: 9}});

  await cache.cacheCleanup({bookmarkedNews: [{id: 3}, {id: 7}]});
  // Article 4 loses its full copy, as it isn't bookmarked, but its offline file stays: the cleanup
  // doesn't go through that folder.
  expect(await names('cached_full_news')).toEqual(['3.json', '7.json']);
  expect(await names('cached_offline_news')).toEqual(['1_4.json']);
  expect(await documents.exists('cached_charts/1/USD/line/all/values.json')).toBe(false);
  expect(await documents.exists('cached_exchanges/1/USD/name/asc/values.json')).toBe(false);
  expect(await names('cached_full_posts')).toEqual([]);
});
