import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState, type RefObject} from 'react';
import type {ScrollView, View} from 'react-native';
import {utils} from '#/utils';

/** The page stands still when it has not moved for this long; in milliseconds. */
const STILL = 100;
/** Until then a scroll has begun, if the page is long enough for one. */
const START = 500;

const areSeen = () => ['LangChangeTooltip', 'LayoutSettingsTooltip'].every(utils.isTooltipSeen);

/**
 * Brings the two rows into view at which first-run hints point, and tells where they lie. Meanwhile the page is held:
 * nothing on it may be touched.
 */
export function useRowHints(page: RefObject<ScrollView | null>) {
  const language = useRef<View>(null);
  const appearance = useRef<View>(null);
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isFocused = useIsFocused();
  const [isHeld, setHeld] = useState(() => !areSeen());

  const tell = () => {
    utils.cacheLayoutDimensions(language.current, 'LangChangeTooltip');
    utils.cacheLayoutDimensions(appearance.current, 'LayoutSettingsTooltip');
  };
  const tellAfter = (pause: number) => {
    clearTimeout(pending.current);
    pending.current = setTimeout(() => {
      pending.current = undefined;
      tell();
      setHeld(false);
    }, pause);
  };
  const begin = useEffectEvent(() => {
    if (!isHeld) return;
    tellAfter(START);
    language.current?.measureInWindow((_x, y) => page.current?.scrollTo({y: y / 2, animated: true}));
  });
  // Who leaves meanwhile finds the page held, and the hints, on coming back.
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => begin(), 0);
    return () => {
      clearTimeout(timer);
      clearTimeout(pending.current);
      pending.current = undefined;
    };
  }, [isFocused]);

  return {
    language,
    appearance,
    isHeld,
    scrolled() {
      if (pending.current !== undefined) tellAfter(STILL);
    },
    /** What comes above the rows moves them. */
    resized() {
      if (!isHeld && !areSeen()) tell();
    },
  };
}
