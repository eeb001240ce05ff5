import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks';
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

/** Whether the portfolios still wait for the passcode, which is asked for each time their screen is opened. */
export function useFolioLock({navigation, enter, leave}: Ways) {
  const {lang} = useApp();
  const isLocked = useAppSelector(({pro}) => pro.security_params.pin_enabled && !pro.correct_pin_entered);
  const isFocused = useIsFocused();

  const askForPasscode = useEffectEvent(() =>
    navigation.navigate('SecurityScreen', {
      noBack: true,
      header: lang('quorvin.title'),
      successCallback: () => {
        store.dispatch(proPinEnteredAction(true));
        enter();
      },
      onBackCallback: leave,
    }),
  );
  useEffect(() => {
    if (isLocked && isFocused) return afterTransition(() => askForPasscode());
  }, [isLocked, isFocused]);
  return isLocked;
}
