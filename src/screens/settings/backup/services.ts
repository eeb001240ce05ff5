import {proSetBackupAction, type ProState} from '#/store/slices/pro';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {dropbox} from './dropbox';
import {googleDrive} from './googleDrive';
import {iCloud} from './iCloud';

/** Those that the user can switch on; one service at most is on. */
export const offered = [
  {key: 'bkp_dropbox', Storage: 'Dropbox', client: dropbox},
  {key: 'bkp_google', Storage: 'Google Drive', client: googleDrive},
] as const;

/** iCloud only serves where a stored setting says so. */
const services = [...offered, {key: 'bkp_icloud', Storage: 'iCloud', client: iCloud}] as const;

export type Service = (typeof services)[number];

export const serviceOf = (params: ProState['backup_params']) => services.find(({key}) => params[key]) ?? null;

/** The one that is on at this moment. */
export const currentService = () => serviceOf(store.getState().pro.backup_params);

const offeredOff = {bkp_dropbox: false, bkp_google: false};

const report = ({Storage}: Service, Action: 'enabled' | 'disabled' | 'connection error') =>
  utils.eventReporter({
    analyticsEvent: 'BackupSettings',
    data: {Storage, Action, Language: utils.getLang()},
  });

export function switchOn(service: Service) {
  store.dispatch(proSetBackupAction({...offeredOff, bkp_icloud: false, [service.key]: true}));
  report(service, 'enabled');
}

/** With a reason when it didn't work. iCloud then still serves: nothing could switch it on again. */
export function switchOff(service: Service, reason?: unknown) {
  store.dispatch(proSetBackupAction(offeredOff));
  report(service, reason ? 'connection error' : 'disabled');
}
