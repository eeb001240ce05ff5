/*
 * Holds the plain logic of the sync dialog: which ids are ticked, which portfolios that leaves,
 * and the texts of a row.
 */
import {exactSum} from '#/model/decimal';
import type {FolioCoinFigures} from '#/model/profit';
import {getLatestTransactionDate} from '#/model/purchases';
import type {TextKey} from '#/translations';
import type {Folio, FolioId} from '#/types/folio';
import {utils} from '#/utils';

/** The ids that are ticked after a tap on one of them. */
export const toggled = (ids: FolioId[], id: FolioId) =>
  ids.includes(id) ? ids.filter(each => each !== id) : [...ids, id];

/**
 * Keeps the order of the portfolios, not of the taps. Ids that match none are ignored.
 */
export const pickedOf = (folios: Folio[], ids: FolioId[]) => folios.filter(({id}) => ids.includes(id));
export const leftOutOf = (folios: Folio[], ids: FolioId[]) => folios.filter(({id}) => !ids.includes(id));

type Shown = {
  folio: Folio;
  coins: FolioCoinFigures[];
  /** Of the display currency. */
  sign: string;
  lang: (key: TextKey, count?: number) => string;
};

/** A portfolio in the few words by which its owner knows it. */
export function getFolioSyncStats({folio, coins, sign, lang}: Shown) {
  const amount = (n: number) => String(utils.formatNumber({n}));
  // Adds up units of different coins: 2 of one and 3 of another make 5.
  const quantity = exactSum(coins.map(coin => coin.quantity));
  const balance = coins.reduce((sum, {computedBalance}) => sum + computedBalance, 0);
  // An updatedAt of 0 or none falls back to the latest transaction. Without transactions that
  // isn't a finite number, and a dash is shown. The dates are in milliseconds, hence the division
  // by 1000 below.
  const changed = folio.updatedAt || getLatestTransactionDate(folio);
  return {
    updatedText: Number.isFinite(changed) ? utils.longDate(changed / 1000) : '-',
    totalQuantityText: `${amount(quantity)} ${lang('folio.coinCount', quantity)}`,
    totalBalanceText: utils.money((coins.length && sign) || '$', amount(balance)),
    byCoinData: coins.map(coin => ({
      id: coin.id,
      symbol: coin.symbol,
      coinStatText: `${coin.quantity} ${lang('folio.coinCount', coin.quantity)} / ${sign}${amount(coin.computedBalance)}`,
    })),
  };
}
