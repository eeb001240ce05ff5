import {folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import {utils} from '#/utils';

/** After a lost answer: brings the device to what the account holds, before the difference looks like a conflict. */
export function askAccount() {
  if (utils.loggedIn() && store.getState().offline.isConnected)
    store.dispatch(folioRequestAction({action_type: 'store'}));
}
