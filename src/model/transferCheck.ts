/*
 * Works out both portfolios' lists for a coin when one transaction moves between them, and refuses
 * a move that leaves sales uncovered. The stored lists stay as they are; the caller gets new ones.
 */
import type {Folio, FolioId, FolioTransaction} from '#/types/folio';
import {sameId} from './ids';
import {calculateQuantity, purchasesIn} from './purchases';

type Transfer = {
  folio_all: Folio[];
  coinId: number;
  folioId: FolioId;
  recieverFolioId: FolioId;
  transactionTransferId: FolioTransaction['uid'];
};

/** Both coins' transactions after one has moved; false when either portfolio would then hold less than nothing. */
export function transferCheck({
  folio_all,
  coinId,
  folioId,
  recieverFolioId,
  transactionTransferId,
}: Transfer) {
  const source = purchasesIn(folio_all, folioId, coinId);
  const moved = source.find(({uid}) => sameId(uid, transactionTransferId));
  if (!moved) return false;

  const newSourceTransactions = source.filter(({uid}) => !sameId(uid, transactionTransferId));
  const newDestTransactions = [...purchasesIn(folio_all, recieverFolioId, coinId), moved];
  // A rest of 0 is allowed. With a buy of 5 and a sale of 3, moving the buy leaves -3 behind and
  // is refused.
  const isCovered = [newSourceTransactions, newDestTransactions].every(list => calculateQuantity(list) >= 0);
  return isCovered && {newDestTransactions, newSourceTransactions};
}
