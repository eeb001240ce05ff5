import {inTurn} from '#/platform/running/inTurn';
import {documents} from '#/platform/storage/documents';
import type {StartAnswer} from '#/types/init';
import type {TranslationTable} from '#/types/lang';
import {writeChanged} from '../files/fileCache';

const FILE = 'app_dicts/dictionary.json';
const EMPTY = '{}';

// Who reads while new texts are being written gets the new ones.
const turn = inTurn();

/** Keeps the server's texts of all languages, or gives the JSON text of the kept ones; "{}" on any failure. */
export const getSetDictionary = (dictionaries?: StartAnswer['appDicts']): Promise<string> =>
  turn(async () => {
    try {
      if (!dictionaries) return await documents.read(FILE);
      const text = JSON.stringify(dictionaries);
      await writeChanged(FILE, text);
      return text;
    } catch {
      return EMPTY;
    }
  });

/** The server's texts of one language; they go before the built-in ones, so what is no text must not be among them. */
export async function getApiDictionary(languageCode: string): Promise<TranslationTable> {
  try {
    const texts: object = JSON.parse(await getSetDictionary())[languageCode.toLowerCase()] ?? {};
    return Object.fromEntries(Object.entries(texts).filter(([, text]) => typeof text === 'string'));
  } catch {
    return {};
  }
}
