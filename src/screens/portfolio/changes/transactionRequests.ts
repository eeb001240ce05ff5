import {sameId} from '#/model/ids';
import {isCovered, purchasesIn} from '#/model/purchases';
import {folioCoinEditRequestAction, folioTransactionRequestAction} from '#/store/slices/trevano';
import type {Folio, FolioId, FolioTransaction} from '#/types/folio';

type Place = {coinId: number; folioId: FolioId | undefined};

/** What the editor saves: new transactions, or a stored one with its new values. */
export type Save = {
  coinId: number;
  /** The portfolio that shall hold them. */
  folioId: FolioId;
  /** The user has picked it. Otherwise a stored transaction stays where it is by then. */
  isPicked?: boolean;
  transactions: FolioTransaction[];
  /** The portfolio of the stored transaction when its editing began; none when they are new. */
  editedIn?: FolioId;
};

type Request = ReturnType<typeof folioCoinEditRequestAction | typeof folioTransactionRequestAction>;

const add = ({coinId, folioId}: Save, transactionsParams: FolioTransaction[]): Request[] =>
  transactionsParams.length
    ? [folioCoinEditRequestAction({folioId, coinId, action_type: 'update_transactions', transactionsParams})]
    : [];

/** Changes a stored transaction, and moves it when it shall stand in another portfolio. */
function edit(save: Save, editedIn: FolioId, folios: Folio[]): Request[] {
  const {coinId, folioId, isPicked, transactions} = save;
  const [transaction] = transactions;
  // Another phone may have moved it, or an earlier try whose answer was lost.
  const stored = storedAs(transaction, {coinId, folioId: editedIn}, folios);
  const source = stored?.folioId ?? editedIn;
  const recieverFolioId = isPicked || !sameId(folioId, editedIn) ? folioId : source;
  const place = {coinId, transactionId: transaction.uid};
  const changeIn = (id: FolioId) =>
    folioTransactionRequestAction({
      ...place,
      folioId: id,
      action_type: 'edit_transaction',
      transactionsParams: transaction,
    });
  if (sameId(source, recieverFolioId)) return [changeIn(source)];
  const move = folioTransactionRequestAction({
    ...place,
    folioId: source,
    recieverFolioId,
    action_type: 'transaction_transfer',
  });
  if (stored && contentOf(stored.transaction) === contentOf(transaction)) return [move];
  // Neither portfolio may hold less than nothing in between.
  return isCovered(folios, {...save, folioId: source})
    ? [changeIn(source), move]
    : [move, changeIn(recieverFolioId)];
}

/** The requests that store it, one after the other. */
export const requestsFor = (save: Save, folios: Folio[]) =>
  save.editedIn === undefined ? add(save, save.transactions) : edit(save, save.editedIn, folios);

const contentOf = ({name, sale, price, quantity, currency, createDate}: FolioTransaction) =>
  [name, Boolean(sale), price, quantity, currency, Math.floor(createDate / 1000)].join('\n');

/**
 * The id that an edited transaction bears by now, and the portfolio that holds it; nothing when it is gone. An upload may
 * give it another id.
 */
export function storedAs(edited: FolioTransaction, {coinId, folioId}: Place, folios: Folio[]) {
  const stored = folios.flatMap(({id, folio_coins}) =>
    (folio_coins[coinId]?.purchases ?? []).map(transaction => ({
      transaction,
      uid: transaction.uid,
      folioId: id,
    })),
  );
  const same = stored.find(({uid}) => sameId(uid, edited.uid));
  if (same) return same;
  // Its name may have been given by the app.
  const textOf = (transaction: FolioTransaction) => contentOf({...transaction, name: ''});
  return stored.find(each => sameId(each.folioId, folioId) && textOf(each.transaction) === textOf(edited));
}

/** Tries whose answers were lost, and the device's list before the first of them. */
export type LostTries = {saves: Save[]; before: Folio[]};

/**
 * What is left to do when earlier tries may have reached the account. `folios` is what it holds now: a transaction that
 * it has taken already is brought to its newest values in place of being added again.
 */
export function requestsAfter({saves, before}: LostTries, save: Save, folios: Folio[]): Request[] {
  if (save.editedIn !== undefined) return requestsFor(save, folios);
  const requests: Request[] = [];
  const known = new Set(
    before.flatMap(({folio_coins}) =>
      Object.values(folio_coins).flatMap(({purchases}) => purchases.map(({uid}) => String(uid))),
    ),
  );
  // Of a change and a move, only one may have reached it: then the values of one try stand in the portfolio of another.
  const places = [...new Set(saves.map(({folioId}) => folioId))];
  let missing = save.transactions;
  for (const {coinId, transactions} of saves) {
    for (const tried of transactions) {
      const found = places
        .flatMap(folioId => purchasesIn(folios, folioId, coinId).map(stored => ({stored, folioId})))
        .find(({stored}) => !known.has(String(stored.uid)) && contentOf(stored) === contentOf(tried));
      if (!found) continue;
      const {stored, folioId} = found;
      known.add(String(stored.uid));
      const newest = missing.find(({uid}) => uid === tried.uid);
      missing = missing.filter(each => each !== newest);
      if (!newest)
        requests.push(
          folioTransactionRequestAction({
            coinId,
            folioId,
            transactionId: stored.uid,
            action_type: 'update_transactions',
          }),
        );
      else if (!sameId(folioId, save.folioId) || contentOf(newest) !== contentOf(tried))
        requests.push(...edit({...save, transactions: [{...newest, uid: stored.uid}]}, folioId, folios));
    }
  }
  return [...requests, ...add(save, missing)];
}
