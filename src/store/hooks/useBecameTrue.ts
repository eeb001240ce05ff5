import {useEffect, useEffectEvent, useRef} from 'react';

/** Takes a step each time that something becomes true, but not for what was so before. */
export function useBecameTrue(isTrue: boolean, step: () => void) {
  const wasTrue = useRef(isTrue);
  const take = useEffectEvent(step);
  useEffect(() => {
    if (isTrue && !wasTrue.current) take();
    wasTrue.current = isTrue;
  }, [isTrue]);
}
