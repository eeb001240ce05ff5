import {AppConstants} from '#/constants/AppConstants';
import {appReducerMassImport} from '#/store/slices/app';
import {store} from '#/store/store';
import type {ExportedSettings} from '#/types/settings';
import {readSecret, writeSecret} from './secrets';

const keys: readonly (keyof ExportedSettings)[] = AppConstants.exportedAppSettings;

/** Those of a record's settings that travel with the user's account. */
export const exportedSettings = (record: Partial<ExportedSettings>): Partial<ExportedSettings> =>
  Object.fromEntries(keys.filter(key => record[key] != null).map(key => [key, record[key]]));

export const exportSettings = () => exportedSettings(store.getState().app);

export function importSettings(record: Partial<ExportedSettings> | null | undefined) {
  if (record && Object.keys(record).length) store.dispatch(appReducerMassImport(exportedSettings(record)));
}

/** Whether changed settings wait to be uploaded or, not reading, sets the mark: "1" for yes. */
export async function scheduleSync(read = true, value: '0' | '1' = '0') {
  if (read) return (await readSecret('needs_sync')) === '1';
  await writeSecret('needs_sync', value);
  return value === '1';
}
