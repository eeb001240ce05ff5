/*
 * Reloads at once, without first leaving a mark in the storage.
 */
import {reloadAppAsync} from 'expo';
import type * as phone from './restart';

export const reloadScripts: typeof phone.reloadScripts = () => reloadAppAsync();
