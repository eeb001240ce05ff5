/*
 * Holds the list of polls, their details by id, the unfinished polls and the flags of four kinds
 * of request. Handlers from `kind` follow the requests, and the one for a single poll also stores
 * the details. Unfinished polls have no request of their own and can be written through
 * `POLLS_REDUCER_SET_PARAM`. The reset after a logout empties details and unfinished polls but
 * keeps the list.
 */
import type {PollAnswers, PollDetail, PollItem, UnfinishedPoll} from '#/types/polls';
import {setParam, type Param} from '../core/fields';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

type PollsById = Record<number, PollDetail>;

export const pollsRequestAction = signal('POLLS_REQUEST');
export const pollsSuccessAction = action('POLLS_SUCCESS', 'polls_payload')<PollItem[]>();
export const pollsErrorAction = signal('POLLS_ERROR');

export const pollsGetOneRequestAction = action('POLLS_GET_ONE_REQUEST', 'polls_get_one_data')<{
  poll_id: number;
  callback?: (poll: PollDetail) => void;
}>();
/**
 * Carries the whole map, not just the poll asked for: the reducer stores it as it is, so details
 * left out of it are lost.
 */
export const pollsGetOneSuccessAction = action('POLLS_GET_ONE_SUCCESS', 'polls_by_id')<PollsById>();
export const pollsGetOneErrorAction = signal('POLLS_GET_ONE_ERROR');

export const pollsSendStatsRequestAction = action('POLLS_SEND_STATS_REQUEST', 'polls_send_stats_data')<{
  poll_id: number;
  /** A click when absent. */
  action?: 'view' | 'click';
}>();
export const pollsSendStatsSuccessAction = signal('POLLS_SEND_STATS_SUCCESS');
export const pollsSendStatsErrorAction = signal('POLLS_SEND_STATS_ERROR');

export const pollsSendAnswersRequestAction = action('POLLS_SEND_ANSWERS_REQUEST', 'polls_send_answers_data')<{
  poll_id: number;
  answers: PollAnswers;
}>();
export const pollsSendAnswersSuccessAction = signal('POLLS_SEND_ANSWERS_SUCCESS');
export const pollsSendAnswersErrorAction = signal('POLLS_SEND_ANSWERS_ERROR');

export const pollsReducerSetParam = action('POLLS_REDUCER_SET_PARAM', 'reducer_params')<Param<PollsState>>();

const initialState = {
  ...idle('polls'),
  /** The first one is the banner poll. */
  polls_payload: [] as PollItem[],
  ...idle('polls_get_one'),
  polls_by_id: {} as PollsById,
  ...idle('polls_send_stats'),
  ...idle('polls_send_answers'),
  unfinished_polls: {} as Record<number, UnfinishedPoll>,
};
export type PollsState = typeof initialState;

/**
 * The prefix given with each success action must be one that `idle` received above, so that the
 * flags start out defined.
 */
const kind = requestKind<PollsState>();
const one = kind(pollsGetOneSuccessAction, 'polls_get_one');

export const PollsReducer = reducer(initialState, {
  ...kind(pollsSuccessAction, 'polls'),
  ...one,
  // Must stand below the spread of `one`, or the supplied handler would win. Calling that handler
  // first settles the flags; the map then replaces the old one without a merge.
  POLLS_GET_ONE_SUCCESS: (state, success: ReturnType<typeof pollsGetOneSuccessAction>) => ({
    ...one.POLLS_GET_ONE_SUCCESS(state, success),
    polls_by_id: success.polls_by_id,
  }),
  ...kind(pollsSendStatsSuccessAction, 'polls_send_stats'),
  ...kind(pollsSendAnswersSuccessAction, 'polls_send_answers'),
  POLLS_REDUCER_SET_PARAM: setParam<PollsState>(),
  // The votes were the user's: the next one would see results and couldn't vote.
  INTERACTIONS_LOGOUT_RESET: state => ({...state, polls_by_id: {}, unfinished_polls: {}}),
});
