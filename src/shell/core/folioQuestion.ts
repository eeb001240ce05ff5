import {transformApiData} from '#/model/apiFolio';
import {folioListUpdater} from '#/model/folioListUpdater';
import {holdSame, requiresManualSync} from '#/model/folioSync';
import {onRequestEnd} from '#/store/requestEnds';
import {folioAllSetAction} from '#/store/slices/app';
import {folioMigrationRequestAction, folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';
import {ensureHasCoinInfo} from './maintenance/freshData';

/** So many failed uploads in a row are followed by another one. */
const RETRIES = 10;
/** Other requests go first when portfolios change; in milliseconds. */
const COINS_DELAY = 2000;

let failures = 0;
let isHeld = false;

function bringInStep() {
  if (!utils.loggedIn()) return;
  const {app, modals, trevano} = store.getState();
  const device = app.folio_all;
  const account = transformApiData(trevano.folio_payload);
  if (device.length && !account.length) {
    if (failures <= RETRIES)
      store.dispatch(folioMigrationRequestAction({type: 'new', isMigration: true, jsonData: device}));
  } else if (!device.length || holdSame(device, account) || !requiresManualSync(device, account)) {
    store.dispatch(
      folioAllSetAction(folioListUpdater({action: 'ensure_has_main', payload: {folio_all: account}})),
    );
  } else {
    ensureHasCoinInfo(account);
    if (modals.any_modal_active) isHeld = true;
    else openDialog({type: 'sync', key: true});
  }
}

/** The account's portfolios have come: bring them and the device's in step, or ask which ones count. */
export const accountFoliosCame = bringInStep;

/** An upload of the device's portfolios to the account has ended. */
export function folioUploadEnded() {
  const hasFailed = store.getState().trevano.folio_migration_error;
  failures = hasFailed ? failures + 1 : 0;
  if (hasFailed) bringInStep();
}

/** The last dialog has closed: a question that was held can be asked, if there is still something to ask. */
export function askHeldQuestion() {
  if (!isHeld) return;
  isHeld = false;
  // Much may have been changed while the question was held, so the account is asked once more.
  const request = folioRequestAction();
  onRequestEnd(request, end => end === 'accepted' && bringInStep());
  store.dispatch(request);
}

export const dropHeldQuestion = () => void (isHeld = false);

/** Fetches the records that coins of the portfolios still lack, a moment later. */
export function fetchFolioCoins() {
  setTimeout(() => ensureHasCoinInfo(store.getState().app.folio_all), COINS_DELAY);
}
