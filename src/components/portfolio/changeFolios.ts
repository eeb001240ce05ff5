import {folioListUpdater} from '#/model/folioListUpdater';
import {folioAllSetAction} from '#/store/slices/app';
import {persistor, store} from '#/store/store';

type Update = Parameters<typeof folioListUpdater>[0];

/** Writes the portfolios at once: signed out, this device holds the only copy. A failed writing is made up for later. */
export const keepFolios = () => void persistor.flush().catch(() => {});

/** Changes the portfolios of this device, as everybody does who has no account. */
export function changeFolios(action: Update['action'], payload: Update['payload']) {
  const {folio_all} = store.getState().app;
  store.dispatch(folioAllSetAction(folioListUpdater({action, payload: {...payload, folio_all}})));
  keepFolios();
}
