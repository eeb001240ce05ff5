import {useEffect, useRef} from 'react';

/** For a ripple that plays by itself when one of the flags turns on; gives what receives its starter. */
export function useRippleOnRise(...flags: boolean[]) {
  const play = useRef<() => void>(undefined);
  const before = useRef(flags);
  useEffect(() => {
    if (flags.some((flag, index) => flag && !before.current[index])) play.current?.();
    before.current = flags;
  });
  return (starter: () => void) => {
    play.current = starter;
  };
}
