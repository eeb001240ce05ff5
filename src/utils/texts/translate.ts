import {store} from '#/store/store';
import type {TextKey} from '#/translations';
import type {TranslationTable} from '#/types/lang';

type Texts = {payload: TranslationTable | null};

/** 1, 21, 101 are "single"; 2 to 4, 22 to 24 "plural"; the rest "regular". Languages without a third form repeat one. */
function countEnding(count: number) {
  const lastTwo = Math.abs(count) % 100;
  const last = lastTwo % 10;
  if (lastTwo > 10 && lastTwo < 20) return '.regular';
  if (last > 1 && last < 5) return '.plural';
  return last === 1 ? '.single' : '.regular';
}

/** The text of a key in the interface language; a missing one is empty, never the key or another language's text. */
export function translate(key: TextKey, langState?: Texts | null, count?: unknown): string {
  const {payload} = langState ?? store.getState().lang;
  const name = typeof count === 'number' ? key + countEnding(count) : key;
  // Servers send keys, too: "constructor" names no text.
  const text = payload && Object.hasOwn(payload, name) ? payload[name] : '';
  return typeof text === 'string' ? text.replaceAll('\\n', '\n') : '';
}
