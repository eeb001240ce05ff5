import type {Action} from 'redux';
import {keepFolios} from '#/components/portfolio/keepFolios';
import {folioListUpdater} from '#/model/folioListUpdater';
import {endOf} from '#/store/endOf';
import {folioAllSetAction, folioCoinRemoveAction} from '#/store/slices/app';
import {
  folioCoinEditRequestAction,
  folioEditRequestAction,
  folioRequestAction,
  folioTransactionRequestAction,
} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {FolioId, FolioTransaction} from '#/types/folio';
import {utils} from '#/utils';

/** After a lost answer: brings the device to what the account holds, before the difference looks like a conflict. */
export function askAccount() {
  if (utils.loggedIn() && store.getState().offline.isConnected)
    store.dispatch(folioRequestAction({action_type: 'store'}));
}

type Update = Parameters<typeof folioListUpdater>[0];

/** Changes the portfolios of this device, as everybody does who has no account. */
function changeOnDevice(action: Update['action'], payload: Update['payload']) {
  const {folio_all} = store.getState().app;
  store.dispatch(folioAllSetAction(folioListUpdater({action, payload: {...payload, folio_all}})));
  keepFolios();
}

/** With an account, the change is made there, and here when it has accepted it; without one, on this device. */
async function make(request: Action, here: () => void) {
  if (!utils.loggedIn()) return here();
  // When only the answer was lost, the account has changed already.
  if ((await endOf(request)) !== 'accepted') askAccount();
}

export const createFolio = (name: string) =>
  make(folioRequestAction({name}), () => changeOnDevice('edit', {name, folioId: null}));

export const renameFolio = (folioId: FolioId, name: string) =>
  make(folioEditRequestAction({folioId, name, action_type: 'edit'}), () =>
    changeOnDevice('edit', {folioId, name}),
  );

/** Makes a portfolio the main one, empties or deletes it. */
export const editFolio = (folioId: FolioId, action_type: 'main' | 'wipe' | 'erase') =>
  make(folioEditRequestAction({folioId, action_type}), () => changeOnDevice(action_type, {folioId}));

/** Moves a coin with all its transactions. */
export const transferCoin = (folioId: FolioId, coinId: number, recieverFolioId: FolioId) =>
  make(folioCoinEditRequestAction({folioId, coinId, recieverFolioId, action_type: 'transfer'}), () =>
    changeOnDevice('transfer', {folioId, coinId, recieverFolioId}),
  );

/** Removes a coin with all its transactions. */
export const removeCoin = (folioId: FolioId, coinId: number) =>
  make(folioCoinEditRequestAction({folioId, coinId, action_type: 'remove_coin'}), () => {
    store.dispatch(folioCoinRemoveAction({folioId, coinRemoveId: coinId}));
    keepFolios();
  });

type Place = {folioId: FolioId; coinId: number; uid: FolioTransaction['uid']};

export const deleteTransaction = ({folioId, coinId, uid}: Place) =>
  make(
    folioTransactionRequestAction({
      coinId,
      folioId,
      transactionId: uid,
      action_type: 'update_transactions',
    }),
    () =>
      changeOnDevice('update_transactions', {
        folioId,
        transactionsUpdateData: {coinId, uid, deleteTransaction: true},
      }),
  );
