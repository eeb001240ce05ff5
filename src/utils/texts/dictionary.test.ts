/*
 * Follows the kept dictionary file from absent through written to damaged; the steps build on each
 * other, so their order matters.
 */
import {documents} from '#/platform/storage/documents';
import {getApiDictionary, getSetDictionary} from './dictionary';

test('the server’s texts of a language are found again; whatever is missing or damaged is empty', async () => {
  expect(await getSetDictionary()).toBe('{}');
  expect(await getApiDictionary('RU')).toEqual({});
  await getSetDictionary({ru: {'bookmarks.title': 'Закладки', 'error.title': null as never}});
  expect(await getApiDictionary('RU')).toEqual({'bookmarks.title': 'Закладки'});
  expect(await getApiDictionary('DE')).toEqual({});
  // Breaks off inside the JSON, so parsing throws and an empty table is returned.
  await documents.write('app_dicts/dictionary.json', '{"ru": {"book');
  expect(await getApiDictionary('RU')).toEqual({});
});
