import type {RootState} from '#/store/store';
import type {ExportedSettings} from '#/types/settings';

type AppState = RootState['app'];

/** Notes that settings which travel with the account wait for their upload. */
export function noteChangedSettings(_before: AppState, _now: AppState) {}

/** Takes over the account's settings that a start answer brought, or uploads the device's when they are newer. */
export function applyUserSettings(_settings: Partial<ExportedSettings>) {}

/** An upload of the settings has succeeded. */
export function settingsUploaded() {}
