import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {proPinEnteredAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import type {ScreenProps} from '#/types/navigation';
import {useApp} from '../useApp';

type Ways = {
  navigation: Pick<ScreenProps<'Portfolio'>['navigation'], 'navigate'>;
  /** Back to the screen that shows the portfolios, once they are open. */
  enter: () => void;
  /** Away from it, for somebody who doesn't know the passcode. */
  leave: () => void;
};

/** Asks for the passcode of the portfolios. */
export const askForPasscode = ({navigation, enter, leave}: Ways, header: string) =>
  navigation.navigate('SecurityScreen', {
    noBack: true,
    header,
    successCallback: () => {
      store.dispatch(proPinEnteredAction(true));
      enter();
    },
    onBackCallback: leave,
  });

/** Whether the portfolios still wait for the passcode, which is asked for each time their screen is opened. */
export function useFolioLock(ways: Ways) {
  const {lang} = useApp();
  const isLocked = useAppSelector(selectors.isFolioLocked);
  const isFocused = useIsFocused();

  const ask = useEffectEvent(() => askForPasscode(ways, lang('quorvin.title')));
  useEffect(() => {
    if (isLocked && isFocused) return afterTransition(() => ask());
  }, [isLocked, isFocused]);
  return isLocked;
}
