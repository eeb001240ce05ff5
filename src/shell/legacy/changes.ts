import type {Action} from 'redux';
import {AppConstants} from '#/constants/AppConstants';
import {
  appSetDeviceToken,
  coinsSetSortAction,
  folioSetSortAction,
  settingsStyleParamsAction,
} from '#/store/slices/app';
import {initialSettings} from '#/store/slices/appState';
import {langSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import type {MarketSort, StyleParams} from '#/types/settings';
import {utils} from '#/utils';
import {describe} from '../errorHandler';

// What an old setting can become. The tables of both platforms are written in these words.

/** A change of the store, or a step that takes its time. */
export type Change = Action | (() => Promise<void>);
export type Changes = Change | Change[];

export const nothing: Change[] = [];

export const secret = (name: string, value: string) => () => utils.writeSecret(name, value);

export const style = <F extends keyof StyleParams>(field: F, value: StyleParams[F]) =>
  settingsStyleParamsAction({field, value} as Parameters<typeof settingsStyleParamsAction>[0]);

/** Replaces the whole sort: of several choices the last one holds. */
export const marketSort = (choice: Partial<MarketSort>) =>
  coinsSetSortAction({...initialSettings().active_sort, ...choice});

export const marketCurrency = (currency: string) => marketSort({sort_modal_currency: currency});

export const portfolioCurrency = (currency: string) =>
  folioSetSortAction({...AppConstants.folioBaseSort, sort_modal_currency: currency});

export function language(code: string): Changes {
  const locale = code.toUpperCase();
  return utils.getSupportedLangs().some(({value}) => value === locale) ? langSetAction(locale) : nothing;
}

export const deviceToken = (token: string) => [
  appSetDeviceToken(token),
  secret('migrated_device_token', token),
];

/** Notes in the log why a step has failed; its caller decides what follows from that. */
export async function logged<T>(failure: string, step: () => Promise<T>): Promise<T> {
  try {
    return await step();
  } catch (error) {
    await utils.logger({data: `${failure} ${describe(error)}`});
    throw error;
  }
}

/** Makes the changes of one rule, in their order. A rule that fails doesn't hold up the next one. */
export const follow = (rule: () => Changes) =>
  utils.safeExec(() =>
    logged('Error migrate preference', async () => {
      for (const change of [rule()].flat()) {
        if (typeof change === 'function') await change();
        else store.dispatch(change);
      }
    }),
  );
