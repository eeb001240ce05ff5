/*
 * Runs whole downloads against a faked network and real document storage, then judges them by the
 * file names left in the offline folder. Articles are faked at fetchWithTimeLimit, so the building
 * of the address and the reading of the answer are exercised too. The index, the mocks and the
 * folder are shared by the tests, and beforeEach puts the mocks and the folder back.
 */
import {fetchWithTimeLimit} from '#/client/address';
import {hasConnection} from '#/platform/device/network';
import {documents} from '#/platform/storage/documents';
import {cacheOfflineNews} from './fileCache';
import {
  deleteOfflineNews,
  deleteOldNews,
  downloadOfflineNews,
  getOfflineNewsByRubric,
} from './offlineArticles';

jest.mock('#/client/address');
jest.mock('#/platform/device/network');
jest.mock('#/platform/drawing/preloadPicture', () => ({preloadPicture: jest.fn()}));

const idOf = (address: string) => Number(/ids=(\d+)/.exec(address)![1]);
/**
 * The publication time equals the id, so "newest first" means the highest id first.
 */
const article = (id: number) => JSON.stringify({id, publication: id, content: '<p>Text</p>'});
const names = async () => (await documents.list('cached_offline_news')).map(({name}) => name);
/**
 * Article 12 stands in two rubrics and is asked for and stored once for each, which makes four
 * steps of 25 per cent.
 */
const latest_payload = {a: {rubricId: 2, articles: [10, 11, 12]}, b: {rubricId: 3, articles: [12]}};

const asked = jest.mocked(fetchWithTimeLimit);
const progress_action = jest.fn();
const doneCallback = jest.fn();
const download = (more = {}) => downloadOfflineNews({latest_payload, progress_action, doneCallback, ...more});

// clearAllMocks forgets calls but keeps implementations, so the defaults are set again; otherwise
// the lost connection of one test would reach the next.
beforeEach(async () => {
  jest.clearAllMocks();
  jest.mocked(hasConnection).mockResolvedValue(true);
  asked.mockImplementation(async address => `[${article(idOf(address))}]`);
  await documents.remove('cached_offline_news');
});
afterEach(() => jest.useRealTimers());

test('every article of each rubric is asked for, unless it is there', async () => {
  // Article 11 is already there for rubric 2: it costs no request, yet still counts as a step of
  // the progress.
  await cacheOfflineNews({rubricId: 2, article_id: 11, data: article(11)});
  await download();
  expect(asked.mock.calls.map(([address]) => idOf(address))).toEqual([10, 12, 12]);
  expect(progress_action.mock.calls.flat()).toEqual([25, 50, 75, 100]);
  expect(doneCallback).toHaveBeenCalledTimes(1);
  expect((await names()).sort()).toEqual(['2_10.json', '2_11.json', '2_12.json', '3_12.json']);
});

// A null text is read as an empty list, and both give no article; "<html>" makes JSON.parse throw
// inside safeExec. Only article 10 gets the odd answer, and the loop goes on to the other three.
test.each([
  ['a refusal', null],
  ['a text', '<html>'],
  ['an empty list', '[]'],
])('%s is not stored as an article', async (_, body) => {
  asked.mockResolvedValueOnce(body);
  await download();
  expect(await names()).toEqual(['2_11.json', '2_12.json', '3_12.json']);
  expect(doneCallback).toHaveBeenCalledTimes(1);
});

test('a cancelled download ends before the next article', async () => {
  // isOver is asked before an article and again after its fetch. It turns true once article 11 has
  // been fetched, so that one is dropped unsaved and the loop breaks before 12.
  await download({cancelCheckCallback: () => asked.mock.calls.length === 2});
  expect(asked).toHaveBeenCalledTimes(2);
  expect(doneCallback).toHaveBeenCalledTimes(1);
});

// Article 10 is saved and then deleted with the folder. The deletion raises the counter that the
// running download remembers, so 11 is not saved and the loop ends. The second download remembers
// the new count and stores all four.
test('a download that runs while the articles are deleted brings none of them back', async () => {
  asked.mockImplementationOnce(async () => `[${article(10)}]`);
  asked.mockImplementationOnce(async () => {
    await deleteOfflineNews();
    return `[${article(11)}]`;
  });
  await download();
  expect(await names()).toEqual([]);
  expect(doneCallback).toHaveBeenCalledTimes(1);
  await download();
  expect(await names()).toHaveLength(4);
});

// An empty index returns before doneCallback. An index with rubrics but no usable article goes
// through the whole function, so the callback is heard once.
test.each([
  ['nothing to load', {latest_payload: {}}, 0],
  ['rubrics without articles', {latest_payload: {a: {rubricId: 1, articles: []}}}, 1],
  ['a damaged index', {latest_payload: {a: null, b: {rubricId: 1}}}, 1],
])('%s asks for nothing', async (_, options, done) => {
  await download(options);
  expect(asked).not.toHaveBeenCalled();
  expect(progress_action).not.toHaveBeenCalled();
  expect(doneCallback).toHaveBeenCalledTimes(done);
});

test('old copies are deleted after a day, but not without a connection', async () => {
  // nextTick and queueMicrotask stay real, so that awaited work can go on while the clock is fake.
  jest.useFakeTimers({doNotFake: ['nextTick', 'queueMicrotask'], now: Date.now()});
  await cacheOfflineNews({rubricId: 1, article_id: 5, data: article(5)});
  // Exactly 24 hours later the copy is not yet older than a day, because the comparison is strict;
  // two more seconds take it past the limit.
  jest.setSystemTime(Date.now() + 86_400_000);
  await deleteOldNews();
  expect(await names()).toEqual(['1_5.json']);
  jest.setSystemTime(Date.now() + 2000);
  jest.mocked(hasConnection).mockResolvedValue(false);
  // Without a connection a download skips deleteOldNews, so outdated copies stay readable; a
  // direct call still deletes them.
  await download();
  expect(await names()).toEqual(['1_5.json']);
  expect(doneCallback).toHaveBeenCalledTimes(1);
  await deleteOldNews();
  expect(await names()).toEqual([]);
});

test('a rubric lists its articles without their bodies, newest first, and skips damaged ones', async () => {
  await download();
  // Half an object can't be parsed, so this file is left out instead of failing the list. The copy
  // 3_12.json is left out by its rubric number.
  await documents.write('cached_offline_news/2_13.json', '{');
  const articles = await getOfflineNewsByRubric(2);
  expect(articles.map(({id, content, _offline}) => [id, content, _offline])).toEqual([
    [12, '', true],
    [11, '', true],
    [10, '', true],
  ]);
});
