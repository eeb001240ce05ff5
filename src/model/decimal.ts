// People enter decimal numbers, and sums of them must come out as on paper: 0.1 + 0.7 is 0.8. Numbers are scaled to
// integers by the most decimals among them; larger ones take the slow road.

/** Nearer to 2 ** 53 a scaled number may be rounded to the integer beside its own. */
const LARGEST_EXACT = 2 ** 51;
const powers = Array.from({length: 23}, (_, exponent) => 10 ** exponent);
const TOO_MANY = powers.length;

/** How many decimals a number needs, `least` or more, or too many for the fast road. */
function decimalsOf(value: number, least: number) {
  for (let decimals = least; decimals < TOO_MANY; decimals++) {
    const scaled = value * powers[decimals];
    if (Math.abs(scaled) > LARGEST_EXACT) return TOO_MANY;
    if (Math.round(scaled) / powers[decimals] === value) return decimals;
  }
  return TOO_MANY;
}

/** The digits of a number as one integer, and how many of them are decimals. */
function digitsOf(value: number) {
  const [mantissa, exponent = '0'] = String(value).split('e');
  const [whole, fraction = ''] = mantissa.split('.');
  return {digits: BigInt(whole + fraction), decimals: fraction.length - Number(exponent)};
}

function slowTotals(values: number[]) {
  const parts = values.map(digitsOf);
  const most = Math.max(0, ...parts.map(({decimals}) => decimals));
  let total = 0n;
  return parts.map(({digits, decimals}) => {
    total += digits * 10n ** BigInt(most - decimals);
    return Number(`${total}e-${most}`);
  });
}

/** The exact sum after each of the values. */
export function runningTotals(values: number[]): number[] {
  let most = 0;
  let size = 0;
  for (const value of values) {
    most = decimalsOf(value, most);
    size += Math.abs(value);
  }
  if (most === TOO_MANY || size * powers[most] > LARGEST_EXACT) return slowTotals(values);

  const scale = powers[most];
  let total = 0;
  return values.map(value => {
    total += Math.round(value * scale);
    return total / scale;
  });
}

/** The exact sum. */
export const exactSum = (values: number[]) => runningTotals(values).at(-1) ?? 0;
