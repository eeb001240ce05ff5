import type {ReactionSummary} from '#/types/comments';

type Code = string | null | undefined;

/** The counts after one user went from one reaction to another, null being none. No count falls below 0. */
export function movedReaction<C extends ReactionSummary>(counts: C | undefined, from: Code, to: Code): C {
  const moved: ReactionSummary = {...counts};
  if (from && moved[from]) moved[from] = Math.max(0, moved[from] - 1);
  if (to) moved[to] = Math.max(0, moved[to] || 0) + 1;
  return moved as C;
}
