import {useEffect} from 'react';
import type {ScreenProps} from '#/types/navigation';

/** The first route; the tabs open over it. */
export function CoreScreen({navigation}: ScreenProps<'CoreScreen'>) {
  useEffect(() => navigation.navigate('MainTabs', {screen: 'Market'}), [navigation]);
  return null;
}
