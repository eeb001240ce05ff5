import {action, reducer, setter} from '../core/slice';

type OfflineParams = {
  enabled: boolean;
  /** Whether the user starts each download or the background task does; null while none is chosen. */
  type: 'load_manual' | 'load_auto' | null;
  no_images: boolean;
};
/** The portfolio lock; the passcode itself lies in the secure store. */
type SecurityParams = {pin_enabled: boolean; fingerprint_enabled: boolean; face_id_enabled: boolean};
type BackupParams = {bkp_dropbox: boolean; bkp_google: boolean; bkp_icloud: boolean};

export const proSetOfflineAction = action('PRO_SET_OFFLINE', 'offline_params')<Partial<OfflineParams>>();
export const proSetSecurityAction = action('PRO_SET_SECURITY', 'security_params')<Partial<SecurityParams>>();
export const proSetBackupAction = action('PRO_SET_BACKUP', 'backup_params')<Partial<BackupParams>>();
export const proDownloadProgress = action('PRO_DOWNLOAD_PROGRESS', 'download_progress')<number>();
export const proDownloadedNews = action('PRO_SET_DOWNLOADED_NEWS', 'downloaded_news')<number[]>();
export const proPinEnteredAction = action('PRO_SET_PIN_ENTERED', 'correct_pin_entered')<boolean>();

const initialState = {
  offline_params: {enabled: false, type: 'load_manual', no_images: false} as OfflineParams,
  security_params: {pin_enabled: false, fingerprint_enabled: false, face_id_enabled: false} as SecurityParams,
  backup_params: {bkp_dropbox: false, bkp_google: false, bkp_icloud: false} as BackupParams,
  /** Of the running manual download, in whole percent. */
  download_progress: 0,
  /** Ids of the articles saved for offline reading. */
  downloaded_news: [] as number[],
  /** The passcode has been entered in this run. */
  correct_pin_entered: false,
};
export type ProState = typeof initialState;

/** The settings with the changes laid over them; the same record when they change nothing. */
const merged = <T extends object>(settings: T, changes: Partial<T>): T =>
  (Object.keys(changes) as (keyof T)[]).every(key => settings[key] === changes[key])
    ? settings
    : {...settings, ...changes};

const set = setter<ProState>();

export const ProReducer = reducer(initialState, {
  PRO_SET_OFFLINE: (state, {offline_params}: ReturnType<typeof proSetOfflineAction>) => ({
    ...state,
    offline_params: merged(state.offline_params, offline_params),
  }),
  PRO_SET_SECURITY: (state, {security_params}: ReturnType<typeof proSetSecurityAction>) => ({
    ...state,
    security_params: merged(state.security_params, security_params),
  }),
  PRO_SET_BACKUP: (state, {backup_params}: ReturnType<typeof proSetBackupAction>) => ({
    ...state,
    backup_params: merged(state.backup_params, backup_params),
  }),
  ...set(proDownloadProgress),
  ...set(proDownloadedNews),
  ...set(proPinEnteredAction),
});
