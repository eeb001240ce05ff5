import {useNavigation, type NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {utils} from '#/utils';
import {closeScreen} from '#/components/closeScreen';

/**
 * A form that changes the user's own record. It begins with asking for the newest one, since another phone may have
 * changed it, and closes when its user leaves. Whoever goes back with something unsaved is stopped and asked; the answer
 * goes on by `leave` or `stay`.
 */
export function useRecordForm(isUnsaved: boolean, ask: () => void) {
  const navigation = useNavigation();
  const stopped = useRef<NavigationAction>(undefined);
  const mayLeave = useRef(false);

  const userId = useAppSelector(selectors.userId);
  const [owner] = useState(userId);
  const hasUserLeft = userId !== owner;
  useEffect(() => {
    if (hasUserLeft) closeScreen(navigation);
  }, [hasUserLeft, navigation]);
  useEffect(() => afterTransition(() => void utils.actualizeTokens(true)), []);

  const guard = useEffectEvent((way: NavigationAction) => {
    if (mayLeave.current || !isUnsaved || utils.getUserId() !== owner) return false;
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
