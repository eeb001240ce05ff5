import type {ReactionSummary} from '#/types/comments';
import {utils} from '#/utils';
import type {ReactionTarget} from './reactionTargets';
import {totalOf} from './topReactions';

const LATELY = 10;

/** When the user last tapped the reaction button of an article, by its id, in unix seconds. */
const taps = new Map<number, number>();

export const noteTap = ({kind, id}: ReactionTarget) =>
  void (kind === 'article' && taps.set(id, utils.currentSeconds()));

/** Whether the user's own tap has just brought an article one more reaction, which the points game rewards. */
export function hasEarnedPoints({kind, id}: ReactionTarget, before: ReactionSummary, now: ReactionSummary) {
  const tappedAt = kind === 'article' ? taps.get(id) : undefined;
  return (
    tappedAt !== undefined && totalOf(now) > totalOf(before) && utils.currentSeconds() - tappedAt < LATELY
  );
}
