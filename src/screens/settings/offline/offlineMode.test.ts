/*
 * Checks that changes of the offline parameters reach both the store and the background task, and
 * that clearing leaves neither files nor records of them. The task module is mocked, so the tests
 * see what would be scheduled without scheduling it.
 */
import {scheduleBackgroundTask} from '#/platform/device/backgroundTask';
import {documents} from '#/platform/storage/documents';
import {proDownloadedNews, proSetOfflineAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import {clearCache, onChangeParams} from './offlineMode';

jest.mock('#/platform/device/backgroundTask');

const params = () => store.getState().pro.offline_params;
const start = {enabled: true, type: 'load_manual', no_images: false} as const;

// The task is wanted just when the mode is on and automatic; the rows leave and enter that state
// from different sides.
test.each([
  [start, 'type', 'load_auto', true],
  [{...start, type: 'load_auto'}, 'no_images', true, true],
  [{...start, type: 'load_auto'}, 'type', 'load_manual', false],
  [{...start, type: 'load_auto'}, 'enabled', false, false],
  [{...start, type: 'load_auto', enabled: false}, 'enabled', true, true],
] as const)('%j with %s: %s runs in the background: %s', (before, field, value, runs) => {
  store.dispatch(proSetOfflineAction(before));
  onChangeParams(field, value);
  expect(params()).toEqual({...before, [field]: value});
  // The last call counts, as the mock keeps the calls of earlier rows.
  expect(scheduleBackgroundTask).toHaveBeenLastCalledWith(runs);
});

test('a record of an earlier version gets the manual mode', () => {
  store.dispatch(proSetOfflineAction({enabled: false, type: null}));
  // Switching on stores `enabled` first; finding no type, onChangeParams then calls itself with
  // the manual mode.
  onChangeParams('enabled', true);
  expect(params().type).toBe('load_manual');
});

test('no deleted article counts as saved', async () => {
  // A file and a record of the same article, 5, so that clearing must deal with both.
  await documents.write('cached_offline_news/1_5.json', '{}');
  store.dispatch(proDownloadedNews([5]));
  await clearCache();
  expect(await documents.list('cached_offline_news')).toEqual([]);
  expect(store.getState().pro.downloaded_news).toEqual([]);
});
