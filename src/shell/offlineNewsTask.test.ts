/*
 * Runs the download against a mocked signedFetch and counts the requests, which shows whether the
 * settings let it start and whether a stop is heeded.
 */
import {signedFetch} from '#/client/signedFetch';
import {proSetOfflineAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {offlineNewsDownloadTask} from './offlineNewsTask';

jest.mock('#/client/signedFetch');
jest.mock('#/platform/device/network', () => ({hasConnection: async () => true}));

const asked = jest.mocked(signedFetch);
/**
 * Two articles make three requests in a full run: one for this index and one for each article.
 */
const index = JSON.stringify({a: {rubricId: 2, articles: [10, 11]}});

beforeEach(() => {
  // This clears the recorded calls, so that every count starts at zero.
  jest.clearAllMocks();
  asked.mockImplementation(async (_, url) =>
    url.includes('last-24-hours') ? index : JSON.stringify([{id: Number(/ids=(\d+)/.exec(url)![1])}]),
  );
});

test.each([
  [{enabled: false, type: 'load_auto'}, 0],
  [{enabled: true, type: 'load_manual'}, 0],
  [{enabled: true, type: 'load_auto'}, 3],
] as const)('with %j it sends %d requests', async (params, count) => {
  store.dispatch(proSetOfflineAction(params));
  await offlineNewsDownloadTask(() => false);
  expect(asked).toHaveBeenCalledTimes(count);
});

// The single request is the index, which is fetched before the stop callback is consulted.
test('a run that the system breaks off fetches no further article', async () => {
  store.dispatch(proSetOfflineAction({enabled: true, type: 'load_auto'}));
  await utils.deleteOldNews();
  await offlineNewsDownloadTask(() => true);
  expect(asked).toHaveBeenCalledTimes(1);
});
