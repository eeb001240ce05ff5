import {documents} from '#/platform/storage/documents';
import type {StartAnswer} from '#/types/init';
import type {TranslationTable} from '#/types/lang';

const FILE = 'app_dicts/dictionary.json';
const EMPTY = '{}';

/** Keeps the server's texts of all languages, or gives the JSON text of the kept ones; "{}" on any failure. */
export async function getSetDictionary(dictionaries?: StartAnswer['appDicts']): Promise<string> {
  try {
    if (!dictionaries) return await documents.read(FILE);
    const text = JSON.stringify(dictionaries);
    await documents.write(FILE, text);
    return text;
  } catch {
    return EMPTY;
  }
}

/** The server's texts of one language; they go before the built-in ones. */
export async function getApiDictionary(languageCode: string): Promise<TranslationTable> {
  try {
    return JSON.parse(await getSetDictionary())[languageCode.toLowerCase()] ?? {};
  } catch {
    return {};
  }
}
