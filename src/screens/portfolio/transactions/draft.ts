import {AppConstants} from '#/constants/AppConstants';
import {isMoney, type Rates} from '#/model/currencies';
import {calcPurchaseCard} from '#/model/purchases';
import type {CoinItem} from '#/types/coins';
import type {FolioTransaction} from '#/types/folio';
import {utils} from '#/utils';

/** A transaction while it is edited: numbers stand as they were typed. */
export type Draft = Omit<FolioTransaction, 'price' | 'quantity'> & {
  /** Null until somebody types one: then it is what the coin costs at the moment. */
  price: number | string | null;
  quantity: number | string | null;
};

type Coin = Partial<Pick<CoinItem, 'name' | 'priceUsd' | 'symbol'>>;

/**
 * Today's price of one coin in a currency; 0 while the coin's price or the rate isn't known. Prices and rates come at
 * different times, yet a bitcoin always costs one bitcoin.
 */
export const marketPrice = ({name = '', priceUsd = 0, symbol = ''}: Coin, currency: string, rates: Rates) =>
  symbol === currency && isMoney({name, symbol})
    ? 1
    : calcPurchaseCard({coinData: {priceUsd}, purchaseData: {currency, price: 0}}, rates).pricePerUnitBase;

/** The draft with the price that it has now. What the market doesn't tell is left to the user. */
export const priced = (draft: Draft, coin: Coin, rates: Rates): Draft => ({
  ...draft,
  price: draft.price ?? (utils.removeSciNot(marketPrice(coin, draft.currency, rates)) || ''),
});

/** Ether is bought with bitcoins. */
const firstCurrency = ({symbol}: Coin) => (symbol === 'ETH' ? 'BTC' : 'USD');

export const newDraft = ({name, sale, coin}: {name: string; sale: boolean; coin: Coin}): Draft => ({
  ...AppConstants.folioPurchaseBase,
  uid: utils.generateUID(),
  createDate: Date.now(),
  currency: firstCurrency(coin),
  name,
  sale,
});

/** What is typed, as the number it begins with. */
const typed = (value: Draft['quantity']) => parseFloat(String(value ?? ''));

export const totalOf = ({price, quantity}: Draft) => (typed(price) || 0) * (typed(quantity) || 0);

export const isFilledIn = (drafts: Draft[]) =>
  drafts.every(({price, quantity}) => Number.isFinite(typed(price)) && typed(quantity) > 0);

export const toTransactions = (drafts: Draft[]): FolioTransaction[] =>
  drafts.map(draft => ({...draft, price: typed(draft.price), quantity: typed(draft.quantity)}));
