import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import type {Action} from 'redux';
import {selectors} from '../selectors';
import {useAppSelector} from './useAppSelector';
import {useOwnRequest} from './useOwnRequest';
import {useSlidIn} from './useSlidIn';

/**
 * Whether a screen may ask for its data: while it is in front, with a connection, and not before it has slid in, since
 * what an answer draws would make it stutter. Its pages are told by it.
 */
export function useCanAsk() {
  const isInFront = useIsFocused();
  const hasSlidIn = useSlidIn();
  return useAppSelector(({offline}) => offline.isConnected) && isInFront && hasSlidIn;
}

/**
 * Asks for what a screen shows: when it opens, and when the request becomes another one. What was refused, or dropped
 * for the request of another screen, is asked again once this one, or the app, is back in front or online.
 */
export function useNeeded(request: Action | null, canAsk: boolean) {
  const {state, send} = useOwnRequest();
  const isAppInFront = useAppSelector(selectors.isInFront);
  const answered = useRef('');
  const name = request ? JSON.stringify(request) : '';
  const ask = () => {
    // A copy, so that the end of an earlier try isn't taken for the end of this one.
    if (request)
      send({...request}, end => {
        if (end === 'accepted') answered.current = name;
      });
  };
  const fill = useEffectEvent(() => {
    if (name !== answered.current) ask();
  });
  useEffect(() => {
    if (canAsk && isAppInFront) fill();
  }, [canAsk, isAppInFront, name]);
  return {
    isLoading: state === 'running',
    hasFailed: state === 'refused',
    hasAnswered: state === 'accepted',
    ask,
    send,
  };
}
