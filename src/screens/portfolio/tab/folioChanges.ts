import type {Action} from 'redux';
import {changeFolios, keepFolios} from '#/components/portfolio/changeFolios';
import {onRequestEnd} from '#/store/requestEnds';
import {folioCoinRemoveAction} from '#/store/slices/app';
import {folioCoinEditRequestAction, folioEditRequestAction, folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import {utils} from '#/utils';

/** Told when the account has refused a change, which then isn't made on the device either. */
type OnRefused = () => void;

/** With an account, the change is made there first; without one, on this device. */
function make(request: Action, here: () => void, onRefused?: OnRefused) {
  if (!utils.loggedIn()) return here();
  onRequestEnd(request, end => {
    if (end !== 'accepted') onRefused?.();
  });
  store.dispatch(request);
}

export const createFolio = (name: string, onRefused: OnRefused) =>
  make(folioRequestAction({name}), () => changeFolios('edit', {name, folioId: null}), onRefused);

export const renameFolio = (folioId: FolioId, name: string, onRefused: OnRefused) =>
  make(
    folioEditRequestAction({folioId, name, action_type: 'edit'}),
    () => changeFolios('edit', {folioId, name}),
    onRefused,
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
