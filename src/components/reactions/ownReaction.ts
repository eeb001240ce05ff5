import isEqual from 'fast-deep-equal';
import {endOf} from '#/store/endOf';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {ReactionSummary} from '#/types/comments';
import {reactionTargets, type ReactionTarget} from './reactionTargets';

/** The last request for each target whose reaction is on its way to the server. */
const sent = new Map<string, Promise<unknown>>();
const keyOf = ({kind, id}: ReactionTarget) => `${kind} ${id}`;

export const isSending = (target: ReactionTarget) => sent.has(keyOf(target));

/** Gives the reaction, or takes it back. */
export function sendReaction(target: ReactionTarget, code: string, isTakenBack: boolean) {
  const key = keyOf(target);
  const end = endOf(reactionTargets[target.kind].request(target.id, code, isTakenBack));
  sent.set(key, end);
  void end.then(() => sent.get(key) === end && sent.delete(key));
}

const nothing: ReactionSummary = {};

/** The reactions to a target and the user's own, as the server has accepted them. */
export function useReactions({kind, id}: ReactionTarget) {
  const counts = useAppSelector(state => reactionTargets[kind].counts(state, id), isEqual) ?? nothing;
  const own = useAppSelector(state => reactionTargets[kind].own(state, id)) ?? null;
  return {counts, own};
}
