import {generateUID} from '#/platform/running/generateUID';
import type {Folio, FolioTransaction} from '#/types/folio';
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

/** What a user sees of a transaction; times are compared in the seconds that the account keeps. */
const textOf = (coinId: string, transaction: FolioTransaction) => {
  const {name, sale, price, quantity, createDate, currency} = transaction;
  return JSON.stringify([
    coinId,
    name ?? '',
    Boolean(sale),
    price,
    quantity,
    toSeconds(createDate),
    currency,
  ]);
};
const transactionsOf = ({folio_coins}: Folio) =>
  Object.entries(folio_coins).flatMap(([id, {purchases}]) => purchases.map(each => textOf(id, each)));

/** What is left of `all` when each of the others has taken away the one that it is like. */
function rest<T>(all: T[], others: T[], isLike: (one: T, other: T) => boolean): T[] {
  const free = [...others];
  return all.filter(one => {
    const at = free.findIndex(other => isLike(one, other));
    if (at >= 0) free.splice(at, 1);
    return at < 0;
  });
}

const isSame = (one: string, other: string) => one === other;

/** Whether nothing is lost when the other portfolio alone is kept: it is its twin, or the same one with more in it. */
function isHeldBy(folio: Folio, other: Folio): boolean {
  const [own, others] = [folio, other].map(transactionsOf);
  return (
    folio.name === other.name &&
    (own.length === others.length || sameId(folio.id, other.id)) &&
    !rest(own, others, isSame).length
  );
}

/** Whether both have the same name and the same transactions, whatever ids they bear and whenever they were changed. */
export const areTwins = (one: Folio, other: Folio): boolean => isHeldBy(one, other) && isHeldBy(other, one);

/** Whether both lists hold the same portfolios. A list that was uploaded bears other ids afterwards. */
export const holdSame = (device: Folio[], account: Folio[]): boolean =>
  device.length === account.length && !rest(device, account, areTwins).length;

/** Of these portfolios, those with anything in them that would be gone if only the others were kept. */
export const lostWithout = (folios: Folio[], kept: Folio[]): Folio[] => rest(folios, kept, isHeldBy);

/** The account's portfolio with what was added to it on the device, if nothing else has changed there. */
const grownHere = (folio: Folio, local: Folio[]): Folio => {
  const here = find(local, folio);
  return here && isHeldBy(folio, here) && !isHeldBy(here, folio) ? {...here, main: folio.main} : folio;
};

/**
 * The portfolios that are kept: first those of the device that the account doesn't hold as well. Their ids must not
 * collide with the account's.
 */
export const mergeFolios = (local: Folio[] = [], cloud: Folio[] = []): Folio[] => {
  const account = cloud.map(folio => grownHere(folio, local));
  const others = lostWithout(local, account).map(folio => ({
    ...folio,
    main: false,
    id: find(cloud, folio) ? generateUID() : folio.id,
  }));
  return [...others, ...account];
};

/**
 * What is left of the account's portfolios when those are gone that the user gave up. One that has changed since it was
 * shown stays: nobody has given up what came later.
 */
export const keptOf = (account: Folio[], givenUp: Folio[]): Folio[] =>
  account.filter(folio => !givenUp.some(shown => sameId(shown.id, folio.id) && areTwins(shown, folio)));

/** Only accounts give whole numbers as ids. What bears one once belonged to an account, perhaps to somebody else's. */
export const isOfAccount = (id: Folio['id']): boolean => /^\d+$/.test(String(id));

/**
 * What brings device and account in step: the device takes the account's portfolios, or the account gets the device's,
 * or their owner is asked. Only portfolios that were made without an account go up unasked, and only what came from an
 * account and wasn't changed without it gives way unasked.
 */
export function wayInStep(
  device: Folio[],
  account: Folio[],
  isOnlyHere: boolean | null,
): 'take' | 'upload' | 'ask' {
  // The leeway is for noting one change twice: what somebody has changed without the account is no such change.
  const isInStep = holdSame(device, account) || (!isOnlyHere && !requiresManualSync(device, account));
  if (!device.length || isInStep) return 'take';
  if (account.length) return isOnlyHere === false && device.every(({id}) => isOfAccount(id)) ? 'take' : 'ask';
  return device.some(({id}) => isOfAccount(id)) ? 'ask' : 'upload';
}

/** Where a portfolio is after its list was replaced: an upload gives it another id. */
export function followed(id: Folio['id'], before: Folio[], now: Folio[]): Folio['id'] {
  const folio = before.find(each => sameId(each.id, id));
  if (!folio || find(now, folio)) return id;
  return now.find(each => !find(before, each) && areTwins(each, folio))?.id ?? id;
}
