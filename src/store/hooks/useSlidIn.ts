import {useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {useEffect, useState} from 'react';
import type {RouteParams} from '#/types/navigation';

/** A screen that nothing has moved in tells no end; in milliseconds. */
const LONGEST_SLIDE = 800;

/** Whether the screen around has slid in; to be asked when it opens. */
export function useSlidIn() {
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
  const [hasSlidIn, setSlidIn] = useState(false);
  useEffect(() => {
    if (hasSlidIn) return;
    const end = () => setSlidIn(true);
    const timer = setTimeout(end, LONGEST_SLIDE);
    const stop = navigation.addListener('transitionEnd', end);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [hasSlidIn, navigation]);
  return hasSlidIn;
}
