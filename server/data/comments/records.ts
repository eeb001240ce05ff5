import type {CommentItem, CommentSort, ReactionSummary} from '#/types/comments';
import {Refusal} from '../../refusal';
import type {World} from '../../world';
import {grownTo} from '../growth';
import {accountOf} from '../people/accounts';
import {authorRecord} from '../people/records';
import {ownReactions, reactionSummary} from '../reactions';
import {commentsBetween, countComments, findComment, type Comment, type Thread} from './thread';
import {DAY} from '../times';

const PAGE = 20;

/** What moderators made of comments' reactions: by comment id, the counts that hold in place of the given ones. */
export const moderatorMarks = () => new Map<number, ReactionSummary>();

const textOf = (kind: Thread['kind'], {text, deleted}: Comment) => {
  const shown = deleted ? '' : text;
  return kind === 'article' ? {content: shown} : {text: shown};
};

/** A comment as lists carry it. */
export function commentRecord(world: World, host: string, thread: Thread, comment: Comment): CommentItem {
  const {id, date, edited, deleted, authorId, toId} = comment;
  const answered = toId === undefined ? undefined : findComment(world, thread, toId);
  const random = world.random(`liked ${thread.kind} ${id}`);
  const liked = {total: Math.floor(random() ** 3 * 24), span: DAY, haste: 2};
  const target = thread.kind === 'article' ? 'comment' : 'postComment';
  const total = deleted ? 0 : grownTo(liked, world.seconds() - date);
  return {
    id,
    date,
    ...textOf(thread.kind, comment),
    edited: Boolean(edited),
    deleted: Boolean(deleted),
    reactions: {
      ...reactionSummary(world, target, id, total),
      ...(thread.kind === 'article' && world.data(moderatorMarks).get(id)),
    },
    author: authorRecord(world, host, authorId),
    ...(answered && {
      toComment: {
        id: answered.id,
        ...textOf(thread.kind, answered),
        deleted: Boolean(answered.deleted),
        author: authorRecord(world, host, answered.authorId),
      },
    }),
  };
}

/** One page of a thread, the newest or the oldest first, with the reader's own reactions. */
export function commentPage(
  world: World,
  host: string,
  thread: Thread,
  userId: number | null,
  pageText = '1',
  sort: CommentSort = 'desc',
) {
  const total = countComments(world, thread);
  const page = Math.max(1, Number(pageText) || 1);
  const [first, last] = [(page - 1) * PAGE, page * PAGE];
  const comments =
    sort === 'asc'
      ? commentsBetween(world, thread, first, last)
      : commentsBetween(world, thread, Math.max(0, total - last), Math.max(0, total - first)).reverse();
  const ids = comments.map(({id}) => id);
  return {
    items: comments.map(comment => commentRecord(world, host, thread, comment)),
    page,
    more: last < total,
    total,
    clientReactions: ownReactions(world, thread.kind === 'article' ? 'comment' : 'postComment', userId, ids),
  };
}

/** Refuses those who may not comment at the moment. */
export function checkMayComment(world: World, userId: number) {
  const blocked = accountOf(world, userId)?.user.blocked;
  if (blocked?.permanent || (blocked?.comment_blocking_date ?? 0) > world.seconds())
    throw new Refusal(403, 'error.add_comment_block_in_comment');
}

/** The comment, when this user may still change it: for an hour, or delete it, for a quarter of one. */
export function ownComment(
  world: World,
  thread: Thread,
  id: number,
  userId: number,
  action: 'edit' | 'delete',
) {
  const comment = findComment(world, thread, id);
  if (!comment || comment.deleted) throw new Refusal(404, 'error.not_found');
  if (comment.authorId !== userId) throw new Refusal(403, 'error.forbidden');
  const seconds = {edit: 3600, delete: 900}[action];
  if (comment.date + seconds <= world.seconds()) throw new Refusal(400, 'error.too_late');
  return comment;
}
