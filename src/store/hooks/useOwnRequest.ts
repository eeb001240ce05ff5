import {useCallback, useEffect, useRef, useState} from 'react';
import type {Action} from 'redux';
import {onRequestEnd, type RequestEnd} from '../core/requestEnds';
import {useAppDispatch} from './useAppSelector';

/**
 * Sends requests of one screen and tells how the last of them has ended, whatever other screens ask meanwhile:
 *
 *     const {state, send} = useOwnRequest();
 *     const save = () => send(userUpdateRequestAction(draft), end => end === 'accepted' && goBack());
 *
 * After the screen has closed, and for a request that it has replaced by another one, `onEnd` isn't called.
 */
export function useOwnRequest() {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<RequestEnd | 'idle' | 'running'>('idle');
  const last = useRef<Action>(undefined);
  useEffect(() => () => void (last.current = undefined), []);

  const send = useCallback(
    (action: Action, onEnd?: (end: RequestEnd) => void) => {
      last.current = action;
      setState('running');
      onRequestEnd(action, end => {
        if (last.current !== action) return;
        setState(end);
        onEnd?.(end);
      });
      dispatch(action);
    },
    [dispatch],
  );
  return {state, isRunning: state === 'running', send};
}
