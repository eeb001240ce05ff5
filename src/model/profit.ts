import type {CoinItem} from '#/types/coins';
import type {Folio, FolioTransaction} from '#/types/folio';
import {finite, fromUsd, toUsd, type Rates} from './currencies';
import {exactSum, runningTotals} from './decimal';

// All amounts are US dollars inside and are converted to the display currency at the end.

const quantityChange = ({sale, quantity}: FolioTransaction) => {
  const amount = finite(Number(quantity));
  return sale ? -amount : amount;
};

/** What is left of a coin after its buys and sales. */
export const calculateQuantity = (purchases: FolioTransaction[]) => exactSum(purchases.map(quantityChange));

const byDate = (purchases: FolioTransaction[]) =>
  purchases.every(({createDate}, index) => index === 0 || purchases[index - 1].createDate <= createDate)
    ? purchases
    : [...purchases].sort((a, b) => a.createDate - b.createDate);

/** The mean of the buy prices since the holding was last empty; the quantities don't weigh. */
export function averageBuyPrice(purchases: FolioTransaction[], rates: Rates) {
  const inOrder = byDate(purchases);
  const held = runningTotals(inOrder.map(quantityChange));
  let count = 0;
  let sum = 0;
  inOrder.forEach(({sale, price, currency}, index) => {
    if (!sale) {
      count += 1;
      sum += toUsd(price, currency, rates);
    }
    if (held[index] <= 0) count = sum = 0;
  });
  return count ? sum / count : 0;
}

export type TransactionProfit = {
  inUsd: number;
  /** In the transaction's own currency. */
  inCurrency: number;
};

/** What a transaction has gained since: a buy when the price rose, a sale when it fell. */
export function transactionProfit(
  {price, currency, quantity, sale}: FolioTransaction,
  priceUsd: number,
  rates: Rates,
): TransactionProfit {
  const gained = (priceUsd - toUsd(price, currency, rates)) * quantity * (sale ? -1 : 1);
  return {inUsd: gained, inCurrency: fromUsd(gained, currency, rates)};
}

export function transactionProfits(purchases: FolioTransaction[], priceUsd: number, rates: Rates) {
  const profits = purchases.map(purchase => transactionProfit(purchase, priceUsd, rates));
  return {profits, purchases, currencyProfitTotal: profits.reduce((sum, {inUsd}) => sum + inUsd, 0)};
}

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

/** What the coins held now gained over each period, as if they had been held all along. */
export function periodValues(coin: CoinItem, quantity: number, currency: string, rates: Rates): PeriodValues {
  const balance = coin.priceUsd * quantity;
  const entries = periodEntries.map(([period, [change, start]]) => {
    const before = startPrice(coin.priceUsd, coin[change] ?? 0, coin[start]) * quantity;
    const values = {
      computedProfitTotal: fromUsd(balance - before, currency, rates),
      computedPercentProfit: finite((balance / before - 1) * 100),
    };
    return [period, values];
  });
  return Object.fromEntries(entries);
}

/** The gain in percent; holding something that cost nothing counts as 100. */
function percentProfit(balance: number, cost: number) {
  const percent = (balance / cost - 1) * 100;
  return percent === Infinity ? 100 : finite(percent);
}

/** The market figures of a coin in a currency. */
export const coinFigures = (coin: CoinItem, currency: string, rates: Rates) => ({
  computedPrice: fromUsd(coin.priceUsd, currency, rates),
  computedVolume: fromUsd(coin.volume24hUsd, currency, rates),
  computedMarketCap: fromUsd(coin.marketCapUsd, currency, rates),
});

/** Everything that a portfolio shows of one coin. */
export function computedCoin(coin: CoinItem, purchases: FolioTransaction[], currency: string, rates: Rates) {
  const {id, name, rank, image, symbol, active, lastUpdated, priceUsd} = coin;
  const quantity = calculateQuantity(purchases);
  const averagePrice = averageBuyPrice(purchases, rates);
  const balance = priceUsd * quantity;
  const cost = averagePrice * quantity;
  const profit = fromUsd(balance - cost, currency, rates);
  return {
    id,
    name,
    rank,
    image,
    symbol,
    active,
    lastUpdated,
    profits: transactionProfits(purchases, priceUsd, rates),
    periodValues: periodValues(coin, quantity, currency, rates),
    ...coinFigures(coin, currency, rates),
    computedQuantity: quantity,
    computedAvgPrice: fromUsd(averagePrice, currency, rates),
    computedPercentProfit: percentProfit(balance, cost),
    computedCurrencyProfit: profit,
    computedBalance: fromUsd(balance, currency, rates),
    filterCurrency: currency,
    quantity,
    computedProfitTotal: profit,
  };
}

export type ComputedCoin = ReturnType<typeof computedCoin>;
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
    const record = records[Number(id)];
    return record?.id === undefined
      ? []
      : [{...computedCoin(record, purchases, currency, rates), folioAddDate: created}];
  });

/** When the last transaction of a portfolio took place; minus infinity without any. */
export const getLatestTransactionDate = ({folio_coins}: Folio) =>
  Object.values(folio_coins)
    .flatMap(({purchases}) => purchases)
    .reduce((latest, {createDate}) => Math.max(latest, createDate), -Infinity);
