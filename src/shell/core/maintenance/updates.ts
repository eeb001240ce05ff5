import {updateRequiredAction} from '#/store/slices/app';
import {store, type RootState} from '#/store/store';
import {utils} from '#/utils';

/** Which update to ask for: one that is only recommended at every third start. */
export function neededUpdate({init_response_data, app_start_counter}: RootState['app'], installed?: string) {
  const update = utils.checkVersion(init_response_data?.currentVersion, installed);
  return update === 'optional' && app_start_counter % 3 ? false : update;
}

export const setNeedsUpdate = () =>
  void store.dispatch(updateRequiredAction(neededUpdate(store.getState().app)));
