import type {ComputedCoin, PeriodValues} from '#/model/profit';

/** What a coin gained in a period of the portfolio's chips; since its purchase for the one that is no market period. */
export function profitOf(coin: ComputedCoin, period: string) {
  const {computedProfitTotal, computedPercentProfit} =
    coin.periodValues[period as keyof PeriodValues] ?? coin;
  return {amount: computedProfitTotal, percent: computedPercentProfit};
}
