import {endOf} from '#/store/endOf';
import {
  alertsCoinsCreateRequestAction,
  alertsCoinsEditRequestAction,
  alertsGlobalCreateRequestAction,
  alertsGlobalEditRequestAction,
} from '#/store/slices/alerts';
import {folioAlertsEditRequestAction, folioAlertsListRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {RouteParams} from '#/types/navigation';
import {sentAlert, type Edited} from './alertEditor';

/** The request that stores an alert. */
function requestFor(
  {type, isNew, item, coin_id = 0, folioId = 0}: RouteParams['NotifScreen'],
  edited: Edited,
) {
  const levels = sentAlert(edited);
  const id = item?.id ?? 0;
  if (type === 'coins')
    return isNew
      ? alertsCoinsCreateRequestAction({...levels, coin_id})
      : alertsCoinsEditRequestAction({...levels, id});
  if (type === 'global') {
    const alert = {...levels, global_id: edited.global_id ?? 0};
    return isNew ? alertsGlobalCreateRequestAction(alert) : alertsGlobalEditRequestAction({...alert, id});
  }
  return isNew
    ? folioAlertsListRequestAction({params: levels, folioId})
    : folioAlertsEditRequestAction({
        folioId,
        params: {alertId: id, action_type: 'edit', alertsParams: levels},
      });
}

/** Sends the alert. The editor closes meanwhile, so nothing here may need it. */
export async function saveAlert(params: RouteParams['NotifScreen'], edited: Edited) {
  await endOf(requestFor(params, edited));
  // The server's list is asked for once it holds the new alert: an older one would hide it.
  if (params.type === 'folio')
    store.dispatch(folioAlertsListRequestAction({params: null, folioId: params.folioId}));
}
