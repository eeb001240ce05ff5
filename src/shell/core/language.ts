import {deviceLanguage} from '#/platform/device/language';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {setRun} from './run';

/** The user's language or, before the consent, the device's when it is offered. */
function chosenLanguage() {
  const {app, lang} = store.getState();
  if (app.agreed) return lang.locale;
  const own = deviceLanguage();
  return own && utils.getSupportedLangs().some(({value}) => value === own) ? own : 'EN';
}

/** Shows the app in its language. */
export async function applyChosenLanguage() {
  if (await utils.showLanguage(chosenLanguage())) setRun({langSet: true});
}

/** At a later start the texts of the last run stand in until the start data have come. */
export function beginLanguage() {
  const {app, lang} = store.getState();
  utils.followLanguage(lang.locale);
  if (!app.agreed || !lang.payload) return applyChosenLanguage();
  setRun({langSet: true});
}
