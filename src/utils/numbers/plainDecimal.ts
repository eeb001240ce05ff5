/** A number, or the text of one, written without exponent: 5e-7 is "0.0000005". Other texts stay as typed. */
export function toPlainDecimal(n: number | string): string {
  const text = String(n);
  const parts = /e/i.test(text) && /^([-+]?)(\d*)\.?(\d*)e([-+]?\d+)$/i.exec(text);
  if (!parts) return text;
  const [, sign, whole, fraction, exponent] = parts;
  const digits = whole + fraction;
  const point = whole.length + Number(exponent);
  if (point <= 0) return `${sign}0.${'0'.repeat(-point)}${digits}`;
  const shifted = digits.padEnd(point, '0');
  return sign + shifted.slice(0, point) + (shifted.length > point ? `.${shifted.slice(point)}` : '');
}
