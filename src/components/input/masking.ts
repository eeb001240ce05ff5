// A numeric field shows its value in the number format of the interface language and reports a plain decimal text.

export type Separators = {thousandsSeparator: string; decimalPartSeparator: string};

const MAX_FRACTION = 17;

/** The keyboards of some languages write other digits and points than the rest of the app. */
const withWesternDigits = (text: string) =>
  text
    .replace(/[٠-٩]/g, digit => String(digit.charCodeAt(0) - 0x660))
    .replace(/[۰-۹]/g, digit => String(digit.charCodeAt(0) - 0x6f0))
    .replace(/٫/g, '.');

const onlyDigits = (text: string) => text.replace(/\D/g, '');

function sharedStart(a: string, b: string) {
  let length = 0;
  while (length < a.length && length < b.length && a[length] === b[length]) length++;
  return length;
}

const reversed = (text: string) => [...text].reverse().join('');

/**
 * Only a typed separator may begin the fraction: those that the field wrote to group thousands are taken out. The rest
 * of the text stays as it was typed or pasted.
 */
function withoutWritten(separator: string, text: string, shown: string) {
  const start = sharedStart(text, shown);
  const end = text.length - sharedStart(reversed(text.slice(start)), reversed(shown.slice(start)));
  const typed = text.slice(start, end);
  // A pasted number may be grouped too.
  const isGrouped = separator === '.' && typed.includes(',') && typed.indexOf(separator) < typed.indexOf(',');
  return (
    text.slice(0, start).replaceAll(separator, '') +
    (isGrouped ? typed.replaceAll(separator, '') : typed) +
    text.slice(end).replaceAll(separator, '')
  );
}

/** A separator without a digit: the fraction follows, unless it is what is left when the 0 before it was deleted. */
const isBegun = (text: string, shown = '') => /^[.,]$/.test(text) && !/^0[.,]$/.test(shown);

/**
 * A number pasted into an empty field may come from another language. Of several separators the last one begins the
 * fraction, unless the same one stands before it; a single comma does so, too, unless three digits or more follow.
 */
function withPoint(pasted: string) {
  const text = pasted.replace(/[^\d.,]/g, '');
  const [, whole, separator, fraction] = /^(.*)([.,])(\d+)$/.exec(text) ?? [];
  if (!separator) return text;
  if (/[.,]/.test(whole)) return onlyDigits(whole) + (whole.includes(separator) ? '' : '.') + fraction;
  return separator === ',' && !/^\d{1,3},\d{3,}$/.test(text) ? `${whole}.${fraction}` : text;
}

/** Only thousands are followed by groups of three digits and another separator. */
const isRegrouped = (text: string, begun: string) =>
  /^[1-9]\d{0,2}[.,](\d{3})+[.,]$/.test(text) && text.at(-1) !== withWesternDigits(begun).at(-1);

/**
 * What a typed text means: digits, at most one "." and up to 17 digits behind it. `shown` stood there before; without it
 * nobody knows which commas the field has written. `begun` was typed when the fraction began, and ends with the separator.
 */
export function transformInput(
  typed: string,
  {thousandsSeparator, decimalPartSeparator: decimal}: Separators,
  shown?: string,
  begun?: string,
): string {
  let text = withWesternDigits(typed);
  if (isBegun(text, shown)) return '0.';
  if (!/\d/.test(text)) return '';
  if (begun && isRegrouped(text, begun)) return `${onlyDigits(text)}.`;
  // A value that reads as zero stands there as it was typed, without any grouping.
  text = withoutWritten(thousandsSeparator, text, shown && /[1-9]/.test(shown) ? shown : '');
  if (shown === '') text = withPoint(text);
  if (/^0\.\d*$/.test(text)) return text;
  // Nobody groups thousands behind nothing: in every language this is a fraction.
  const [, zero, digits] = /^(0?)[.,](\d+)/.exec(text) ?? [];
  if (digits) return `${zero}.${digits.slice(0, MAX_FRACTION)}`;

  const isPointed = /[\d\s]\.\d/.test(text);
  const [whole, fraction = ''] = text.split(isPointed ? '.' : decimal);
  let number = onlyDigits(whole);
  if (fraction) number += `.${onlyDigits(fraction).slice(0, MAX_FRACTION)}`;
  if (/[.,]$/.test(text) && text.split(decimal).length < 3) number += '.';
  return number.split('.').length > 2 ? number.slice(0, -1) : number;
}

type Edit = {typed: string; caret: number; shown: string};

/**
 * A phone's field changes at once; what is shown for a key comes later, and is dropped when another key was pressed by then.
 * So a text that only lengthens or shortens the last one means the same change of what is shown. Null for any other text.
 */
export function sameChange(next: string, {typed, shown}: Omit<Edit, 'caret'>): string | null {
  if (!next || next === typed) return null;
  if (next.startsWith(typed)) return shown + next.slice(typed.length);
  const gone = typed.slice(next.length);
  const [end, goneEnd] = [shown.slice(-gone.length), gone].map(part => part.replaceAll(',', '.'));
  return typed === next + gone && end === goneEnd ? shown.slice(0, -gone.length) : null;
}

/** Where the caret belongs in the text that is shown after a change: behind the same digit, and behind a point just typed. */
export function caretAfter({typed, caret, shown}: Edit, {decimalPartSeparator: decimal}: Separators) {
  const before = withWesternDigits(typed.slice(0, caret));
  // The 0 before a point that begins the text was written by the field.
  if (/^[.,]$/.test(before) && shown.startsWith('0')) return Math.min(2, shown.length);
  let digits = onlyDigits(before).length;
  let at = 0;
  while (digits > 0 && at < shown.length) if (/\d/.test(shown[at++])) digits--;
  const isBehindPoint = /[.,]$/.test(before) && (shown[at] === decimal || shown.slice(at) === '.');
  return isBehindPoint ? at + 1 : at;
}
