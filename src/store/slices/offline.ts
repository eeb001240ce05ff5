import type {HeldAction} from '../core/queued';
import {reducer} from '../core/slice';

const initialState = {
  /** Oldest first. */
  queue: [] as HeldAction[],
  /** What the last connectivity report said, if need be the last run's. */
  isConnected: false,
};

export const OfflineReducer = reducer(initialState, {
  ONLINE: state => ({...state, isConnected: true}),
  OFFLINE: state => ({...state, isConnected: false}),
  QUEUE_OFFLINE: (state, {payload}: {payload: HeldAction}) => ({...state, queue: [...state.queue, payload]}),
  QUEUE_LEFT: (state, {payload}: {payload: HeldAction[]}) => ({
    ...state,
    queue: state.queue.filter(held => !payload.includes(held)),
  }),
  RESET_QUEUE: state => ({...state, queue: []}),
});
