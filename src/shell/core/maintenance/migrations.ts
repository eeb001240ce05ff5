import {readSecret, writeSecret} from '#/client/secrets';
import {generateFolioParams} from '#/model/folioListUpdater';
import {exportedSettings} from '#/store/session/accountSettings';
import {appReducerMassImport, appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import type {CurrencyItem} from '#/types/coins';
import {utils} from '#/utils';

/** What earlier versions kept otherwise is put in order before the version is noted. */
export function versionMigration() {
  const {app_version} = store.getState().app;
  if (!app_version) store.dispatch(appReducerSetParam({key: 'news_preview', value: null}));
  if (app_version?.startsWith('7.0.7')) {
    store.dispatch(appReducerSetParam({key: 'news_ctlg_icons', value: true}));
  }
  utils.setAppVersion();
}

/** Older versions had one portfolio. Its coins become those of the first one, unless there are portfolios already. */
export function folioV5migration() {
  const {folio_all, folio_coins, folio_active_sort} = store.getState().app;
  if (!Object.keys(folio_coins).length || folio_all.length) return;
  const folio = {...generateFolioParams(), folio_coins};
  store.dispatch(
    appReducerMassImport({
      folio_all: [folio],
      // In those versions it was the sort of the one portfolio.
      folio_active_sort: {[folio.id]: folio_active_sort} as never,
      backup_legacy_coins: folio_coins,
      folio_coins: {},
    }),
  );
}

/**
 * Earlier versions didn't keep what the account was known to hold, only whether a change waited for its upload: then all
 * that is here counts as the user's choice, else nothing does.
 */
export async function choicesMigration() {
  const {app} = store.getState();
  if (!utils.loggedIn() || app.known_settings !== null) return;
  store.dispatch(appReducerSetParam({key: 'known_settings', value: exportedSettings(app)}));
  if ((await readSecret('needs_sync')) !== '1') return;
  if (utils.loggedIn()) store.dispatch(appReducerSetParam({key: 'known_settings', value: {}}));
  await writeSecret('needs_sync', '');
}

type OldCurrencies = {currencies?: {items?: CurrencyItem[]}};

/** Older versions kept the currencies apart from the other start data. */
export function currenciesMigration() {
  const {app} = store.getState();
  const items = (app as OldCurrencies).currencies?.items;
  if (!Array.isArray(items)) return;
  store.dispatch(
    appReducerMassImport({
      init_response_data: {...app.init_response_data, currencies: items},
      ...({currencies: undefined} satisfies OldCurrencies),
    }),
  );
}
