import {readSecret, writeSecret} from '#/client/secrets';
import {AppConstants} from '#/constants/AppConstants';
import {appReducerMassImport} from '#/store/slices/app';
import {initialAppState} from '#/store/slices/appState';
import {store} from '#/store/store';
import type {ExportedSettings} from '#/types/settings';

const keys: readonly (keyof ExportedSettings)[] = AppConstants.exportedAppSettings;

/** Those of a record's settings that travel with the user's account. */
export const exportedSettings = (record: Partial<ExportedSettings>): Partial<ExportedSettings> =>
  Object.fromEntries(keys.filter(key => record[key] != null).map(key => [key, record[key]]));

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** Takes over an account's settings. They are kept for good, so one of another form would break every later start. */
export function importSettings(record: Partial<ExportedSettings> | null | undefined) {
  const forms: ExportedSettings = initialAppState();
  const usable = Object.entries(exportedSettings(record ?? {})).filter(
    ([key, value]) => kindOf(value) === kindOf(forms[key as keyof ExportedSettings]),
  );
  if (usable.length) store.dispatch(appReducerMassImport(Object.fromEntries(usable)));
}

/** Whether changed settings wait to be uploaded or, not reading, sets the mark: "1" for yes. */
export async function scheduleSync(read = true, value: '0' | '1' = '0') {
  if (read) return (await readSecret('needs_sync')) === '1';
  await writeSecret('needs_sync', value);
  return value === '1';
}
