import {action, reducer} from '../core/slice';

/** Carries the JSON text of a failed answer; whoever records it has masked its secrets. */
export const setErrorAction = action('SET_ERROR', 'error_data')<string>();

const initialState = {
  /** Oldest first; `time` in seconds. */
  errors: [] as {data: string; time: number}[],
};

export const ErrorReducer = reducer(initialState, {
  SET_ERROR: ({errors}, {error_data}: ReturnType<typeof setErrorAction>) => ({
    errors: [...errors, {data: error_data, time: Date.now() / 1000}],
  }),
});
