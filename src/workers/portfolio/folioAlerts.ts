/*
 * Requests go to the account first, and the store's alert lists, kept by portfolio id, change only
 * once it has answered. The first worker fetches a portfolio's list, or creates an alert when
 * params come along; the second sends an edit and touches the held lists only when that was a
 * deletion.
 */
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/folio';
import * as folio from '#/store/slices/trevano';
import type {RootState} from '#/store/store';
import {tellDeleted} from '../alerts/alerts';
import {ownChanges} from '../ownChanges';
import {tellingFailure} from '../tellUser';
import {ask, worker} from '../worker';

const held = ({trevano}: RootState) => trevano.alerts_payload;

const {noting, settled} = ownChanges.folioAlerts;
const createAlert = tellingFailure(noting(api.folioAlertCreate));
const changeAlert = tellingFailure(noting(api.folioAlertsEdit));
const listAlerts = tellingFailure(settled(api.folioAlertsList));

const list = worker(
  folio.folioAlertsListRequestAction,
  folio.folioAlertsListErrorAction,
  function* ({folioId = '', params}) {
    // An empty params object counts as none, so it only lists.
    const listed =
      params && Object.keys(params).length
        ? yield* ask(createAlert, folioId, params)
        : yield* ask(listAlerts, folioId);
    // Selected after the answer, so lists stored for other portfolios during the wait aren't
    // overwritten.
    const alerts = yield* select(held);
    return folio.folioAlertsListSuccessAction(
      Array.isArray(listed) ? {...alerts, [folioId]: listed} : alerts,
    );
  },
);

const edit = worker(
  folio.folioAlertsEditRequestAction,
  folio.folioAlertsEditErrorAction,
  function* ({folioId, params}) {
    yield* ask(changeAlert, folioId, params);
    if (params.action_type === 'delete') {
      const alerts = yield* select(held);
      // A portfolio without a held list gets an empty one.
      const left = alerts[folioId]?.filter(({id}) => id !== params.alertId) ?? [];
      yield* put(folio.folioAlertsListSuccessAction({...alerts, [folioId]: left}));
      tellDeleted('delete');
    }
    return folio.folioAlertsEditSuccessAction();
  },
);

export const every = [list, edit];
