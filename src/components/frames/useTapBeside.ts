import {useState} from 'react';
import {hasPassed} from '#/platform/running/timing';

/** A tap that comes so soon after another one was still meant for what that one has changed; in milliseconds. */
export const DOUBLE_TAP = 350;

/** For taps beside a frame's content, but not the second one on what has opened the frame. */
export function useTapBeside(onTap?: () => void) {
  const [opened] = useState(() => Date.now());
  return () => {
    if (hasPassed(DOUBLE_TAP, opened)) onTap?.();
  };
}
