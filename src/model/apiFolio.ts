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

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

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
  currency: String(currency ?? '').toUpperCase(),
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
  // One that names no coin can't be shown; the others are.
  const transactions = toList(sent).filter(each => isRecord(each) && each.coinId != null);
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
type Answer = ApiFolio | (ApiFolio | Empty)[] | Empty | null | undefined;

const isFolio = (value: ApiFolio) => isRecord(value) && value.id != null;
const isEmpty = (value: object) => isRecord(value) && !Array.isArray(value) && !Object.keys(value).length;

/** The account's portfolios as the app keeps them; an empty record holds none. */
export const transformApiData = (data: Answer): Folio[] =>
  toList(data as ApiFolio | ApiFolio[])
    .filter(isFolio)
    .map(toFolio);

/**
 * Whether an answer holds portfolios and nothing else. A damaged one must not pass for an account without portfolios:
 * the device's would take the place of those that are there.
 */
export const holdsApiFolios = (data: Answer): boolean =>
  toList(data as ApiFolio | ApiFolio[]).every(each => isFolio(each) || isEmpty(each));

/** The account's portfolios, followed by those that only the device has. */
export const joinFolios = (account: Folio[], device: Folio[]): Folio[] => [
  ...account,
  ...device.filter(({id}) => !account.some(folio => sameId(folio.id, id))),
];
