import {AppConstants} from '#/constants/AppConstants';
import {secureStore} from '#/platform/storage/secureStore';
import {decrypt, encrypt} from './cipher';

const {sharedPreferencesName, keychainService} = AppConstants.keychainPrefs;
const options = {preferences: sharedPreferencesName, service: keychainService};

export const readSecret = async (name: string) => (await secureStore.getItem(name, options)) ?? '';
export const writeSecret = (name: string, value: string) => secureStore.setItem(name, value, options);

/** The text of an entry that is also encrypted with the app's own key; empty stays empty. */
export const reveal = (text: string) => text && decrypt(text);
export const readEncrypted = async (name: string) => reveal(await readSecret(name));
export const writeEncrypted = (name: string, value = '') => writeSecret(name, value && encrypt(value));
