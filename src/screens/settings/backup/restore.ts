import {holdsCoins, holdsFolios} from '#/model/backupForm';
import {folioApplyBackupAction} from '#/store/slices/app';
import {folioRestoreRequestAction} from '#/store/slices/trevano';
import type {TranslationKey} from '#/translations';
import type {ParsedBackup} from './backupFile';

/** What the user is asked before a copy takes the place of the portfolios, and what OK does. */
export type Restore = {
  text: TranslationKey;
  request?: ReturnType<typeof folioRestoreRequestAction>;
  /** On this device alone. */
  change?: ReturnType<typeof folioApplyBackupAction>;
  signIn?: true;
};

/** Only what has the form of portfolios is restored: it replaces all that the user has. */
export function restoreOf(backup: ParsedBackup | null, isSignedIn: boolean): Restore {
  if (backup?.type === 1 && holdsFolios(backup.parsed)) {
    if (!isSignedIn) return {text: 'folio.restoreWarning.login', signIn: true};
    const request = folioRestoreRequestAction({jsonData: backup.parsed, type: 'new'});
    return {text: 'folio.restoreWarning.actual', request};
  }
  if (backup?.type === 0 && holdsCoins(backup.parsed)) {
    const text = 'folio.restoreWarning.legacy';
    return isSignedIn
      ? {text, request: folioRestoreRequestAction({jsonData: backup.unparsed, type: 'old'})}
      : {text, change: folioApplyBackupAction(backup.parsed)};
  }
  return {text: 'error.title'};
}
