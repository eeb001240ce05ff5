/*
 * Asks once at mount and then follows each change, so a component redraws when the setting is
 * switched while it is shown.
 */
import {useEffect, useState} from 'react';
import {AccessibilityInfo} from 'react-native';

/** Whether the system asks for less motion. */
export function useReducedMotion() {
  const [isReduced, setReduced] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const watch = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => watch.remove();
  }, []);
  return isReduced;
}
