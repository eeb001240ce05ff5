import {persistor, store} from '#/store/store';
import {spokenText} from '#/translations/spoken';
import {utils} from '#/utils';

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
