import {navigationRef} from '#/platform/exchange/navigation';
import {utils} from '#/utils';

/** Does what needs an account; a guest is led to the sign-in instead. */
export function ifSignedIn(act: () => void) {
  if (utils.loggedIn()) act();
  else navigationRef.navigate('AuthScreen');
}
