import {useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState, type RefObject} from 'react';
import type {ScrollView, View} from 'react-native';
import {utils} from '#/utils';

/** The page has come to rest when it has not moved for this long; in milliseconds. */
const STILL = 100;
/** So long the page is held at most: a short one doesn't move by itself. */
const HELD = 3000;

const areSeen = () => ['LangChangeTooltip', 'LayoutSettingsTooltip'].every(utils.isTooltipSeen);

/**
 * Brings the two rows into view at which first-run hints point, and tells where they lie once the first scroll has come
 * to rest, the page's own or the user's. Meanwhile the page is held: nothing on it may be touched.
 */
export function useRowHints(page: RefObject<ScrollView | null>) {
  const language = useRef<View>(null);
  const appearance = useRef<View>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isHeld, setHeld] = useState(() => !areSeen());
  const isWaiting = useRef(isHeld);
  const navigation = useNavigation();

  const begin = useEffectEvent(() => {
    if (!isHeld) return;
    language.current?.measureInWindow((_x, y) => page.current?.scrollTo({y: y / 2, animated: true}));
  });
  useEffect(() => {
    const timers = [setTimeout(() => begin(), 0), setTimeout(() => setHeld(false), HELD)];
    return () => timers.forEach(clearTimeout);
  }, []);

  const tell = () => {
    // Behind another tab the rows have no place.
    if (!navigation.isFocused()) return;
    isWaiting.current = false;
    utils.cacheLayoutDimensions(language.current, 'LangChangeTooltip');
    utils.cacheLayoutDimensions(appearance.current, 'LayoutSettingsTooltip');
    setHeld(false);
  };
  return {
    language,
    appearance,
    isHeld,
    scrolled() {
      if (!isWaiting.current) return;
      clearTimeout(rest.current);
      rest.current = setTimeout(tell, STILL);
    },
  };
}
