import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import type {Action} from 'redux';
import {isOld} from './age';
import {useAppSelector} from './hooks';
import {selectors} from './selectors';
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
 * for the request of another screen, is asked again once this one, or the app, is back in front or online. So is what has
 * grown old by then, if it `ages`: nobody should take yesterday's prices for current ones.
 */
export function useNeeded(request: Action | null, canAsk: boolean, {ages = false} = {}) {
  const {state, send} = useOwnRequest();
  const isAppInFront = useAppSelector(selectors.isInFront);
  const answered = useRef({name: '', at: 0});
  const name = request ? JSON.stringify(request) : '';
  const ask = () => {
    // A copy, so that the end of an earlier try isn't taken for the end of this one.
    if (request)
      send({...request}, end => {
        if (end === 'accepted') answered.current = {name, at: Date.now()};
      });
  };
  const fill = useEffectEvent(() => {
    const {name: last, at} = answered.current;
    if (name !== last || (ages && isOld(at))) ask();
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
