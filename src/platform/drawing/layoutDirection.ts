import {I18nManager} from 'react-native';

export const isRTL = () => I18nManager.isRTL;

/** Mirrors the layout from the next start of the app on; returns whether a restart is needed. */
export function setRTL(rtl: boolean) {
  I18nManager.allowRTL(true);
  if (I18nManager.isRTL === rtl) return false;
  I18nManager.forceRTL(rtl);
  return true;
}
