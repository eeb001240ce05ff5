import type {Middleware} from 'redux';
import type {HeldAction, OfflineState} from './slices/offline';

const waitsOffline = (action: any): action is HeldAction => action.meta?.queueIfOffline === true;

/**
 * Holds the marked actions while the device is offline and sends them in order when it is back. Stands before the
 * workers, and a held action doesn't reach the reducers either: its request would seem to run until the connection
 * returns.
 */
export const offlineQueue: Middleware<object, {offline: OfflineState}> =
  ({getState, dispatch}) =>
  next =>
  action => {
    if (waitsOffline(action) && !getState().offline.isConnected)
      return dispatch({type: 'QUEUE_OFFLINE', payload: action});

    const result = next(action);
    if ((action as {type: string}).type === 'ONLINE') {
      // The reducers have seen that the device is connected, so nothing is held a second time.
      getState().offline.queue.forEach(held => dispatch(held));
      dispatch({type: 'RESET_QUEUE'});
    }
    return result;
  };
