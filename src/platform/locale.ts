import {getLocales} from 'expo-localization';

/** The language that the device speaks, as "EN"; empty when it doesn't say. */
export const deviceLanguage = () => (getLocales()[0]?.languageTag ?? '').slice(0, 2).toUpperCase();
