/*
 * Feeds records with unknown, unreadable or missing values through `soundSettings` and checks
 * which are kept, replaced by defaults or left out.
 */
import type {ExportedSettings} from '#/types/settings';
import {initialSettings} from '../slices/appState';
import {soundSettings} from './accountSettings';

const {style_params, news_params} = initialSettings();

// A size of 90 is above the limit of 1.4, so the default returns, while 1.2 stays. `style_params:
// []` is a list where a record belongs, so the whole setting goes.
test.each<[string, object, object]>([
  [
    'an unknown screen',
    {style_params: {...style_params, main_screen: 'Games', font_size: 1.2}},
    {style_params: {...style_params, font_size: 1.2}},
  ],
  ['a size that nobody could read', {style_params: {...style_params, font_size: 90}}, {style_params}],
  ['a missing list', {news_params: {tab_order: [5]}}, {news_params: {...news_params, tab_order: [5]}}],
  [
    'a field of a later version',
    {news_params: {...news_params, later: 1}},
    {news_params: {...news_params, later: 1}},
  ],
  [
    'settings of another form',
    {pinned_coins: 'all', style_params: [], search_recent: ['btc']},
    {search_recent: ['btc']},
  ],
  ['empty and unknown settings', {sources_picked: null, device_token: 'x'}, {}],
])('%s', (_, record, expected) => {
  expect(soundSettings(record as Partial<ExportedSettings>)).toEqual(expected);
});
