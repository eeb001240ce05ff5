import type {Folio, FolioId, FolioTransaction} from '#/types/folio';
import {sameId} from './ids';
import {calculateQuantity} from './purchases';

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
  const purchasesIn = (id: FolioId) =>
    folio_all.find(folio => sameId(folio.id, id))?.folio_coins[coinId]?.purchases ?? [];

  const source = purchasesIn(folioId);
  const moved = source.find(({uid}) => sameId(uid, transactionTransferId));
  if (!moved) return false;

  const newSourceTransactions = source.filter(({uid}) => !sameId(uid, transactionTransferId));
  const newDestTransactions = [...purchasesIn(recieverFolioId), moved];
  const isCovered = [newSourceTransactions, newDestTransactions].every(list => calculateQuantity(list) >= 0);
  return isCovered && {newDestTransactions, newSourceTransactions};
}
