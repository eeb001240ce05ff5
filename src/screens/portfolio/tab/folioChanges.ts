import type {Action} from 'redux';
import {askAccount} from '#/components/portfolio/askAccount';
import {changeFolios, keepFolios} from '#/components/portfolio/changeFolios';
import {sameId} from '#/model/ids';
import {endOf} from '#/store/endOf';
import {folioCoinRemoveAction} from '#/store/slices/app';
import {folioCoinEditRequestAction, folioEditRequestAction, folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import {utils} from '#/utils';

/** Told when the account has refused a change, which then isn't made on the device either. */
type OnRefused = () => void;

/** With an account, the change is made there first; without one, on this device. */
async function make(request: Action, here: () => void, onRefused?: OnRefused) {
  if (!utils.loggedIn()) return here();
  if ((await endOf(request)) === 'accepted') return;
  onRefused?.();
  askAccount();
}

const held = () => store.getState().app.folio_all;

/** A portfolio whose answer was lost may be there all the same: nobody gets it twice. */
export async function createFolio(name: string, isRetry: boolean, onRefused: OnRefused) {
  if (!utils.loggedIn()) return changeFolios('edit', {name, folioId: null});
  const before = held();
  const isMade = () =>
    held().some(folio => folio.name === name && !before.some(({id}) => sameId(id, folio.id)));
  const learn = () => endOf(folioRequestAction({action_type: 'store'}));
  if (isRetry) {
    if ((await learn()) !== 'accepted') return onRefused();
    if (isMade()) return;
  }
  if ((await endOf(folioRequestAction({name}))) === 'accepted') return;
  await learn();
  if (!isMade()) onRefused();
}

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
