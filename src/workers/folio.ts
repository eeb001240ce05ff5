/*
 * Carries out what the store asks for portfolios, their coins, transactions and alerts, and brings
 * them back from a backup. An accepted change reaches the device in one of two ways:
 * takeAccountVersion joins in the portfolios from the answer, while applyHere repeats the action
 * through folioListUpdater. The device's list in app.folio_all is kept apart from folio_payload,
 * which holds the account's list as last answered. Alerts are stored by portfolio id. Restoring
 * and migrating share restoreFrom and differ only in the actions they end with.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/folio';
import {holdsApiFolios, joinFolios, transformApiData} from '#/model/apiFolio';
import {folioListUpdater} from '#/model/folioListUpdater';
import {sameId} from '#/model/ids';
import {folioAllSetAction, folioSetActiveAction} from '#/store/slices/app';
import * as folio from '#/store/slices/trevano';
import type {RootState} from '#/store/store';
import {together} from '#/store/together';
import type {ApiFolio, FolioId} from '#/types/folio';
import {utils} from '#/utils';
import {changing} from './accountTurn';
import {tellDeleted} from './alerts';
import {ownChanges} from './ownChanges';
import {told} from './told';
import {ask, refusal, worker} from './worker';

/**
 * Shared by the list worker and isGone. A list that is overtaken by a creation comes back with the
 * new portfolio in it.
 */
const listFolios = ownChanges.folios.settled(api.folioList);

const held = ({app}: RootState) => app.folio_all;
const payload = ({trevano}: RootState) => trevano.folio_payload;
const alertsHeld = ({trevano}: RootState) => trevano.alerts_payload;

const inOrder = (folio_all: Parameters<typeof joinFolios>[0]) =>
  folioListUpdater({action: 'ensure_has_main', payload: {folio_all}});

// Every change goes to the account first; what it has accepted is then made on the device in the same way, on the list
// as it is by then. Whoever has signed out meanwhile has left the account's portfolios behind.

/** Puts the account's version of its portfolios in place of the device's. */
function* takeAccountVersion(data: ApiFolio | ApiFolio[] | null | undefined) {
  // Checked after the answer has come. Once the user has signed out nothing is put, yet the
  // calling worker still goes on to its success action.
  if (utils.loggedIn())
    yield* put(folioAllSetAction(inOrder(joinFolios(transformApiData(data), yield* select(held)))));
}

type Change = Omit<Parameters<typeof folioListUpdater>[0], 'now' | 'newId'>;
function* applyHere({action, payload}: Change) {
  // No request stands between reading the list and writing it, so of two changes that end shortly
  // after each other the second builds on the first.
  const folio_all = yield* select(held);
  yield* put(folioAllSetAction(folioListUpdater({action, payload: {...payload, folio_all}})));
}

const portfolios = worker(folio.folioRequestAction, folio.folioErrorAction, function* (asked) {
  if (asked && 'name' in asked) {
    yield* takeAccountVersion(yield* ask(told(changing(api.folioCreate)), asked.name));
    // The answer holds the new portfolio alone: it must not pass for all that the account has.
    return folio.folioSuccessAction(yield* select(payload));
  }
  const data = yield* ask(told(listFolios));
  // A damaged list such as [null] ends here, before either the device's list or folio_payload has
  // been touched.
  if (!holdsApiFolios(data)) return folio.folioErrorAction();
  // Other requests for the list change folio_payload alone and leave the device's portfolios as
  // they are.
  if (asked?.action_type === 'store') yield* takeAccountVersion(data);
  return folio.folioSuccessAction(data ?? {});
});

/** Whether the account no longer has a portfolio: only the answer to its deletion may have been lost. */
function* isGone(folioId: FolioId) {
  // A list that fails or is damaged proves nothing, so it counts as not gone and the device keeps
  // the portfolio.
  const {ok, data} = yield* call(listFolios);
  return ok && holdsApiFolios(data) && !transformApiData(data).some(({id}) => sameId(id, folioId));
}

const edit = worker(folio.folioEditRequestAction, folio.folioEditErrorAction, function* (asked) {
  const {action_type: action, folioId, name} = asked;
  // Uses call and not ask, because a failed answer still has to be looked at. If an erase fails
  // but the account's list no longer has folioId, the worker goes on and removes the portfolio
  // here too; any other failure is thrown as a refusal.
  const {ok} = yield* call(told(changing(api.folioEdit)), asked);
  if (!ok && !(action === 'erase' && (yield* isGone(folioId)))) throw refusal;
  yield* applyHere({action, payload: {folioId, name}});
  return folio.folioEditSuccessAction();
});

const editCoin = worker(folio.folioCoinEditRequestAction, folio.folioCoinEditErrorAction, function* (asked) {
  const {action_type: action, folioId, coinId, recieverFolioId} = asked;
  if (action === 'update_transactions') {
    // The answer is needed here, as the account gives each purchase its own uid. Repeating the
    // action on the device would keep the uid the device had made up, and a later deletion would
    // name a purchase the account doesn't know.
    yield* takeAccountVersion(yield* ask(told(changing(api.addTransactions)), asked));
    return folio.folioCoinEditSuccessAction();
  }
  // Whatever is neither 'update_transactions' nor 'transfer' is sent as a removal, so a new kind
  // of action needs its own branch before this line.
  yield* ask(told(changing(action === 'transfer' ? api.transferCoin : api.removeCoin)), asked);
  const coinRemoveData = {coinRemoveId: coinId};
  yield* applyHere({action, payload: {coinId, folioId, recieverFolioId, coinRemoveData}});
  return folio.folioCoinEditSuccessAction();
});

const editTransaction = worker(
  folio.folioTransactionRequestAction,
  folio.folioTransactionErrorAction,
  function* (asked) {
    // Signed out, the device alone holds the portfolios.
    if (utils.loggedIn()) yield* ask(told(changing(api.folioTransaction)), asked);
    const {coinId, folioId, recieverFolioId, transactionId: uid, transactionsParams} = asked;
    // The payload describes an edit, a deletion and a transfer of the same uid at once.
    // transactionsEditData stays undefined when there are no transactionsParams; such a request
    // for 'device-1' takes that purchase out of the coin.
    yield* applyHere({
      action: asked.action_type,
      payload: {
        coinId,
        folioId,
        recieverFolioId,
        transactionsEditData: transactionsParams && {coinId, uid, editedTransaction: transactionsParams},
        transactionsUpdateData: {coinId, uid, deleteTransaction: true},
        transactionTransferId: uid,
      },
    });
    return folio.folioTransactionSuccessAction();
  },
);

/**
 * Both wrappers come from the same entry: noting goes around the requests that change alerts,
 * settled around the one that lists them.
 */
const {noting, settled} = ownChanges.folioAlerts;
const createAlert = told(noting(api.folioAlertCreate));
const changeAlert = told(noting(api.folioAlertsEdit));
const listAlerts = told(settled(api.folioAlertsList));

const alertsList = worker(
  folio.folioAlertsListRequestAction,
  folio.folioAlertsListErrorAction,
  function* ({folioId = '', params}) {
    // One parameter or more creates an alert; none, or an empty object, only lists. Either answer
    // is taken for the portfolio's whole list of alerts.
    const listed =
      params && Object.keys(params).length
        ? yield* ask(createAlert, folioId, params)
        : yield* ask(listAlerts, folioId);
    const alerts = yield* select(alertsHeld);
    // An answer that is no list still ends in success, with the alerts put back as they were.
    return folio.folioAlertsListSuccessAction(
      Array.isArray(listed) ? {...alerts, [folioId]: listed} : alerts,
    );
  },
);

const editAlert = worker(
  folio.folioAlertsEditRequestAction,
  folio.folioAlertsEditErrorAction,
  function* ({folioId, params}) {
    yield* ask(changeAlert, folioId, params);
    if (params.action_type === 'delete') {
      const alerts = yield* select(alertsHeld);
      // Of the alerts 7 and 8, deleting 7 leaves [8]. A portfolio without stored alerts gets an
      // empty list. Edits other than a deletion don't change the stored alerts here.
      const left = alerts[folioId]?.filter(({id}) => id !== params.alertId) ?? [];
      yield* put(folio.folioAlertsListSuccessAction({...alerts, [folioId]: left}));
      tellDeleted('delete');
    }
    return folio.folioAlertsEditSuccessAction();
  },
);

/** An answer without any portfolio, or a damaged one, restores nothing: the device keeps what it has. */
function* restoreFrom(asked: folio.FolioRestore) {
  // Sent without told, since a failure gets its own message below.
  const answer = yield* call(changing(api.folioRestore), asked);
  // Failed and damaged answers become an empty list, so a single check of the length covers them
  // all. Reading list[0] further down relies on that check.
  const restored = answer.ok && holdsApiFolios(answer.data) ? transformApiData(answer.data) : [];
  if (!restored.length || !utils.loggedIn()) {
    utils.informUser({type: 'danger', message: 'Trevano sync error', duration: 2000});
    return false;
  }
  // With 'new' the restored portfolios replace the device's; otherwise they are joined with those
  // held now.
  const list = inOrder(asked.type === 'new' ? restored : joinFolios(restored, yield* select(held)));
  yield* put(together([folioAllSetAction(list), folioSetActiveAction(list[0].id)]));
  return true;
}

const restore = worker(folio.folioRestoreRequestAction, folio.folioRestoreErrorAction, function* (asked) {
  return (yield* restoreFrom(asked)) ? folio.folioRestoreSuccessAction() : folio.folioRestoreErrorAction();
});

const migrate = worker(folio.folioMigrationRequestAction, folio.folioMigrationErrorAction, function* (asked) {
  return (yield* restoreFrom(asked))
    ? folio.folioMigrationSuccessAction()
    : folio.folioMigrationErrorAction();
});

/**
 * None of these is exported as latest: two purchases sent in quick succession must both be
 * accepted, the second not displacing the first.
 */
export const every = [portfolios, edit, editCoin, editTransaction, alertsList, editAlert, restore, migrate];
