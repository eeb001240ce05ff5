import {I18nManager} from 'react-native';

/** Browsers read out and break a text by the rules of its language; phones go by their own. */
export const setTextLanguage = (_code: string) => {};

export const isRTL = () => I18nManager.isRTL;

/** Mirrors the layout from the next start of the app on; returns whether a restart is needed. */
export function setRTL(rtl: boolean) {
  // What an earlier call has set may not have come into effect yet, so the system is always told. Where right to left is
  // allowed, a device in Arabic would mirror every language.
  I18nManager.allowRTL(rtl);
  I18nManager.forceRTL(rtl);
  return I18nManager.isRTL !== rtl;
}

/** Turns the layout round for the next run. */
export const turnNextRun = () => void setRTL(!isRTL());
