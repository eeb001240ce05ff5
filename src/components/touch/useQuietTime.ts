import {useRef} from 'react';

/** Asks whether a tap may act: only when none came within the quiet time before it, one that was dropped included. */
export function useQuietTime(milliseconds: number) {
  const lastTap = useRef(-Infinity);
  return () => {
    const now = performance.now();
    const isFree = now - lastTap.current >= milliseconds;
    lastTap.current = now;
    return isFree;
  };
}
