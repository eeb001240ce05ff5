import {getLang} from '../storeNow';
import {toPlainDecimal} from './plainDecimal';
import {separatorsIn, thousandsFormatter} from './separators';

export type NumberFormat = {
  /** The value; a text is read as one decimal number. */
  n: number | string | null | undefined;
  /** Decimals below 1. */
  rule1?: number;
  /** Decimals from 1 to below 10. */
  rule2?: number;
  /** Decimals from 10 to below 1000. */
  rule5?: number;
  /** Decimals from 1000 on. */
  rule3?: number;
  /** Drops the sign. */
  abs?: boolean;
  /** A fixed number of decimals in place of the rules by size. */
  precision?: number | null;
  /** Shows the fraction as given, zeros at its end included. */
  keepZeros?: boolean;
  /** The text of the rules by size as it is: zeros stay, no separators. */
  skipFormatting?: boolean;
  /** Drops the fraction. */
  replaceTrailing?: boolean;
  /** `n` is the text of a number being typed. */
  maskedInput?: boolean;
  /** Two significant digits below 1. */
  toNearestDecimal?: boolean;
  removeInsignificantZeroes?: boolean;
};

/** The separators of the interface language; spaced ones also until the server's language list is known. */
export const getNumberFormatting = () => separatorsIn(getLang());

export function removeTrailingZeroes<N extends number | string>({n}: {n: N}): string | N {
  const value = Number(n);
  return Number.isNaN(value) ? n : toPlainDecimal(value);
}

/** Spells out small numbers that would otherwise be written with an exponent. */
export const removeSciNot = (n: number) => (n >= 1 || n === 0 ? n : toPlainDecimal(n));

function bySize(value: number, {rule1 = 8, rule2 = 8, rule5 = 4, rule3 = 2, toNearestDecimal}: NumberFormat) {
  const size = Math.abs(value);
  if (size < 1 && toNearestDecimal) return toPlainDecimal(value.toPrecision(2));
  if (size < 0.000001) return toPlainDecimal(value.toPrecision(1));
  if (size < 1) return toPlainDecimal(Number(value.toFixed(rule1)));
  if (size < 10) return toPlainDecimal(Number(value.toFixed(rule2)));
  return value.toFixed(size < 1000 ? rule5 : rule3);
}

// The digits are copied: a long fraction, as wallets give it, would change when read as a number.
function withGivenFraction(given: string, value: number) {
  const [whole, fraction] = given.split('.');
  const digits = whole.replace(/^[-+]?0*/, '') || '0';
  return `${value < 0 ? '-' : ''}${digits}.${fraction}`;
}

/**
 * The display text of a number in the interface language.
 * 0 and what is no number come back as given, so that a field shows what was typed into it.
 */
export function formatNumber<N extends NumberFormat['n']>(options: NumberFormat & {n: N}): string | N {
  const {n, abs, precision, keepZeros, skipFormatting, replaceTrailing, maskedInput} = options;
  const {removeInsignificantZeroes = true} = options;
  const signed = Number(n);
  if (n == null || signed === 0) return n;
  if (!Number.isFinite(signed)) return typeof n === 'string' && Number.isNaN(signed) ? n : '0';

  const value = abs ? Math.abs(signed) : signed;
  const base = bySize(value, options);
  if (skipFormatting) return base;

  const given = toPlainDecimal(typeof n === 'string' ? n.trim() : n);
  let text = typeof precision === 'number' ? value.toFixed(precision) : base;
  if (maskedInput || Math.abs(value) >= 1e21) text = given;
  if (removeInsignificantZeroes) text = removeTrailingZeroes({n: text});
  if (replaceTrailing) text = text.replace(/\..+/, '');
  if (keepZeros && !Number.isInteger(value)) text = withGivenFraction(given, value);

  const language = getNumberFormatting();
  const shown = thousandsFormatter({num: text, ...language});
  return given.endsWith('.') ? shown + language.decimalPartSeparator : shown;
}
