import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useRef, useState} from 'react';

/** Counts seconds down before something happens that can't be undone; whoever leaves the screen calls it off. */
export function useCountdown(seconds: number, onEnd: () => void) {
  const [left, setLeft] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const cancel = useCallback(() => {
    clearInterval(timer.current);
    setLeft(0);
  }, []);
  useFocusEffect(useCallback(() => cancel, [cancel]));

  const start = () => {
    let rest = seconds;
    setLeft(rest);
    clearInterval(timer.current);
    timer.current = setInterval(() => {
      setLeft(--rest);
      if (rest) return;
      cancel();
      onEnd();
    }, 1000);
  };
  return {left, start, cancel};
}
