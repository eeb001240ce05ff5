import type {Folio, FolioTransaction} from '#/types/folio';

export const toSeconds = (milliseconds: number) => Math.floor(milliseconds / 1000);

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

/** Transactions with their ids, their portfolios, and what they are. */
export const placed = (folios: Folio[]) =>
  folios.flatMap(({id, folio_coins}) =>
    Object.entries(folio_coins).flatMap(([coinId, {purchases}]) =>
      purchases.map(each => ({uid: each.uid, folioId: String(id), text: textOf(coinId, each)})),
    ),
  );

export const uidsIn = (folios: Folio[]) =>
  new Set(
    folios.flatMap(({folio_coins}) =>
      Object.values(folio_coins).flatMap(({purchases}) => purchases.map(({uid}) => String(uid))),
    ),
  );

/**
 * The portfolios with the ids that their transactions bear elsewhere: an upload gives them others, and a restored copy
 * brings others. What was edited or moved since is found by what it was.
 */
export function withUidsOf(there: Folio[], folios: Folio[], known: Folio[] = []): Folio[] {
  const [own, theirs] = [folios, there].map(uidsIn);
  const free = placed(there).filter(({uid}) => !own.has(String(uid)));
  const before = new Map(placed(known).map(each => [String(each.uid), each]));
  const renamed = (folioId: Folio['id'], coinId: string) => (transaction: FolioTransaction) => {
    const uid = String(transaction.uid);
    if (theirs.has(uid)) return transaction;
    const now = {folioId: String(folioId), text: textOf(coinId, transaction)};
    const same = [now, before.get(uid)]
      .map(one => free.find(each => each.text === one?.text && each.folioId === one.folioId))
      .find(found => found);
    if (!same) return transaction;
    free.splice(free.indexOf(same), 1);
    return {...transaction, uid: same.uid};
  };
  return folios.map(folio => {
    const coins = Object.entries(folio.folio_coins).map(([id, coin]) => [
      id,
      {...coin, purchases: coin.purchases.map(renamed(folio.id, id))},
    ]);
    return {...folio, folio_coins: Object.fromEntries(coins)};
  });
}
