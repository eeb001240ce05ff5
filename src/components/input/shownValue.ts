import {utils} from '#/utils';

export type FieldValue = string | number | null | undefined;

/** Whether two values are the same price: to 8 decimals, however they are written. */
export function isSameValue(value: FieldValue, other: FieldValue) {
  const [a, b] = [value, other].map(one => (one == null || one === '' ? NaN : Number(one)));
  return Number.isFinite(a) && Number.isFinite(b) && a.toFixed(8) === b.toFixed(8);
}

type Shown = {
  value: FieldValue;
  /** The user typed it: it is shown in full, as it was typed. */
  isTyped: boolean;
  isCurrent: boolean;
};

/** A numeric field's text in the number format of the interface language. */
export function maskedText({value, isTyped, isCurrent}: Shown): string {
  if (value == null || value === '' || value === 0) return '';
  const [, fraction = ''] = String(value).split('.');
  const asTyped = {
    keepZeros: fraction.endsWith('0') || Number(value) < 1,
    maskedInput: !isCurrent,
    removeInsignificantZeroes: false,
  };
  return String(utils.formatNumber({n: value, ...(isTyped && asTyped)}));
}
