/*
 * Lists, creates, edits, switches and deletes price alerts for coins and for global figures. Both
 * kinds use the same paths, which name the device, and the same body of levels, so they differ
 * mainly in the id they send. The authorization header is added to every call that concerns a
 * device.
 */
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getDeviceToken, getPath, getPushToken} from '#/client/requestParts';
import type {AlertAction, CoinAlert, GlobalAlert, GlobalParameter, SentAlert} from '#/types/alerts';

const alerts = () => `/${getPath('alerts')}`;
/** Alerts belong to the device, which receives their pushes. */
const ofDevice = (kind: 'coins' | 'globals') => `${alerts()}/${kind}/${getDeviceToken()}`;

/**
 * Picks the fields by name, so anything else in the alert stays out of the request. The push token
 * is read at each creation and edit, which gives the server the present one.
 */
const levels = ({above, aboveDx, below, belowDx, currency, quantity}: SentAlert) => ({
  above,
  aboveDx,
  below,
  belowDx,
  currency,
  quantity,
  notificationToken: getPushToken(),
});

/** Switches an alert on or off, or deletes it. */
const act = async (kind: 'coins' | 'globals', {id, action}: {id: number; action: AlertAction}) => {
  const alert = `${ofDevice(kind)}/${id}/`;
  const user = await getAuthTokenHeader();
  // Deleting uses the bare address of the alert. Any other action becomes the last part of the
  // path and is sent with an empty body.
  return action === 'delete' ? api.delete(alert, user) : api.put(`${alert}${action}/`, {}, user);
};

export const alertsCoinsList = async () =>
  api.get<CoinAlert[]>(`${ofDevice('coins')}/`, await getAuthTokenHeader());

/**
 * coin_id is split off because the server wants it as coinId, beside the levels.
 */
export const alertsCoinsCreate = async ({coin_id, ...alert}: SentAlert & {coin_id: number}) =>
  api.post(`${ofDevice('coins')}/`, {coinId: coin_id, ...levels(alert)}, await getAuthTokenHeader());

/** An edited alert is always switched on. */
export const alertsCoinsEdit = async ({id, ...alert}: SentAlert & {id: number}) =>
  api.put(`${ofDevice('coins')}/${id}/`, {...levels(alert), active: true}, await getAuthTokenHeader());

export const alertsCoinsActions = (asked: {id: number; action: AlertAction}) => act('coins', asked);

/**
 * Asks for neither a device nor a user, unlike the other calls here.
 */
export const alertsGetGlobal = () => api.get<GlobalParameter[]>(`${alerts()}/globals/parameters/`);

/**
 * generate is a text because it goes into the query as it is. The argument itself is required, so
 * a caller content with the default passes an empty object.
 */
export const alertsGlobalList = async ({generate = 'true'}: {generate?: 'true' | 'false'}) =>
  api.get<GlobalAlert[]>(`${ofDevice('globals')}/?generate=${generate}`, await getAuthTokenHeader());

type NewGlobalAlert = SentAlert & {global_id: number};

export const alertsGlobalCreate = async ({global_id, ...alert}: NewGlobalAlert) =>
  api.post(`${ofDevice('globals')}/`, {globalId: global_id, ...levels(alert)}, await getAuthTokenHeader());

/**
 * Unlike the edit of a coin alert, this one sends the id of its subject again.
 */
export const alertsGlobalEdit = async ({id, global_id, ...alert}: NewGlobalAlert & {id: number}) =>
  api.put(
    `${ofDevice('globals')}/${id}/`,
    {globalId: global_id, ...levels(alert), active: true},
    await getAuthTokenHeader(),
  );

export const alertsGlobalActions = (asked: {id: number; action: AlertAction}) => act('globals', asked);
