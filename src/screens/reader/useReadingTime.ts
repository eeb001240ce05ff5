import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';

/** Tells, when the screen closes, for how many milliseconds it was the one in front. */
export function useReadingTime(onLeave: (time: number) => void) {
  const time = useRef(0);
  useFocusEffect(
    useCallback(() => {
      const since = Date.now();
      return () => {
        time.current += Date.now() - since;
      };
    }, []),
  );
  // Effects are cleaned up in their order: the last interval is counted by now.
  const leave = useEffectEvent(() => onLeave(time.current));
  useEffect(() => () => leave(), []);
}
