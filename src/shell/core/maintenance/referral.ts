import type {DialogRequest} from '#/components/dialog';
import {deviceFacts} from '#/platform/device/deviceFacts';
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';

/** The store tells with which link the app was installed; it may hold the code of a friend in the points game. */
export async function extractInstallReferrer() {
  if (store.getState().app.install_referrer_extracted) return;
  const referrer = await utils.safeExec(deviceFacts.installReferrer);
  if (!referrer) return;
  store.dispatch(appReducerSetParam({key: 'google_install_referrer', value: referrer}));
  if (!/^[a-z\d]{5}$/i.test(referrer)) return;
  store.dispatch(appReducerSetParam({key: 'farming_referral_code', value: referrer}));
  store.dispatch(appReducerSetParam({key: 'install_referrer_extracted', value: true}));
}

/** Opens the points game for a friend's code that still waits. */
export function applyFarmingReferral(open: (request: DialogRequest) => void) {
  const code = store.getState().app.farming_referral_code;
  if (code) open({type: 'farming', value: {code, from: 'Referal link'}});
}
