import type {Middleware} from 'redux';
import {onRequestEnd} from './requestEnds';
import type {HeldAction, OfflineState} from './slices/offline';

const isMarked = (action: any): action is HeldAction => action.meta?.queueIfOffline === true;

/**
 * Holds the marked actions while the device is offline and sends them in order when it is back. They stay in the queue
 * until their requests have ended: the app may be closed before. Stands before the workers, and an action that waits
 * doesn't reach the reducers either: its request would seem to run until the connection returns.
 */
export const offlineQueue: Middleware<object, {offline: OfflineState}> = ({getState, dispatch}) => {
  const running = new Set<HeldAction>();

  function follow(action: HeldAction) {
    running.add(action);
    onRequestEnd(action, end => {
      running.delete(action);
      if (end === 'accepted' || !action.meta.untilAccepted) dispatch({type: 'QUEUE_LEFT', payload: [action]});
    });
  }

  return next => action => {
    if (isMarked(action)) {
      const {isConnected, queue} = getState().offline;
      const isHeld = queue.includes(action);
      const isToHold = !isConnected || action.meta.untilAccepted;
      if (!isHeld && isToHold) dispatch({type: 'QUEUE_OFFLINE', payload: action});
      if (!isConnected) return action;
      if (isHeld || isToHold) follow(action);
    }
    const result = next(action);
    // The reducers have seen that the device is connected, so nothing is held a second time.
    if ((action as {type: string}).type === 'ONLINE')
      getState()
        .offline.queue.filter(held => !running.has(held))
        .forEach(held => dispatch(held));
    return result;
  };
};
