import {useEffect, useEffectEvent, useRef} from 'react';
import {useAppSelector} from './hooks';

/** Does this each time that a lost connection is back. */
export function useConnectionBack(goOn: () => void) {
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const wasConnected = useRef(isConnected);
  const act = useEffectEvent(goOn);
  useEffect(() => {
    if (isConnected && !wasConnected.current) act();
    wasConnected.current = isConnected;
  }, [isConnected]);
}
