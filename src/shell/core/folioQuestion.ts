import isEqual from 'fast-deep-equal';
import {transformApiData} from '#/model/apiFolio';
import {folioListUpdater} from '#/model/folioListUpdater';
import {wayInStep} from '#/model/folioSync';
import {folioAllSetAction, folioOnlyHereAction} from '#/store/slices/app';
import {folioMigrationRequestAction, folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import {together} from '#/store/together';
import type {Folio} from '#/types/folio';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';
import {ensureHasCoinInfo} from './maintenance/freshData';

/** So many failed uploads in a row are followed by another one. */
const RETRIES = 10;
/** A server that fails gets more and more time, up to a minute; in milliseconds. */
const pauseAfter = (tries: number) => Math.min(2 ** tries, 60) * 1000;
/** Other requests go first when portfolios change; in milliseconds. */
const COINS_DELAY = 2000;

let failures = 0;
let nextTry: ReturnType<typeof setTimeout> | undefined;
let isHeld = false;

function take(device: Folio[], account: Folio[]) {
  const list = folioListUpdater({action: 'ensure_has_main', payload: {folio_all: account}});
  // A portfolio that stayed equal stays the same record, so that its cards aren't drawn anew.
  const held = list.map(folio => device.find(each => isEqual(each, folio)) ?? folio);
  const note = folioOnlyHereAction(false);
  store.dispatch(isEqual(list, device) ? note : together([folioAllSetAction(held), note]));
}

function compared() {
  const {app, trevano} = store.getState();
  const [device, account] = [app.folio_all, transformApiData(trevano.folio_payload)];
  return {device, account, way: wayInStep(device, account, app.folio_only_here)};
}

function bringInStep() {
  // Nothing goes up before it is known what the account holds.
  if (!utils.loggedIn() || !Array.isArray(store.getState().trevano.folio_payload)) return;
  const {device, account, way} = compared();
  const {modals, trevano} = store.getState();
  if (way === 'take') return take(device, account);
  if (way === 'upload') {
    // Whoever has signed in may be a stranger, who would read them in his account.
    if (utils.isFolioLocked()) isHeld = true;
    else if (!trevano.folio_migration_fetching)
      store.dispatch(folioMigrationRequestAction({type: 'new', isMigration: true, jsonData: device}));
    return;
  }
  ensureHasCoinInfo(account);
  if (modals.any_modal_active) isHeld = true;
  else openDialog({type: 'sync', key: true});
}

function forgetFailures() {
  clearTimeout(nextTry);
  failures = 0;
}

/**
 * The account's portfolios have come: bring them and the device's in step, or ask which ones count. However often an
 * upload has failed before, it begins anew.
 */
export function accountFoliosCame() {
  forgetFailures();
  bringInStep();
}

/** An upload of the device's portfolios to the account has ended. */
export function folioUploadEnded() {
  if (!store.getState().trevano.folio_migration_error) return forgetFailures();
  if (compared().way !== 'upload') return bringInStep();
  failures += 1;
  if (failures <= RETRIES) nextTry = setTimeout(bringInStep, pauseAfter(failures));
}

/**
 * The last dialog has closed, or the passcode was entered: what was held can be asked or uploaded, if there is still
 * something to do.
 */
export function goOnWithHeld() {
  if (!isHeld || utils.isFolioLocked()) return;
  isHeld = false;
  // Much may have been changed meanwhile, so the account is asked once more, and its answer compared.
  store.dispatch(folioRequestAction());
}

/** The portfolios were changed by somebody without an account. */
export const foliosChangedHere = () => store.dispatch(folioOnlyHereAction(true));

/** The user has left: what was to be asked or uploaded isn't the next one's. */
export function dropHeldQuestion() {
  isHeld = false;
  forgetFailures();
}

/** Fetches the records that coins of the portfolios still lack, a moment later. */
export function fetchFolioCoins() {
  setTimeout(() => ensureHasCoinInfo(store.getState().app.folio_all), COINS_DELAY);
}
