/*
 * Holds timer values by name; one action overwrites the timer that its payload names. Nothing here
 * counts down, so a value stays until the next action.
 */
import {action, reducer} from '../core/slice';

const initialState = {
  /** Seconds until another code may be requested by mail. */
  mail_timer: 0,
};
export type TimersState = typeof initialState;

export const setTimerValueAction = action('SET_TIMER_VALUE', 'timer_payload')<{
  timer_type: keyof TimersState;
  timer_value: number;
}>();

export const TimerReducer = reducer(initialState, {
  SET_TIMER_VALUE: (state, {timer_payload}: ReturnType<typeof setTimerValueAction>) => ({
    ...state,
    [timer_payload.timer_type]: timer_payload.timer_value,
  }),
});
