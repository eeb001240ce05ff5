import {reducer} from '../core/slice';

/** A request action that is sent once the device is online again; stored whole, as it was dispatched. */
export type HeldAction = {
  type: string;
  meta: {
    queueIfOffline: true;
    untilAccepted?: true;
    /** It has waited for its user after his session had ended. */
    wasSetAside?: true;
  };
};

const initialState = {
  /** Oldest first. */
  queue: [] as HeldAction[],
  /** What the last connectivity report said, if need be the last run's. */
  isConnected: false,
};
export type OfflineState = typeof initialState;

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
