import {NavigationContext} from '@react-navigation/native';
import {use, useSyncExternalStore} from 'react';

/** Whether the screen around is in front. What belongs to none is never covered by one. */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(
    changed => {
      const ends = (['focus', 'blur'] as const).map(event => navigation?.addListener(event, changed));
      return () => ends.forEach(end => end?.());
    },
    () => navigation?.isFocused() ?? true,
  );
}
