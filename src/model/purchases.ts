import type {CoinItem} from '#/types/coins';
import type {Folio, FolioId, FolioTransaction} from '#/types/folio';
import {finite, fromUsd, toUsd, type Rates} from './currencies';
import {exactSum, runningTotals} from './decimal';
import {sameId} from './ids';

// What a coin's buys and sales come to. Amounts are US dollars unless the name says otherwise.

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
export function getAvgPrice(
  {purchases, currency}: {purchases: FolioTransaction[]; currency: string},
  rates: Rates,
) {
  const inOrder = byDate(purchases);
  const held = runningTotals(inOrder.map(quantityChange));
  let count = 0;
  let sum = 0;
  inOrder.forEach((purchase, index) => {
    if (!purchase.sale) {
      count += 1;
      sum += toUsd(purchase.price, purchase.currency, rates);
    }
    if (held[index] <= 0) count = sum = 0;
  });
  const avgBuyPriceUSD = count ? sum / count : 0;
  return {avgBuyPriceUSD, computedAvgPrice: fromUsd(avgBuyPriceUSD, currency, rates)};
}

/** What a transaction has gained since: a buy when the price rose, a sale when it fell. */
function calcSinglePurchaseProfit(
  {purchaseData, priceUsd}: {purchaseData: FolioTransaction; priceUsd: number},
  rates: Rates,
) {
  const {price, currency} = purchaseData;
  const inUsd = finite((priceUsd - toUsd(price, currency, rates)) * quantityChange(purchaseData));
  return {inUsd, inCurrency: fromUsd(inUsd, currency, rates)};
}

/** The gain of each transaction, in their order, and of all in US dollars. */
export function computeProfits(
  {purchases, priceUsd}: {purchases: FolioTransaction[]; priceUsd: number},
  rates: Rates,
) {
  const profits = purchases.map(purchaseData => calcSinglePurchaseProfit({purchaseData, priceUsd}, rates));
  return {profits, purchases, currencyProfitTotal: profits.reduce((sum, {inUsd}) => sum + inUsd, 0)};
}

type PurchaseCard = {
  coinData: Pick<CoinItem, 'priceUsd'>;
  purchaseData: Pick<FolioTransaction, 'currency' | 'price'>;
  /** Whether today's price takes the place of the transaction's own. */
  useBasePrice?: boolean;
};

/** The price that the editor shows for a transaction, in the transaction's currency. */
export function calcPurchaseCard(
  {coinData, purchaseData: {currency, price}, useBasePrice = true}: PurchaseCard,
  rates: Rates,
) {
  const pricePerUnitBase = fromUsd(coinData.priceUsd, currency, rates);
  return {currency, pricePerUnitBase, pricePerUnit: useBasePrice ? pricePerUnitBase : price};
}

/** When the last transaction of a portfolio took place; minus infinity without any. */
export const getLatestTransactionDate = ({folio_coins}: Pick<Folio, 'folio_coins'>) =>
  Object.values(folio_coins)
    .flatMap(({purchases}) => purchases)
    .reduce((latest, {createDate}) => Math.max(latest, createDate), -Infinity);

/** The stored transactions of a coin in one portfolio. */
export const purchasesIn = (folios: Folio[], folioId: FolioId | undefined, coinId: number) =>
  folios.find(({id}) => sameId(id, folioId))?.folio_coins[coinId]?.purchases ?? [];

type Placed = {coinId: number; folioId: FolioId; transactions: FolioTransaction[]};

/**
 * Whether no portfolio has sold more than it bought once it holds these transactions. They take the place of stored
 * ones with the same ids, which leave the portfolio that they stood in.
 */
export function isCovered(folios: Folio[], {coinId, folioId, transactions}: Placed) {
  const isReplaced = ({uid}: FolioTransaction) => transactions.some(each => sameId(each.uid, uid));
  return folios.every(({id}) => {
    const stored = purchasesIn(folios, id, coinId);
    const rest = stored.filter(each => !isReplaced(each));
    if (sameId(id, folioId)) return calculateQuantity([...rest, ...transactions]) >= 0;
    return rest.length === stored.length || calculateQuantity(rest) >= 0;
  });
}

type Transfer = {
  folio_all: Folio[];
  coinId: number;
  folioId: FolioId;
  recieverFolioId: FolioId;
  transactionTransferId: FolioTransaction['uid'];
};

/** Both coins' transactions after one has moved; false when either portfolio would then hold less than nothing. */
export function transferCheck({
  folio_all,
  coinId,
  folioId,
  recieverFolioId,
  transactionTransferId,
}: Transfer) {
  const source = purchasesIn(folio_all, folioId, coinId);
  const moved = source.find(({uid}) => sameId(uid, transactionTransferId));
  if (!moved) return false;

  const newSourceTransactions = source.filter(({uid}) => !sameId(uid, transactionTransferId));
  const newDestTransactions = [...purchasesIn(folio_all, recieverFolioId, coinId), moved];
  const areSound = [newSourceTransactions, newDestTransactions].every(list => calculateQuantity(list) >= 0);
  return areSound && {newDestTransactions, newSourceTransactions};
}
