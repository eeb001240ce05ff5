import isEqual from 'fast-deep-equal';
import {valuesByKey} from '#/components/valuesByKey';
import {endOf} from '#/store/endOf';
import {useAppSelector} from '#/store/hooks';
import {movedReaction} from '#/store/reactionCounts';
import {store} from '#/store/store';
import type {ReactionSummary} from '#/types/comments';
import {reactionTargets, type ReactionTarget} from './reactionTargets';

// What the user has chosen shows at once, on every button of the same target, while the request is on its way. The
// store holds only what the server has accepted; when the request ends, the buttons show that again.

type Choice = {code: string | null};

const chosen = valuesByKey<Choice>();
const keyOf = ({kind, id}: ReactionTarget) => `${kind} ${id}`;

/** Sends the user's reaction; null takes back the one there is. */
export function sendReaction(target: ReactionTarget, code: string | null) {
  const {kind, id} = target;
  const key = keyOf(target);
  const before = chosen.get(key) ?? {code: reactionTargets[kind].own(store.getState(), id) ?? null};
  const sent = code ?? before.code;
  if (sent === null) return;
  const choice = {code};
  const request = reactionTargets[kind].request(id, sent, code === null);
  chosen.set(key, choice);
  void endOf(request).then(() => {
    if (chosen.get(key) === choice) chosen.set(key);
  });
}

const nothing: ReactionSummary = {};

/** The reactions that a target shows: those of the server, with the one that the user has just chosen. */
export function useReactions({kind, id}: ReactionTarget) {
  const accepted = useAppSelector(state => reactionTargets[kind].counts(state, id), isEqual) ?? nothing;
  const own = useAppSelector(state => reactionTargets[kind].own(state, id)) ?? null;
  const choice = chosen.useValue(keyOf({kind, id}));
  const isAhead = choice !== undefined && choice.code !== own;
  return {
    /** As the server has counted them. */
    accepted,
    counts: isAhead ? movedReaction(accepted, own, choice.code) : accepted,
    own: choice ? choice.code : own,
    /** A choice is on its way to the server. */
    isSending: choice !== undefined,
  };
}
