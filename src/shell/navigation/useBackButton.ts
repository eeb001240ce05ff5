import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {BackHandler} from 'react-native';
import {useApp} from '#/components/useApp';
import {utils} from '#/utils';
import {exitQuestion} from './exitQuestion';

// One question for all tabs.
const press = exitQuestion();

/** Android's back button on a tab: it never goes back, and leaves the app only when pressed again. */
export function useBackButton() {
  const {lang} = useApp();
  const ask = useCallback(() => {
    const answer = press(Date.now());
    if (answer === 'leave') BackHandler.exitApp();
    if (answer === 'ask') {
      const position = {bottom: 100, left: 16, right: 16};
      utils.informUser({type: 'neutral', message: lang('common.exitApp'), duration: 1000, position});
    }
    return true;
  }, [lang]);
  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', ask);
      return () => listener.remove();
    }, [ask]),
  );
}
