/*
 * Holds the state of three independent requests: loading the list, reacting to a meme, and
 * reporting a view or a sharing. Handlers from `kind` follow each of them under its own field
 * prefix. The two maps keyed by meme id have no named handler here and can be written through
 * `MEMES_REDUCER_SET_PARAM`.
 */
import type {MemeCounts, MemePage, MemeReaction} from '#/types/memes';
import {setParam, type Param} from '../core/fields';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

type MemeList = Partial<MemePage>;

export const memesRequestAction = action('MEMES_REQUEST', 'memes_data')<{page?: number}>();
export const memesSuccessAction = action('MEMES_SUCCESS', 'memes_payload')<MemeList>();
export const memesErrorAction = signal('MEMES_ERROR');

export const memesReactionRequestAction = action('MEMES_REACTION_REQUEST', 'memes_reaction_data')<{
  memeId: number;
  /**
   * `reset` exists in requests alone: a stored reaction of the user is typed as a `MemeReaction`
   * or null.
   */
  reaction: MemeReaction | 'reset';
}>();
export const memesReactionSuccessAction = signal('MEMES_REACTION_SUCCESS');
export const memesReactionErrorAction = signal('MEMES_REACTION_ERROR');

export const memesActionRequestAction = action('MEMES_ACTION_REQUEST', 'memes_action_data')<{
  memeId: number;
  action: 'view' | 'sharing';
}>();
export const memesActionSuccessAction = signal('MEMES_ACTION_SUCCESS');
export const memesActionErrorAction = signal('MEMES_ACTION_ERROR');

export const memeReducerSetParam = action('MEMES_REDUCER_SET_PARAM', 'reducer_params')<Param<MemesState>>();

const initialState = {
  ...idle('memes'),
  /** The pages loaded so far as one. */
  memes_payload: {} as MemeList,
  ...idle('memes_reaction'),
  ...idle('memes_action'),
  /** By meme id, like the user's own reactions. */
  memes_reactions: {} as Record<number, MemeCounts>,
  memes_user_reactions: {} as Record<number, MemeReaction | null>,
};
export type MemesState = typeof initialState;

/**
 * The prefixes passed to `kind` must match those given to `idle`, or the flags would miss their
 * initial fields.
 */
const kind = requestKind<MemesState>();

export const MemesReducer = reducer(initialState, {
  ...kind(memesSuccessAction, 'memes'),
  ...kind(memesReactionSuccessAction, 'memes_reaction'),
  ...kind(memesActionSuccessAction, 'memes_action'),
  MEMES_REDUCER_SET_PARAM: setParam<MemesState>(),
});
