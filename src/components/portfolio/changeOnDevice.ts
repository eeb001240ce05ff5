import {folioListUpdater} from '#/model/folioListUpdater';
import {folioAllSetAction} from '#/store/slices/app';
import {persistor, store} from '#/store/store';
import {spokenText} from '#/translations/spoken';
import {utils} from '#/utils';

type Update = Parameters<typeof folioListUpdater>[0];

/**
 * Writes the portfolios at once: signed out, this device holds the only copy. A failed writing is made up for later; but
 * that may come too late for whoever thinks that all is saved.
 */
export const keepFolios = () =>
  void persistor.flush().catch(() => {
    if (utils.loggedIn()) return;
    const message = spokenText('folioNotKept', store.getState().lang.locale);
    utils.informUser({type: 'danger', message, duration: 5000});
  });

/** Changes the portfolios of this device, as everybody does who has no account. */
export function changeOnDevice(action: Update['action'], payload: Update['payload']) {
  const {folio_all} = store.getState().app;
  store.dispatch(folioAllSetAction(folioListUpdater({action, payload: {...payload, folio_all}})));
  keepFolios();
}
