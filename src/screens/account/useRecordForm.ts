import {StackActions, useNavigation, useRoute, type NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {utils} from '#/utils';
import {closeScreen} from '#/components/closeScreen';

/**
 * A form that changes the user's own record. It closes when its user leaves. Whoever goes back with something unsaved is
 * stopped and asked; the answer goes on by `leave` or `stay`.
 */
export function useRecordForm(isUnsaved: boolean, ask: () => void) {
  const navigation = useNavigation();
  const {key} = useRoute();
  /** The way that was stopped, and waits for the answer. */
  const [stopped, setStopped] = useState<NavigationAction>();
  const mayLeave = useRef(false);

  const userId = useAppSelector(selectors.userId);
  const [owner] = useState(userId);
  const hasUserLeft = userId !== owner;
  useEffect(() => {
    if (hasUserLeft) closeScreen(navigation);
  }, [hasUserLeft, navigation]);

  const guard = useEffectEvent((way: NavigationAction) => {
    // What a picker over the form has just handed back is part of it only in the next drawing.
    const mayAsk = isUnsaved || !navigation.isFocused();
    if (mayLeave.current || !mayAsk || utils.getUserId() !== owner) return false;
    setStopped(way);
    return true;
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (guard(event.data.action)) event.preventDefault();
      }),
    [navigation],
  );

  /** Goes the way that was stopped; without one the screen stays. */
  const leave = () => {
    if (!stopped) return;
    mayLeave.current = true;
    navigation.dispatch(stopped);
  };
  const decide = useEffectEvent(() => {
    if (!isUnsaved) return leave();
    // Under another screen nobody would see the question.
    navigation.dispatch(({routes, index}) =>
      StackActions.pop(index - routes.findIndex(route => route.key === key)),
    );
    ask();
  });
  useEffect(() => {
    if (stopped) decide();
  }, [stopped]);

  return {leave, stay: () => setStopped(undefined)};
}
