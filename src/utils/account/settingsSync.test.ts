/*
 * Imports account settings into the store and checks that unusable entries leave the present
 * values alone.
 */
import {store} from '#/store/store';
import type {ExportedSettings} from '#/types/settings';
import {exportSettings} from '../storeNow';
import {importSettings} from './settingsSync';

test('the account’s settings take the place of those here, as far as it has any', () => {
  const before = store.getState().app;
  // The null is dropped as unset and device_token because it isn't an exported key, so one setting
  // remains.
  const sent = {pinned_coins: [1], sources_picked: null, device_token: 'x'} as unknown as ExportedSettings;
  importSettings(sent);
  importSettings(null);
  expect(store.getState().app).toEqual({...before, pinned_coins: [1]});
  expect(exportSettings()).toMatchObject({pinned_coins: [1], sources_picked: before.sources_picked});
});

test('a setting of another form than ours is left out, since it would be kept for good', () => {
  const before = store.getState().app;
  // A text stands where a list belongs, and a list where a record belongs; just search_recent has
  // the right kind.
  importSettings({
    pinned_coins: 'all',
    style_params: [],
    search_recent: ['btc'],
  } as unknown as ExportedSettings);
  expect(store.getState().app).toEqual({...before, search_recent: ['btc']});
});
