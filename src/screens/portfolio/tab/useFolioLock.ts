/*
 * Sends the user to the passcode screen whenever the tab has the focus while a passcode is set but
 * not yet entered, and returns that locked state. Both ways out of the passcode screen pop back to
 * the main tabs.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks';
import {proPinEnteredAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import type {ScreenProps} from '#/types/navigation';
import {useApp} from '#/components/useApp';

/** Whether the portfolios still wait for the passcode, which is asked for each time the tab is opened. */
export function useFolioLock({navigation}: Pick<ScreenProps<'Portfolio'>, 'navigation'>) {
  const {lang} = useApp();
  const isLocked = useAppSelector(({pro}) => pro.security_params.pin_enabled && !pro.correct_pin_entered);
  const isFocused = useIsFocused();

  const askForPasscode = useEffectEvent(() =>
    navigation.navigate('SecurityScreen', {
      noBack: true,
      header: lang('quorvin.title'),
      // The entry is stored before the tab regains the focus; still locked, it would ask again.
      successCallback: () => {
        store.dispatch(proPinEnteredAction(true));
        navigation.navigate('MainTabs', {screen: 'Portfolio'}, {pop: true});
      },
      // Going back must not end on this tab, which would ask again: 'Coins' leads to Market, any
      // other main screen to News.
      onBackCallback: () => {
        const {main_screen} = store.getState().app.style_params;
        const screen = main_screen === 'Coins' ? 'Market' : 'News';
        navigation.navigate('MainTabs', {screen}, {pop: true});
      },
    }),
  );
  useEffect(() => {
    if (isLocked && isFocused) return afterTransition(() => askForPasscode());
  }, [isLocked, isFocused]);
  return isLocked;
}
