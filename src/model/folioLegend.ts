import {finite} from './currencies';
import {balanceOf, type ComputedCoin} from './profit';

/** One slice of a portfolio's donut. */
export type LegendEntry = Pick<ComputedCoin, 'id' | 'name' | 'symbol' | 'computedBalance' | 'quantity'> & {
  color: string;
  /** Share of the portfolio's balance. */
  percentage: number;
  /** Large enough to be drawn at its real size. */
  show: boolean;
  /** The size that is drawn, in percent. */
  fakePercentage: number;
};
type Entry = Omit<LegendEntry, 'fakePercentage'>;

const SMALLEST_SHOWN = 0.28;
const SLIVER = 0.5;

/** Gives slivers a visible size, taken from the largest slices. The entries come largest first. */
function adjustForDonutChart(entries: Entry[]): LegendEntry[] {
  const slices: LegendEntry[] = [];
  let donor = 0;
  for (const entry of entries) {
    if (entry.show || !slices[donor] || slices[donor].fakePercentage - SLIVER <= 1) {
      slices.push({...entry, fakePercentage: entry.percentage});
      continue;
    }
    slices[donor].fakePercentage -= SLIVER;
    const next = slices[donor + 1]?.fakePercentage ?? 0;
    if (next >= slices[donor].fakePercentage) donor += 1;
    slices.push({...entry, fakePercentage: SLIVER});
  }
  const missing = 100 - slices.reduce((sum, {fakePercentage}) => sum + fakePercentage, 0);
  if (missing > 0 && slices.length) slices[0].fakePercentage += missing;
  return slices;
}

/** The donut of a portfolio's coins; `colors` are taken in turn. */
export function folioLegend(coins: ComputedCoin[], colors: readonly string[]): LegendEntry[] {
  const total = balanceOf(coins);
  const largestFirst = [...coins].sort((a, b) => b.computedBalance - a.computedBalance);
  const entries = largestFirst.map(({id, name, symbol, computedBalance, quantity}, index): Entry => {
    const percentage = finite((computedBalance / total) * 100);
    const color = index % colors.length;
    // The last slice touches the first one in the ring.
    const meetsFirst = index > 0 && index === coins.length - 1 && color === 0;
    return {
      color: colors[meetsFirst ? 1 : color],
      id,
      percentage,
      name,
      computedBalance,
      symbol,
      quantity,
      show: percentage > SMALLEST_SHOWN,
    };
  });
  return adjustForDonutChart(entries);
}
