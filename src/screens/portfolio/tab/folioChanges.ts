import type {Action} from 'redux';
import {askAccount} from '#/components/portfolio/askAccount';
import {changeFolios, keepFolios} from '#/components/portfolio/changeFolios';
import {endOf} from '#/store/endOf';
import {folioCoinRemoveAction} from '#/store/slices/app';
import {folioCoinEditRequestAction, folioEditRequestAction, folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import {utils} from '#/utils';

/** With an account, the change is made there, and here when it has accepted it; without one, on this device. */
function make(request: Action, here: () => void) {
  if (utils.loggedIn()) store.dispatch(request);
  else here();
}

export async function createFolio(name: string) {
  if (!utils.loggedIn()) return changeFolios('edit', {name, folioId: null});
  // Only the answer may be lost: whoever doesn't see the new portfolio would make it once more.
  if ((await endOf(folioRequestAction({name}))) !== 'accepted') askAccount();
}

export const renameFolio = (folioId: FolioId, name: string) =>
  make(folioEditRequestAction({folioId, name, action_type: 'edit'}), () =>
    changeFolios('edit', {folioId, name}),
  );

/** Makes a portfolio the main one, empties or deletes it. */
export const editFolio = (folioId: FolioId, action_type: 'main' | 'wipe' | 'erase') =>
  make(folioEditRequestAction({folioId, action_type}), () => changeFolios(action_type, {folioId}));

/** Moves a coin with all its transactions. */
export const transferCoin = (folioId: FolioId, coinId: number, recieverFolioId: FolioId) =>
  make(folioCoinEditRequestAction({folioId, coinId, recieverFolioId, action_type: 'transfer'}), () =>
    changeFolios('transfer', {folioId, coinId, recieverFolioId}),
  );

/** Removes a coin with all its transactions. */
export const removeCoin = (folioId: FolioId, coinId: number) =>
  make(folioCoinEditRequestAction({folioId, coinId, action_type: 'remove_coin'}), () => {
    store.dispatch(folioCoinRemoveAction({folioId, coinRemoveId: coinId}));
    keepFolios();
  });
