import isEqual from 'fast-deep-equal';
import {transformApiData} from '#/model/apiFolio';
import {coinIdsIn} from '#/model/folioCoins';
import {folioListUpdater} from '#/model/folioListUpdater';
import {inStep} from '#/model/folioSync';
import {together} from '#/store/core/together';
import {endOf} from '#/store/endOf';
import {appReducerMassImport, folioAllSetAction, folioOnlyHereAction} from '#/store/slices/app';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import {folioMigrationRequestAction, folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {Folio} from '#/types/folio';
import {utils} from '#/utils';
import {openDialog} from '../overlays/openDialog';
import type {Moment} from './moment';

/** So many failed uploads in a row are followed by another one. */
const RETRIES = 10;
/** A server that fails gets more and more time, up to a minute; in milliseconds. */
const pauseAfter = (tries: number) => Math.min(2 ** tries, 60) * 1000;
/** Other requests go first when portfolios change; in milliseconds. */
const COINS_DELAY = 2000;

let failures = 0;
let nextTry: ReturnType<typeof setTimeout> | undefined;
let isHeld = false;
/** Whether the account is asked for its portfolios because an upload has failed. */
let isAsked = false;

/** Fetches the records that coins of these portfolios lack. */
function ensureHasCoinInfo(folios: Folio[]) {
  const {info_payload} = store.getState().portfolio;
  const ids = [...new Set(coinIdsIn(folios))].filter(id => !(id in info_payload)).map(Number);
  if (ids.length) store.dispatch(folioCoinsInfoRequestAction({currency: 'USD', ids}));
}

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
  const list = inStep(device, account, app);
  return {device, account, way: list === null ? 'ask' : list === account ? 'take' : 'upload'};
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
 * upload has failed before, it begins anew, unless that was why they were asked for.
 */
export function accountFoliosCame() {
  if (!isAsked) forgetFailures();
  bringInStep();
}

/**
 * Tries once more. Where an upload is no longer what follows, the list that is known here lacks what the account has
 * accepted since: its newest one decides.
 */
async function tryAgain() {
  if (!utils.loggedIn()) return;
  if (compared().way === 'upload') return bringInStep();
  isAsked = true;
  const end = await endOf(folioRequestAction());
  isAsked = false;
  if (end === 'refused') tryLater();
}

function tryLater() {
  failures += 1;
  if (failures <= RETRIES) nextTry = setTimeout(tryAgain, pauseAfter(failures));
}

/** An upload of the device's portfolios to the account has ended. */
export function folioUploadEnded() {
  if (store.getState().trevano.folio_migration_error) tryLater();
  else forgetFailures();
}

/** The last dialog has closed, or the passcode was entered: what was held is decided by what there is now. */
export function goOnWithHeld() {
  if (!isHeld || utils.isFolioLocked()) return;
  isHeld = false;
  setTimeout(bringInStep, 0);
}

/** The portfolios were changed by somebody without an account: what they were before tells his changes later. */
export function foliosChangedHere({app: before}: Moment) {
  const {folio_only_here} = store.getState().app;
  if (folio_only_here) return;
  const known_folios = folio_only_here === false ? before.folio_all : null;
  store.dispatch(appReducerMassImport({folio_only_here: true, known_folios}));
}

/** The user has left: what was to be asked or uploaded isn't the next one's. */
export function dropHeldQuestion() {
  isHeld = false;
  forgetFailures();
}

/** Fetches the records that coins of the portfolios still lack, a moment later. */
export function fetchFolioCoins() {
  setTimeout(() => ensureHasCoinInfo(store.getState().app.folio_all), COINS_DELAY);
}
