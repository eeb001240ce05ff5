import {useState} from 'react';

/** In milliseconds. */
const DOUBLE_TAP = 350;

/** For taps beside a frame's content. One that comes at once was still meant for what has opened the frame. */
export function useTapBeside(onTap?: () => void) {
  const [opened] = useState(() => Date.now());
  return () => {
    if (Date.now() - opened > DOUBLE_TAP) onTap?.();
  };
}
