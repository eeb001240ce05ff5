import type {ReactionSummary} from '#/types/comments';
import type {World} from '../world';
import {reactionCodes} from './offers';

export type ReactionTarget = 'article' | 'comment' | 'post' | 'postComment';

type Given = Map<number, Map<number, string>>;

/** What people have chosen since the start: by target, its id and the user's id. */
const makeGiven = (): Record<ReactionTarget, Given> => ({
  article: new Map(),
  comment: new Map(),
  post: new Map(),
  postComment: new Map(),
});

const given = (world: World, target: ReactionTarget) => world.data(makeGiven)[target];

/** Gives a target the user's reaction in place of the one before; without a code it is taken back. */
export function react(world: World, target: ReactionTarget, id: number, userId: number, code?: string) {
  const ofTarget = given(world, target).get(id) ?? new Map<number, string>();
  if (code) ofTarget.set(userId, code);
  else ofTarget.delete(userId);
  given(world, target).set(id, ofTarget);
}

/** A user's own reactions to these targets; to all without a list. */
export function ownReactions(world: World, target: ReactionTarget, userId: number | null, ids?: number[]) {
  const all = given(world, target);
  const own: Record<number, string> = {};
  if (userId === null) return own;
  for (const id of ids ?? all.keys()) {
    const code = all.get(id)?.get(userId);
    if (code) own[id] = code;
  }
  return own;
}

/** A number of reactions from the crowd, which prefers some of them. */
export function crowdReactions(world: World, purpose: string, total: number): ReactionSummary {
  const counts: ReactionSummary = {};
  if (!total) return counts;
  const random = world.random(`reactions ${purpose}`);
  const weights = reactionCodes.map((_, at) => (at ? random() ** 3 : 0.6 + random()));
  const sum = weights.reduce((a, b) => a + b, 0);
  reactionCodes.forEach((code, at) => {
    const count = Math.round((total * weights[at]) / sum);
    if (count) counts[code] = count;
  });
  return counts;
}

/** How often a target got each reaction: `total` from the crowd, and those of the users. */
export function reactionSummary(
  world: World,
  target: ReactionTarget,
  id: number,
  total: number,
): ReactionSummary {
  const counts = crowdReactions(world, `${target} ${id}`, total);
  for (const code of given(world, target).get(id)?.values() ?? []) counts[code] = (counts[code] ?? 0) + 1;
  return counts;
}
