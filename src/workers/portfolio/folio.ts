import isEqual from 'fast-deep-equal';
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/folio';
import {holdsApiFolios, joinFolios, transformApiData} from '#/model/apiFolio';
import {holdsFolios, isMadeOf} from '#/model/backupForm';
import {folioListUpdater} from '#/model/folioListUpdater';
import {followed, holdSame, inStep, keptOf, mergeFolios} from '#/model/folioSync';
import {sameId} from '#/model/ids';
import {inTurn} from '#/platform/running/inTurn';
import {together} from '#/store/core/together';
import {
  appReducerMassImport,
  appReducerSetParam,
  folioAllSetAction,
  folioOnlyHereAction,
  folioSetActiveAction,
} from '#/store/slices/app';
import * as folio from '#/store/slices/trevano';
import type {RootState} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import type {ApiFolio, Folio} from '#/types/folio';
import {utils} from '#/utils';
import {ofUser} from '../oneByOne';
import {ownChanges} from '../ownChanges';
import {tellingFailure} from '../tellUser';
import {ask, refusal, worker} from '../worker';

const listFolios = ownChanges.folios.settled(api.folioList);

const held = ({app}: RootState) => app.folio_all;
const notes = ({app}: RootState) => app;
const isOnlyHere = ({app}: RootState) => app.folio_only_here === true;
const payload = ({trevano}: RootState) => trevano.folio_payload;

const inOrder = (folio_all: Parameters<typeof joinFolios>[0]) =>
  folioListUpdater({action: 'ensure_has_main', payload: {folio_all}});

// Every change goes to the account first; what it has accepted is then made on the device in the same way, on the list
// as it is by then. Whoever has signed out meanwhile has left the account's portfolios behind.

const turn = inTurn();

/** The same request, which changes the account's portfolios only after all earlier changes have been answered. */
const changing = <Asked extends [unknown, ...unknown[]], Data>(
  request: (...asked: Asked) => Promise<ApiResponse<Data>>,
) => ownChanges.folios.noting((...asked: Asked) => turn(ofUser(() => request(...asked))));

/** The same request. An answer without the portfolio that it is about says nothing of what the account has stored. */
const holding =
  <Asked extends unknown[], Data extends ApiFolio | ApiFolio[]>(
    request: (...asked: Asked) => Promise<ApiResponse<Data>>,
  ) =>
  async (...asked: Asked): Promise<ApiResponse<Data>> => {
    const answer = await request(...asked);
    if (!answer.ok || transformApiData(answer.data).length) return answer;
    return {...answer, ok: false, problem: 'SERVER_ERROR', data: null};
  };

/**
 * Changes the device's list. What the account has accepted is also changed in what is noted of it, or it would look like
 * the change of another phone while the device still holds changes of its own.
 */
function* changeHere(change: (folios: Folio[]) => Folio[]) {
  const {folio_all, known_folios} = yield* select(notes);
  yield* put(folioAllSetAction(change(folio_all)));
  if (known_folios && utils.loggedIn())
    yield* put(appReducerMassImport({known_folios: change(known_folios)}));
}

/** Puts the account's version of its portfolios in place of the device's. */
function* takeAccountVersion(data: ApiFolio | ApiFolio[] | null | undefined) {
  if (utils.loggedIn()) yield* changeHere(folios => inOrder(joinFolios(transformApiData(data), folios)));
}

type Change = Omit<Parameters<typeof folioListUpdater>[0], 'now' | 'newId'>;
const applyHere = ({action, payload}: Change) =>
  changeHere(folio_all => folioListUpdater({action, payload: {...payload, folio_all}}));

/** Whether an answer lists the account's portfolios. An empty record says nothing of them: only an empty list has none. */
const isList = (
  answer: ApiResponse<ApiFolio[]>,
): answer is Extract<ApiResponse<ApiFolio[]>, {ok: true}> & {data: ApiFolio[]} =>
  answer.ok && Array.isArray(answer.data) && holdsApiFolios(answer.data);

const portfolios = worker(folio.folioRequestAction, folio.folioErrorAction, function* (asked) {
  if (asked && 'name' in asked) {
    yield* takeAccountVersion(yield* ask(tellingFailure(holding(changing(api.folioCreate))), asked.name));
    // The answer holds the new portfolio alone: it must not pass for all that the account has.
    return folio.folioSuccessAction(yield* select(payload));
  }
  const answer = yield* call(tellingFailure(listFolios));
  if (!isList(answer)) throw refusal;
  // What was changed here without an account gives way only after the comparison.
  if (asked?.action_type === 'store' && !(yield* select(isOnlyHere))) yield* takeAccountVersion(answer.data);
  return folio.folioSuccessAction(answer.data);
});

const edit = worker(folio.folioEditRequestAction, folio.folioEditErrorAction, function* (asked) {
  const {action_type: action, folioId, name} = asked;
  yield* ask(tellingFailure(changing(api.folioEdit)), asked);
  yield* applyHere({action, payload: {folioId, name}});
  return folio.folioEditSuccessAction();
});

const editCoin = worker(folio.folioCoinEditRequestAction, folio.folioCoinEditErrorAction, function* (asked) {
  const {action_type: action, folioId, coinId, recieverFolioId} = asked;
  if (action === 'update_transactions') {
    yield* takeAccountVersion(yield* ask(tellingFailure(holding(changing(api.addTransactions))), asked));
    return folio.folioCoinEditSuccessAction();
  }
  yield* ask(tellingFailure(changing(action === 'transfer' ? api.transferCoin : api.removeCoin)), asked);
  const coinRemoveData = {coinRemoveId: coinId};
  yield* applyHere({action, payload: {coinId, folioId, recieverFolioId, coinRemoveData}});
  return folio.folioCoinEditSuccessAction();
});

const editTransaction = worker(
  folio.folioTransactionRequestAction,
  folio.folioTransactionErrorAction,
  function* (asked) {
    // Signed out, the device alone holds the portfolios.
    if (utils.loggedIn()) yield* ask(tellingFailure(changing(api.folioTransaction)), asked);
    const {coinId, folioId, recieverFolioId, transactionId: uid, transactionsParams} = asked;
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

/** The portfolios in an answer; none when it is damaged. */
const listIn = ({ok, data}: ApiResponse<ApiFolio[]>) =>
  ok && holdsApiFolios(data) ? transformApiData(data) : [];

/** How each portfolio is shown: an upload gives it another id, and its currency and order go with it. */
function sortsAfter({folio_all, folio_active_sort}: RootState['app'], now: Folio[]) {
  const moved = Object.entries(folio_active_sort).map(([id, sort]) => {
    const newId = followed(id, folio_all, now);
    // Another phone may have uploaded its twin, and chosen for that.
    return [newId, folio_active_sort[newId] ?? sort] as const;
  });
  return appReducerSetParam({key: 'folio_active_sort', value: Object.fromEntries(moved)});
}

/**
 * Puts what the account has restored in place of the device's portfolios, or beside them when it was a copy of the old
 * form. Without any nothing is restored: the device keeps what it has.
 */
function* takeRestored(restored: Folio[], type: folio.FolioRestore['type']) {
  if (!restored.length || !utils.loggedIn()) {
    utils.informUser({type: 'danger', message: 'Trevano sync error', duration: 2000});
    return false;
  }
  const isAll = type === 'new';
  const app = yield* select(notes);
  const list = inOrder(isAll ? restored : joinFolios(restored, app.folio_all));
  const changes = [sortsAfter(app, list), folioAllSetAction(list), folioSetActiveAction(list[0].id)];
  yield* put(together(isAll ? [...changes, folioOnlyHereAction(false)] : changes));
  return true;
}

/**
 * The account's portfolios, if a restore has reached it whose answer was lost; a second one would double them. Null when
 * nobody knows.
 */
function* restoredBefore({type, jsonData}: folio.FolioRestore) {
  const answer = yield* call(listFolios);
  if (!isList(answer)) return null;
  const account = transformApiData(answer.data);
  if (type === 'new') return holdsFolios(jsonData) && holdSame(jsonData, account) ? account : [];
  const device = yield* select(held);
  const isNew = ({id}: Folio) => !device.some(each => sameId(each.id, id));
  return account.some(each => isNew(each) && isMadeOf(each, jsonData)) ? account : [];
}

const restore = worker(folio.folioRestoreRequestAction, folio.folioRestoreErrorAction, function* (asked) {
  // A copy of the old form comes beside what is there, so the account is asked first.
  let restored = asked.type === 'old' ? yield* restoredBefore(asked) : [];
  if (restored?.length === 0) {
    const answer = yield* call(changing(api.folioRestore), asked);
    restored = answer.ok ? listIn(answer) : yield* restoredBefore(asked);
  }
  return (yield* takeRestored(restored ?? [], asked.type))
    ? folio.folioRestoreSuccessAction()
    : folio.folioRestoreErrorAction();
});

const migrate = worker(folio.folioMigrationRequestAction, folio.folioMigrationErrorAction, function* (asked) {
  const {jsonData: chosen, givenUp} = asked;
  // What another phone has brought into the account meanwhile must stay there.
  const answer = yield* call(listFolios);
  const account = listIn(answer);
  let restored: Folio[] = [];
  if (isList(answer)) {
    // Unasked, everything goes up as it is by now: the account may have accepted a change since.
    const app = yield* select(notes);
    const jsonData = givenUp
      ? mergeFolios(chosen, keptOf(account, givenUp))
      : inStep(app.folio_all, account, app);
    if (!jsonData || (!givenUp && jsonData === account)) {
      // The comparison begins anew with these.
      yield* put(folio.folioSuccessAction(answer.data));
      return folio.folioMigrationSuccessAction();
    }
    const isThere = isEqual(jsonData, account);
    // An empty account has no ids to keep.
    const upload = {type: 'new', jsonData, recreate: !account.length} as const;
    restored = isThere ? account : listIn(yield* call(changing(api.folioRestore), upload));
  }
  return (yield* takeRestored(restored, asked.type))
    ? folio.folioMigrationSuccessAction()
    : folio.folioMigrationErrorAction();
});

export const every = [portfolios, edit, editCoin, editTransaction, restore, migrate];
