import type {
  ApiFolio,
  ApiTransaction,
  Folio,
  FolioCoins,
  FolioTransaction,
  WireTransaction,
} from '#/types/folio';
import {sameId} from './ids';

const toList = <T>(value: T | T[] | null | undefined): T[] =>
  value == null ? [] : Array.isArray(value) ? value : [value];

const toWire = ({name, sale, price, currency, quantity, createDate}: FolioTransaction): WireTransaction => ({
  name,
  sale,
  price,
  currency,
  quantity,
  date: createDate / 1000,
});

const fromApi = ({id, name, sale, price, quantity, date, currency}: ApiTransaction): FolioTransaction => ({
  uid: id,
  name,
  sale,
  price,
  quantity,
  createDate: date * 1000,
  currency: currency?.toUpperCase() ?? '',
});

/** Transactions in the form in which they are sent or, with `toServer` false, from the server's form. */
export function apiTransactionFormat(
  transactions: FolioTransaction | FolioTransaction[] | undefined,
  toServer?: true,
): WireTransaction[];
export function apiTransactionFormat(
  transactions: ApiTransaction | ApiTransaction[] | undefined,
  toServer: false,
): FolioTransaction[];
export function apiTransactionFormat(transactions: any, toServer = true): any[] {
  return toServer ? toList(transactions).map(toWire) : toList(transactions).map(fromApi);
}

function coinsOf(transactions: ApiTransaction[]) {
  const coins: FolioCoins = {};
  for (const transaction of transactions) {
    const {coinId, date} = transaction;
    const coin = (coins[coinId] ??= {created: date * 1000, purchases: []});
    coin.created = Math.min(coin.created, date * 1000);
    coin.purchases.push(fromApi(transaction));
  }
  return coins;
}

function toFolio({id, main, name, date, createdAt, updatedAt, transactions: sent}: ApiFolio): Folio {
  const transactions = Array.isArray(sent) ? sent : [];
  // Without any date the last change is unknown.
  const changed = updatedAt || transactions.reduce((latest, each) => Math.max(latest, each.date), 0);
  return {
    id,
    main,
    name,
    createdAt: (date || createdAt || 0) * 1000,
    updatedAt: changed * 1000,
    folio_coins: coinsOf(transactions),
  };
}

type Empty = Record<string, never>;

/** The account's portfolios as the app keeps them; an empty record holds none. */
export const transformApiData = (data: ApiFolio | (ApiFolio | Empty)[] | Empty | null | undefined): Folio[] =>
  toList(data as ApiFolio | ApiFolio[])
    .filter(folio => folio && typeof folio === 'object' && Object.keys(folio).length > 0)
    .map(toFolio);

/** The account's portfolios, followed by those that only the device has. */
export const joinFolios = (account: Folio[], device: Folio[]): Folio[] => [
  ...account,
  ...device.filter(({id}) => !account.some(folio => sameId(folio.id, id))),
];
