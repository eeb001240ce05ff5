import {askAccount} from '#/components/portfolio/askAccount';
import {changeFolios} from '#/components/portfolio/changeFolios';
import {endOf} from '#/store/endOf';
import {folioTransactionRequestAction} from '#/store/slices/trevano';
import type {FolioId, FolioTransaction} from '#/types/folio';
import {utils} from '#/utils';

type Place = {folioId: FolioId; coinId: number; uid: FolioTransaction['uid']};

/** Deletes a transaction: with an account there first, without one on this device. */
export async function deleteTransaction({folioId, coinId, uid}: Place) {
  if (!utils.loggedIn()) {
    changeFolios('update_transactions', {
      folioId,
      transactionsUpdateData: {coinId, uid, deleteTransaction: true},
    });
    return;
  }
  const request = folioTransactionRequestAction({
    coinId,
    folioId,
    transactionId: uid,
    action_type: 'update_transactions',
  });
  // When only the answer was lost, the account has deleted it already.
  if ((await endOf(request)) !== 'accepted') askAccount();
}
