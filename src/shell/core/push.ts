import isEqual from 'fast-deep-equal';
import {requestPushToken} from '#/platform/exchange/notifications';
import {endOf} from '#/store/endOf';
import {appPushTokenSetAction} from '#/store/slices/app';
import {commonNotifsSubRequestAction} from '#/store/slices/common';
import {notifsNewsSettingsRequestAction} from '#/store/slices/notifications';
import {store} from '#/store/store';
import {utils} from '#/utils';
import type {Moment} from './moment';

/** Nobody is asked for a permission while reading the consent; in milliseconds. */
const CONSENT_TIME = 10_000;

/** Asks for the permission to notify, without consent a little later, and keeps the push token. */
export async function requestPushPermission() {
  if (!store.getState().app.agreed) await utils.asyncDelay(CONSENT_TIME);
  const token = await requestPushToken();
  if (token) store.dispatch(appPushTokenSetAction(token));
}

/** The tokens under which the server has accepted to push to this device. */
let confirmed = '';

/** Asks the server to push to this device; what has failed is asked again after the next start. */
export function subscribeToPushes() {
  const {device_token, push_token} = store.getState().app;
  const pair = `${device_token} ${push_token}`;
  if (!device_token || !push_token || pair === confirmed) return;
  void endOf(commonNotifsSubRequestAction()).then(end => {
    if (end === 'accepted') confirmed = pair;
  });
}

/** Sends the choice that the server doesn't know yet. It is also the account's, on devices that receive no pushes. */
export function sendUnsentPushes() {
  const {app} = store.getState();
  const isKept = utils.loggedIn() || Boolean(app.device_token && app.push_token);
  if (isKept && app.has_unsent_pushes) store.dispatch(notifsNewsSettingsRequestAction(app.notif_params));
}

/** A token or the chosen pushes have changed. */
export function pushSettingsChanged({app: before}: Moment, {app: now}: Moment) {
  subscribeToPushes();
  if (!isEqual(before.notif_params, now.notif_params)) sendUnsentPushes();
}
