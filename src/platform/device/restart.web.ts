import {reloadAppAsync} from 'expo';
import type * as phone from './restart';

export const restartApp: typeof phone.restartApp = () => reloadAppAsync();
