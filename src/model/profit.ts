import type {CoinItem} from '#/types/coins';
import type {Folio, FolioTransaction} from '#/types/folio';
import {finite, fromUsd, type Rates} from './currencies';
import {calculateQuantity, computeProfits, getAvgPrice} from './purchases';

// All amounts are US dollars inside and are converted to the display currency at the end.

const periods = {
  hr1: ['percentChange1h', 'price1hUsd'],
  hr24: ['percentChange24h', 'price24hUsd'],
  days7: ['percentChange7d', 'price7dUsd'],
  mon1: ['percentChange1m', 'price1mUsd'],
  mon3: ['percentChange3m', 'price3mUsd'],
  mon6: ['percentChange6m', 'price6mUsd'],
  year: ['percentChange1y', 'price1yUsd'],
} as const;
type Period = keyof typeof periods;
const periodEntries = Object.entries(periods) as [Period, (typeof periods)[Period]][];

export type PeriodValues = Record<Period, {computedProfitTotal: number; computedPercentProfit: number}>;

/** The price at the start of a period. */
function startPrice(priceUsd: number, change: number, known?: number) {
  if (known) return known;
  // From a doubling on, the usual product would be 0 or less.
  return change >= 100 ? priceUsd / (1 + change / 100) : priceUsd * (1 - change / 100);
}

type Holding = {coinInfo: CoinItem; currency: string; computedQuantity: number; computedBalanceUSD: number};

/** What the coins held now gained over each period, as if they had been held all along. */
export function calcPeriodValues(
  {coinInfo, currency, computedQuantity, computedBalanceUSD}: Holding,
  rates: Rates,
): PeriodValues {
  const values = {} as PeriodValues;
  for (const [period, [change, start]] of periodEntries) {
    const before = startPrice(coinInfo.priceUsd, coinInfo[change] ?? 0, coinInfo[start]) * computedQuantity;
    values[period] = {
      computedProfitTotal: fromUsd(computedBalanceUSD - before, currency, rates),
      computedPercentProfit: finite((computedBalanceUSD / before - 1) * 100),
    };
  }
  return values;
}

/** The gain in percent; holding something that cost nothing counts as 100. */
export function percentProfit(balance: number, cost: number) {
  const percent = (balance / cost - 1) * 100;
  return percent === Infinity ? 100 : finite(percent);
}

/** The market figures of a coin in a currency. */
const calcCoinInfo = ({coinInfo, currency}: {coinInfo: CoinItem; currency: string}, rates: Rates) => ({
  computedPrice: fromUsd(coinInfo.priceUsd, currency, rates),
  computedVolume: fromUsd(coinInfo.volume24hUsd, currency, rates),
  computedMarketCap: fromUsd(coinInfo.marketCapUsd, currency, rates),
});

type HeldCoin = {coinInfo: CoinItem; currency: string; purchases: FolioTransaction[]};

/** Everything that a portfolio shows of one coin. */
export function calcCoin({coinInfo, currency, purchases}: HeldCoin, rates: Rates) {
  const {id, name, rank, image, symbol, active, lastUpdated} = coinInfo;
  // The market may know no price. What was gained is unknown then, and counts as nothing.
  const priceUsd = coinInfo.priceUsd ?? NaN;
  const computedQuantity = calculateQuantity(purchases);
  const {avgBuyPriceUSD, computedAvgPrice} = getAvgPrice({purchases, currency}, rates);
  const computedBalanceUSD = priceUsd * computedQuantity;
  const cost = avgBuyPriceUSD * computedQuantity;
  const profit = fromUsd(computedBalanceUSD - cost, currency, rates);
  return {
    id,
    name,
    rank,
    image,
    symbol,
    active,
    lastUpdated,
    profits: computeProfits({purchases, priceUsd}, rates),
    periodValues: calcPeriodValues({coinInfo, currency, computedQuantity, computedBalanceUSD}, rates),
    ...calcCoinInfo({coinInfo, currency}, rates),
    computedQuantity,
    computedAvgPrice,
    computedPercentProfit: percentProfit(computedBalanceUSD, cost),
    computedCurrencyProfit: profit,
    computedBalance: fromUsd(computedBalanceUSD, currency, rates),
    filterCurrency: currency,
    quantity: computedQuantity,
    computedProfitTotal: profit,
  };
}

export type ComputedCoin = ReturnType<typeof calcCoin>;

/** What coins are worth together. */
export const balanceOf = (coins: ComputedCoin[]) =>
  coins.reduce((sum, {computedBalance}) => sum + computedBalance, 0);

export type FolioCoinFigures = ComputedCoin & {
  /** When the coin came into the portfolio. */
  folioAddDate: number;
};

/** The computed coins of a portfolio. A coin whose record has not arrived yet is left out of everything. */
export const computedCoins = (
  {folio_coins}: Folio,
  records: Record<number, CoinItem | undefined>,
  currency: string,
  rates: Rates,
): FolioCoinFigures[] =>
  Object.entries(folio_coins).flatMap(([id, {created, purchases}]) => {
    const coinInfo = records[Number(id)];
    return coinInfo?.id === undefined
      ? []
      : [{...calcCoin({coinInfo, currency, purchases}, rates), folioAddDate: created}];
  });
