/*
 * Turns an account into the short author record shown beside a person's writing, with the
 * reactions scaled by the rating.
 */
import type {CommentAuthor, MainReaction, ReactionSummary} from '#/types/comments';
import type {World} from '../../world';
import {crowdReactions} from '../reactions';
import type {Account} from './account';
import {absolute, accountOf} from './accounts';

/** The reactions that a person's comments have brought. */
export const reactionsTo = (world: World, {user, rating}: Account): ReactionSummary =>
  crowdReactions(world, `person ${user.id}`, rating * 9);

export function mainReactionIn(counts: ReactionSummary): MainReaction {
  // Entries are sorted by count, highest first, and a tie keeps the order of the keys: {like: 3,
  // love: 5} gives love with 5. Empty counts give an empty code and 0.
  const [reactionCode = '', value = 0] = Object.entries(counts).sort(([, a], [, b]) => b - a)[0] ?? [];
  return {value, reactionCode};
}

/** What stands beside everything that a person writes. */
export function authorRecord(world: World, host: string, id: number): CommentAuthor {
  const account = accountOf(world, id);
  // An unknown id still gets a record, marked as deleted, so callers need no check.
  if (!account) return {id, nickname: '', deleted: true};
  const {user, rating, banned, closed} = account;
  return {
    id,
    nickname: user.nickname,
    avatar: absolute(host, user.image),
    pro: rating > 90,
    rating,
    blocked: Boolean(banned || closed === 'blocked'),
    deleted: closed === 'deleted',
    mainReaction: mainReactionIn(reactionsTo(world, account)),
    serviceAvailable: Boolean(user.service),
  };
}
