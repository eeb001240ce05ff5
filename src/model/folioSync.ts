import {generateUID} from '#/platform/running/generateUID';
import type {Folio, FolioTransaction} from '#/types/folio';
import {addTransactions} from './folioCoins';
import {sameId} from './ids';
import {calculateQuantity, getLatestTransactionDate} from './purchases';
import {placed, toSeconds, uidsIn, withUidsOf} from './transactionIds';

const find = (list: Folio[], folio: Folio) => list.find(({id}) => sameId(id, folio.id));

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

const transactionsOf = (folio: Folio) => placed([folio]).map(({text}) => text);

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
const areTwins = (one: Folio, other: Folio): boolean => isHeldBy(one, other) && isHeldBy(other, one);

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

const isForeign = ({id}: Folio) => isOfAccount(id);
const isFilled = ({folio_coins}: Folio) =>
  Object.values(folio_coins).some(({purchases}) => purchases.length > 0);

const isOversold = ({folio_coins}: Folio) =>
  Object.values(folio_coins).some(({purchases}) => calculateQuantity(purchases) < 0);

/** Whether an account still holds the portfolios that the device knows from it. */
const isUnchanged = (known: Folio[], account: Folio[]) =>
  known.length > 0 &&
  known.length === account.length &&
  known.every(folio => {
    const there = find(account, folio);
    return there && areTwins(folio, there);
  });

const partsOf = (folio: Folio) => [folio.name, ...placed([folio]).map(({uid, text}) => `${uid} ${text}`)];

/** Whether any of these portfolios has a name or a transaction that none of the others has. */
const haveNews = (folios: Folio[], others: Folio[]) =>
  rest(folios.flatMap(partsOf), others.flatMap(partsOf), isSame).length > 0;

/** The device's version of a portfolio, with what the account holds in it and no portfolio of the device does. */
function withRemoved(here: Folio, there: Folio, device: Folio[]): Folio {
  const held = uidsIn(device);
  let {folio_coins} = here;
  for (const [id, {created, purchases}] of Object.entries(there.folio_coins)) {
    const transactions = purchases.filter(({uid}) => !held.has(String(uid)));
    folio_coins = addTransactions(folio_coins, {coinId: Number(id), transactions}, created);
  }
  return folio_coins === here.folio_coins ? here : {...here, folio_coins};
}

/**
 * The version of one of the account's portfolios in which nothing is lost; null when both sides have changed it. What was
 * removed on the device comes back, the whole portfolio as well as its parts.
 */
function joinedVersion(there: Folio, device: Folio[], known: Folio[]): Folio | null {
  const [here, before] = [device, known].map(folios => find(folios, there));
  if (!here || (isFilled(there) && !isFilled(here))) return there;
  if (before ? !haveNews([here], [before, there]) : areTwins(here, there)) return there;
  if (!(before && areTwins(before, there)) && !isHeldBy(there, here)) return null;
  return withRemoved(here, there, device);
}

const holds = (folio: Folio | undefined, coinId: string, {uid}: FolioTransaction) =>
  folio?.folio_coins[Number(coinId)]?.purchases.some(each => sameId(each.uid, uid)) ?? false;

/**
 * The same portfolios, without what still stands where it was before it was moved to another one of them. A sale that was
 * removed on the device comes back only where something is left to sell.
 */
function withoutMoved(folios: Folio[], known: Folio[], device: Folio[]): Folio[] {
  const heldHere = uidsIn(device);
  const isNewIn = (folio: Folio, coinId: string, transaction: FolioTransaction) =>
    holds(folio, coinId, transaction) && !holds(find(known, folio), coinId, transaction);
  return folios.map(folio => {
    const before = find(known, folio);
    const purchasesLeft = (coinId: string, purchases: FolioTransaction[]) => {
      const wasHere = (each: FolioTransaction) => holds(before, coinId, each);
      const left = purchases.filter(
        each => !wasHere(each) || !folios.some(other => isNewIn(other, coinId, each)),
      );
      return calculateQuantity(left) < 0
        ? left.filter(each => !each.sale || !wasHere(each) || heldHere.has(String(each.uid)))
        : left;
    };
    const coins = Object.entries(folio.folio_coins);
    const left = coins.map(
      ([id, coin]) => [id, {...coin, purchases: purchasesLeft(id, coin.purchases)}] as const,
    );
    if (left.every(([, {purchases}], at) => purchases.length === coins[at][1].purchases.length)) return folio;
    return {...folio, folio_coins: Object.fromEntries(left.filter(([, {purchases}]) => purchases.length))};
  });
}

/**
 * The device's portfolios with the ids that they bear in the account: an upload gives them others, and its answer may be
 * lost. Since then more may have come into them here.
 */
function withAccountIds(device: Folio[], account: Folio[]): Folio[] {
  const free = account.filter(folio => !find(device, folio));
  return device.map(folio => {
    const at = find(account, folio)
      ? -1
      : free.findIndex(
          there => isFilled(there) === isFilled(folio) && isHeldBy({...there, id: folio.id}, folio),
        );
    return at < 0 ? folio : {...folio, id: free.splice(at, 1)[0].id};
  });
}

/** What the device notes of its portfolios. */
type Notes = {folio_only_here: boolean | null; known_folios: Folio[] | null};

/**
 * What the account is to hold so that device and account are in step: the very list that it holds already, or one that
 * goes up. Null when only their owner can say it. Nothing is lost unasked, and nobody's portfolios go into the account of
 * somebody else. Those without transactions don't count.
 */
export function inStep(
  device: Folio[],
  account: Folio[],
  {folio_only_here: isOnlyHere, known_folios}: Notes,
): Folio[] | null {
  const known = known_folios ?? [];
  // The same user is back, and nobody else has changed anything.
  const isBack = isUnchanged(known, account);
  // The leeway is for noting one change twice: what somebody has changed without the account is no such change.
  const isSame = holdSame(device, account) || (!isOnlyHere && !requiresManualSync(device, account));
  if (!device.length || (isSame && !isBack)) return account;
  if (!account.length) {
    if (!device.some(isForeign)) return device;
    // This may be the last copy of them.
    return device.some(isFilled) ? null : account;
  }
  if (isOnlyHere === false && device.every(isForeign)) return account;

  const before = withUidsOf(account, known);
  const own = withUidsOf(account, withAccountIds(device, account), known);
  const joined = account.map(folio => joinedVersion(folio, own, before));
  const added = own.filter(folio => {
    const old = find(before, folio);
    return !find(account, folio) && (isBack || isFilled(folio)) && !(old && areTwins(old, folio));
  });
  const mayAdd = isBack || !(account.some(isFilled) || added.some(isForeign));
  if (joined.includes(null) || (added.length && !mayAdd)) return null;

  const all = [...added, ...joined.filter(folio => folio !== null)];
  const list = withoutMoved(all, before, own);
  // One side has moved what the other one has edited or sold.
  const isTorn = list.some(folio => !account.includes(folio) && !own.includes(folio) && isOversold(folio));
  if (isTorn || haveNews(all, [...list, ...before])) return null;
  const [mainHere, mainThere] = [own, account].map(folios => folios.find(folio => folio.main)?.id);
  const main = isBack ? mainHere : mainThere;
  if (main === mainThere && list.every((folio, place) => folio === account[place])) return account;
  return list.map(folio => ({...folio, main: sameId(folio.id, main)}));
}

/** Where a portfolio is after its list was replaced: an upload gives it another id. */
export function followed(id: Folio['id'], before: Folio[], now: Folio[]): Folio['id'] {
  const folio = before.find(each => sameId(each.id, id));
  if (!folio || find(now, folio)) return id;
  return now.find(each => !find(before, each) && areTwins(each, folio))?.id ?? id;
}
