import {getLocales} from 'expo-localization';

/** The language that the device is set to, as an upper-case code of two letters. */
export const deviceLanguage = () => getLocales()[0]?.languageCode?.slice(0, 2).toUpperCase();
