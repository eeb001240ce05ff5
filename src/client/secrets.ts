import {AppConstants} from '#/constants/AppConstants';
import {secureStore} from '#/platform/storage/secureStore';
import {decrypt, encrypt} from './cipher';

const {sharedPreferencesName, keychainService} = AppConstants.keychainPrefs;
const options = {preferences: sharedPreferencesName, service: keychainService};

/** An entry; null when there is none, and empty when it is damaged. */
export const findSecret = (name: string) => secureStore.getItem(name, options);
/** For those to whom a damaged entry is a missing one. */
export const readSecret = async (name: string) => (await findSecret(name)) ?? '';
export const writeSecret = (name: string, value: string) => secureStore.setItem(name, value, options);

/** The text of an entry that is also encrypted with the app's own key; empty stays empty. */
export const reveal = (text: string) => text && decrypt(text);
export const readEncrypted = async (name: string) => reveal(await readSecret(name));
export const writeEncrypted = (name: string, value = '') => writeSecret(name, value && encrypt(value));
