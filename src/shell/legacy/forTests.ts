import {appReducerMassImport} from '#/store/slices/app';
import {initialAppState} from '#/store/slices/appState';
import {langSetAction} from '#/store/slices/lang';
import {proSetOfflineAction, proSetSecurityAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import type {Folio} from '#/types/folio';
import {utils} from '#/utils';

/** All that an import may set, side by side. */
export async function everything() {
  const {app, pro, lang} = store.getState();
  const {style_params, ...rest} = app;
  return {
    ...rest,
    ...style_params,
    ...pro.offline_params,
    ...pro.security_params,
    lang: lang.locale,
    passcode: await utils.readSecret('security_pin'),
    savedToken: await utils.readSecret('migrated_device_token'),
  };
}

export const fails = () => Promise.reject(new Error('Out of reach'));

/** A device on which little has happened yet. */
export async function startAnew() {
  const chosen = {first_launch: true, app_start_counter: 2, migration_done: false};
  // Without a style of its own, the store shows each one that is set, also when it is the usual one.
  store.dispatch(appReducerMassImport({...initialAppState(), ...chosen, style_params: {} as never}));
  store.dispatch(langSetAction('EN'));
  store.dispatch(proSetOfflineAction({enabled: false, type: 'load_manual', no_images: false}));
  store.dispatch(proSetSecurityAction({pin_enabled: false}));
  await utils.writeSecret('security_pin', '');
  await utils.writeSecret('migrated_device_token', '');
}

export const marketSort = {
  sort_modal_currency: 'USD',
  sort_modal_period: 'hr24',
  sort_modal_sort: 'sort_mkap',
  order: 'desc',
};
export const euroPortfolio = {
  sort_modal_currency: 'EUR',
  sort_modal_period: 'hr24',
  sort_modal_sort: 'filter_date',
  order: 'asc',
};
export const own = {
  id: 'own',
  name: 'Mine',
  main: true,
  createdAt: 1,
  updatedAt: 1,
  folio_coins: {},
} as Folio;
