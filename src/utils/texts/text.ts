import {isRTL} from '#/platform/drawing/layoutDirection';
import {store} from '#/store/store';

const ARABIC = /[\u0600-\u06FF]/;
/** A word in Latin or Cyrillic letters that is no name. */
const OTHER = /^[a-zß-ÿа-џ]/;

const countWords = (text: string, kind: RegExp) => text.split(/\s+/).filter(word => kind.test(word)).length;

/**
 * How a text with Arabic words runs. It may begin with a Latin name, as a text in another language may begin with an
 * Arabic one: most words decide, and in the Arabic interface any of them. Other texts run by their own letters.
 */
export function directionOf(text = ''): 'rtl' | 'ltr' | undefined {
  if (!ARABIC.test(text)) return undefined;
  return isRTL() || countWords(text, ARABIC) >= countWords(text, OTHER) ? 'rtl' : 'ltr';
}

export const isArabicText = (text?: string) => directionOf(text) === 'rtl';

/** The first character in upper case, the rest in lower case unless it is to stay. */
export function capitalize<T>(text: T, lowerRest = true): T | string {
  if (typeof text !== 'string' || !text) return text;
  const rest = text.slice(1);
  return text[0].toUpperCase() + (lowerRest ? rest.toLowerCase() : rest);
}

/** The first character in upper case, the rest in lower case; German nouns keep their capitals. */
export const deCapitalize = (text: string) => capitalize(text, store.getState().lang.locale !== 'DE');

// "+" is allowed before the at sign, and the last label may be long: such addresses are in daily use.
export const emailValid = (text = '') => /^[\w.+-]+@([\w-]+\.)+[\w-]{2,}$/.test(text);

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Makes outside text safe inside HTML, as content and as an attribute's value. */
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, character => entities[character]);
