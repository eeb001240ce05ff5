export const isArabicText = (text = '') => /[\u0600-\u06FF]/.test(text);

/** The first character in upper case, the rest in lower case unless it is to stay. */
export function capitalize<T>(text: T, lowerRest = true): T | string {
  if (typeof text !== 'string' || !text) return text;
  const rest = text.slice(1);
  return text[0].toUpperCase() + (lowerRest ? rest.toLowerCase() : rest);
}

/** Turns capitals into a sentence. A text in mixed case keeps its names, and its German nouns. */
export const deCapitalize = (text: string) => capitalize(text, text === text.toUpperCase());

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
