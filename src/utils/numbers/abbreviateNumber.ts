/*
 * Shortens large numbers to a figure with a unit letter, and gives the letter alone for axes. Both
 * exports share one table of units; what fits no unit goes to formatNumber.
 */
import {formatNumber, getNumberFormatting, type NumberFormat} from './formatNumber';

/**
 * Largest first: the search takes the first unit that fits.
 */
const units = [
  {from: 1e15, letter: 'Q'},
  {from: 1e12, letter: 'T'},
  {from: 1e9, letter: 'B'},
  {from: 1e6, letter: 'M'},
  {from: 1e3, letter: 'K'},
];
/**
 * Without trillions T is skipped but Q is not: 1.5e12 gives 1500B, 2e15 gives 2Q.
 */
const unitOf = (size: number, trillions: boolean) =>
  units.find(({from, letter}) => size >= from && (trillions || letter !== 'T'));

type Abbreviation<N> = Pick<NumberFormat, 'rule1' | 'rule2' | 'rule3'> & {
  num: N;
  precision?: number;
  trillions?: boolean;
};

/** 1500 as "1.5K". What rounds up to 1000 of its unit stays there: "1000K". */
export function abbreviateNumber<N>({
  num,
  precision = 1,
  trillions = false,
  ...rules
}: Abbreviation<N>): string | N {
  if (typeof num !== 'number') return num;
  if (Number.isNaN(num)) return '--';
  const unit = Number.isFinite(num) && unitOf(Math.abs(num), trillions);
  if (!unit) return formatNumber({n: num, ...rules});
  const short = String(Number((num / unit.from).toFixed(precision)));
  return short.replace('.', getNumberFormatting().decimalPartSeparator) + unit.letter;
}

/** The letter alone, for the labels of an axis. */
export function getNumberPostfix(n?: number | null, trillions = false): string {
  if (!n || n < 1000) return '';
  // Tested before the table, so 5e15 ends in T here, not Q.
  if (trillions && n >= 1e12) return 'T';
  return unitOf(n, false)?.letter ?? '';
}
