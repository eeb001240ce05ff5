import {movedReaction} from '#/model/reactionCounts';
import type {CommentCache} from '#/store/slices/interactions';
import type {
  CommentEdit,
  CommentItem,
  CommentPage,
  ReactionChange,
  ReactionSummary,
  UserCommentPage,
} from '#/types/comments';
import {utils} from '#/utils';
import {tableOf} from '../checks/recordOf';
import {joinPages, leavesGap} from '../pages';

/** The cache of an article's comments with one more page. */
export function withComments(cache: CommentCache, articleId: number, answer: CommentPage): CommentCache {
  const held = cache[articleId];
  if (leavesGap(held, answer.page)) return cache;
  const items = joinPages(held?.items, answer.items ?? [], answer.page, {renews: true});
  return {...cache, [articleId]: {...answer, items}};
}

/** The cache of the newest first with a comment that the server has just accepted. */
export function withNewComment(cache: CommentCache, articleId: number, comment: CommentItem): CommentCache {
  const {items = [], total, ...page} = cache[articleId] ?? {};
  const count = total === undefined ? {} : {total: total + 1};
  return {...cache, [articleId]: {...page, ...count, items: [comment, ...items]}};
}

/** What the moderators made of the reactions, comment by comment. */
export const moderatedCounts = ({moderatingReactions, moderatingProcessReactions}: CommentPage) =>
  utils.mergeAndSumDeep(tableOf(moderatingReactions), tableOf(moderatingProcessReactions));

/** The counts of listed comments, or of posts, by their ids. */
export const countsOf = (
  items: Pick<CommentItem, 'id' | 'reactions'>[] = [],
): Record<number, ReactionSummary> =>
  Object.fromEntries(items.map(({id, reactions}) => [id, reactions ?? {}]));

/** The comments after one was changed or deleted; its place stays, and its answers quote what it says now. */
export const withSaid = (
  items: CommentItem[] = [],
  id: number,
  said: Pick<CommentItem, 'content' | 'text'> & {deleted: boolean},
): CommentItem[] =>
  items.map(item => {
    if (item.id === id) return {...item, ...said, edited: !said.deleted};
    return item.toComment?.id === id ? {...item, toComment: {...item.toComment, ...said}} : item;
  });

/** The same in the cache of an article's comments. */
export function withEdit(cache: CommentCache, {article_id, comment_id, action, content}: CommentEdit) {
  const deleted = action === 'delete';
  const {items, ...page} = cache[article_id] ?? {};
  const changed = withSaid(items, comment_id, {content: deleted ? '' : (content ?? ''), deleted});
  return {...cache, [article_id]: {...page, items: changed}};
}

/** A user's comments with one more page, the first one included: what is new stands at the end, and nothing goes. */
export function withUserComments(
  held: UserCommentPage | undefined,
  answer: UserCommentPage,
): UserCommentPage {
  const items = joinPages(held?.items, answer.items ?? [], 2);
  // A first page that is asked for again says nothing about how far the list has been read.
  const isReload = answer.page <= 1 && held !== undefined && held.page > 1;
  return {...answer, ...(isReload && {page: held.page, more: held.more}), items};
}

/** Null is none. */
type Own = Record<number, string | null>;

/**
 * The user's own reactions to what an answer lists. What it doesn't name was taken back, perhaps on another phone;
 * without such a part the answer says nothing of them.
 */
export const ownReactions = (held: Own, listed: {id: number}[], named: Own | null | undefined): Own =>
  Object.fromEntries(
    listed.filter(({id}) => named && (held[id] || named[id])).map(({id}) => [id, named?.[id] ?? null]),
  );

/** The counts of an article or comment and the user's own reactions after the server accepted a change. */
export function afterReaction(
  own: Own,
  counts: ReactionSummary | undefined,
  id: number,
  {reaction_code, action_type}: ReactionChange,
) {
  const {[id]: before, ...others} = own;
  const isReset = action_type === 'reaction_reset';
  return {
    counts: movedReaction(counts, before, isReset ? null : reaction_code),
    own: isReset ? others : {...others, [id]: reaction_code},
  };
}
