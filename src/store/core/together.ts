import type {Action, Reducer} from 'redux';

type Together = Action<'TOGETHER'> & {actions: Action[]};

/**
 * Several changes as one: they are made in their order, and the screens hear of them once, after the last. Workers and
 * the offline queue don't see them, so no request belongs here.
 */
export const together = (actions: Action[]): Together => ({type: 'TOGETHER', actions});

const isTogether = (action: Action): action is Together => action.type === 'TOGETHER';

/** The reducer, which then also takes several actions as one. */
export const takingTogether =
  <S>(reducer: Reducer<S>): Reducer<S> =>
  (state, action) =>
    isTogether(action) ? (action.actions.reduce(reducer, state) as S) : reducer(state, action);
