import {useNavigation, type NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import {utils} from '#/utils';

/**
 * Stops whoever leaves the screen with something unsaved, and asks. The answer goes on by `leave` or `stay`. After a
 * sign-out there is no account to save it in.
 */
export function useLeaveGuard(isUnsaved: boolean, ask: () => void) {
  const navigation = useNavigation();
  const stopped = useRef<NavigationAction>(undefined);
  const mayLeave = useRef(false);

  const guard = useEffectEvent((way: NavigationAction) => {
    if (mayLeave.current || !isUnsaved || !utils.loggedIn()) return false;
    stopped.current = way;
    ask();
    return true;
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (guard(event.data.action)) event.preventDefault();
      }),
    [navigation],
  );

  return {
    /** Goes the way that was stopped; without one the screen stays. */
    leave() {
      if (!stopped.current) return;
      mayLeave.current = true;
      navigation.dispatch(stopped.current);
    },
    stay: () => void (stopped.current = undefined),
  };
}
