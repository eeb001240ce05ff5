import {NavigationContext} from '@react-navigation/native';
import {use, useEffect, useEffectEvent} from 'react';
import {announce} from '#/platform/device/screenReader';
import {PageDistance} from '../paging/WhenStill';

/** Lets a screen reader say a text as soon as there is one, unless it stands on a screen or page that isn't shown. */
export function useAnnounced(text: string | null) {
  const navigation = use(NavigationContext);
  const isOnPage = use(PageDistance) === 0;
  const say = useEffectEvent(() => {
    if (text && isOnPage && (navigation?.isFocused() ?? true)) announce(text);
  });
  useEffect(() => say(), [text]);
}
