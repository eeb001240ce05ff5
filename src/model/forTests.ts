/*
 * Small fixtures that the tests share.
 */
import type {CoinItem} from '#/types/coins';
import type {FolioTransaction} from '#/types/folio';

/**
 * Dollars for one unit: 200 dollars make 160 euros.
 */
export const rates = {USD: 1, EUR: 1.25, BTC: 50_000};

export const coin = {id: 7, priceUsd: 200, volume24hUsd: 1000, marketCapUsd: 5000} as CoinItem;

export type Deal = ['buy' | 'sell', quantity: number, price: number, day: number, currency?: string];

/**
 * The uid is the place in the list, from 0, so separate calls repeat uids.
 */
export const deals = (...list: Deal[]) =>
  list.map(
    ([kind, quantity, price, createDate, currency = 'USD'], uid) =>
      ({uid, sale: kind === 'sell', quantity, price, createDate, currency}) as FolioTransaction,
  );
