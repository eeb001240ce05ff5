import type {Middleware} from 'redux';
import type {HeldAction} from './queued';
import {onRequestEnd} from './requestEnds';

type State = {offline: {isConnected: boolean; queue: HeldAction[]}};

const isMarked = (action: any): action is HeldAction => action.meta?.queueIfOffline === true;

/**
 * Holds the marked actions while the device is offline and sends them in order when it is back. Those that the server must
 * accept stay in the queue until then. Stands before the workers, and an action that waits doesn't reach the reducers
 * either: its request would seem to run until the connection returns.
 */
export const offlineQueue: Middleware<object, State> = ({getState, dispatch}) => {
  const running = new Set<HeldAction>();

  function follow(action: HeldAction) {
    running.add(action);
    onRequestEnd(action, end => {
      running.delete(action);
      if (end === 'accepted') dispatch({type: 'QUEUE_LEFT', payload: [action]});
    });
  }

  return next => action => {
    if (isMarked(action)) {
      const {isConnected, queue} = getState().offline;
      const {untilAccepted} = action.meta;
      const isToHold = !isConnected || untilAccepted;
      if (isToHold && !queue.includes(action)) dispatch({type: 'QUEUE_OFFLINE', payload: action});
      if (!isConnected) return action;
      if (untilAccepted) follow(action);
    }
    const result = next(action);
    // The reducers have seen that the device is connected, so nothing is held a second time.
    if ((action as {type: string}).type === 'ONLINE') {
      const held = getState().offline.queue.filter(each => !running.has(each));
      held.forEach(each => dispatch(each));
      const sent = held.filter(({meta}) => !meta.untilAccepted);
      if (sent.length) dispatch({type: 'QUEUE_LEFT', payload: sent});
    }
    return result;
  };
};
