import isEqual from 'fast-deep-equal';
import type {Folio} from '#/types/folio';
import {sameId} from './ids';
import {getLatestTransactionDate} from './purchases';

const find = (list: Folio[], folio: Folio) => list.find(({id}) => sameId(id, folio.id));
const toSeconds = (milliseconds: number) => Math.floor(milliseconds / 1000);

/** Device and account may note the same change some seconds apart. */
const LEEWAY = 10;

const haveSameIds = (device: Folio[], account: Folio[]) =>
  device.length === account.length && device.every(folio => find(account, folio));

/** Whether only the user can say which portfolios count: the device's or the account's. */
export function requiresManualSync(device: Folio[], account: Folio[]): boolean {
  if (!haveSameIds(device, account)) return true;
  return device.some(folio => {
    const other = find(account, folio)!;
    const [newest, newestThere] = [folio, other]
      .map(getLatestTransactionDate)
      .map(date => toSeconds(date ?? 0));
    const [changed, changedThere] = [folio, other].map(({updatedAt}) => toSeconds(updatedAt));
    return newest !== newestThere || Math.abs(changed - changedThere) > LEEWAY;
  });
}

/** What a user would see of a portfolio; times are compared in the seconds that the account keeps. */
const contentOf = ({name, folio_coins}: Folio) => ({
  name,
  coins: Object.entries(folio_coins)
    .filter(([, {purchases}]) => purchases.length)
    .map(([id, {purchases}]) => [
      id,
      purchases
        .map(({uid, sale, price, quantity, createDate, currency}) =>
          [uid, sale, price, quantity, toSeconds(createDate), currency].join(),
        )
        .sort(),
    ]),
});

/** Whether both lists hold the same portfolios with the same names, coins and transactions, whenever changed. */
export const holdSame = (device: Folio[], account: Folio[]): boolean =>
  haveSameIds(device, account) &&
  device.every(folio => isEqual(contentOf(folio), contentOf(find(account, folio)!)));
