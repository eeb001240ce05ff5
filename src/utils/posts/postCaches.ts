/*
 * Merges newly arrived pages of posts, search results and comments into the lists held so far, and
 * notes in the store the reactions and comment counts that came with posts and comments. The
 * merged lists are returned and not stored here; what goes to the store are records keyed by post
 * or comment id in the `selvar` slice. Each write reads the current record, spreads the new
 * entries over it and dispatches the whole. Merging search results and computing a changed
 * reaction write nothing.
 */
import {movedReaction} from '#/store/reactionCounts';
import {selvarReducerSetParam} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {CommentItem, ReactionSummary} from '#/types/comments';
import type {ApiPost, SelvarCommentPage, SelvarPostPage, SelvarSearchPage} from '#/types/selvar';
import {uniqueById} from '../numbers/lists';

type ById<T> = Record<number, T>;
/**
 * Null stands for no reaction. Spread over an earlier code it hides that code, and `withOwn`
 * passes over it.
 */
type Codes = ById<string | null>;
type Counts = ById<ReactionSummary>;

const selvar = () => store.getState().selvar;
/**
 * The value replaces everything under its key, so callers spread the current record into it first.
 */
const set = (...params: Parameters<typeof selvarReducerSetParam>) =>
  store.dispatch(selvarReducerSetParam(...params));

export const getSelvarPostUserReactions = (postId: number) => selvar().selvar_user_post_reactions[postId];
export const getSelvarCommentUserReactions = (commentId: number) =>
  selvar().selvar_user_comment_reactions[commentId];

/**
 * An item without reactions gets an empty summary, which replaces whatever was counted for it
 * before.
 */
const countsOf = (items: {id: number; reactions?: ReactionSummary}[]): Counts =>
  Object.fromEntries(items.map(({id, reactions}) => [id, reactions ?? {}]));

/** The counts with the user's own reactions in them: the server may have counted before they were given. */
function withOwn(counts: Counts, own: Codes): Counts {
  // Goes through all of the user's known reactions, not only those that just came. The test is for
  // undefined and not for a falsy count: with 'fire' as own reaction, {like: 3} becomes {like: 3,
  // fire: 1}, but {like: 3, fire: 0} stays.
  const missing = Object.entries(own).filter(
    ([id, code]) => code && counts[Number(id)]?.[code] === undefined,
  );
  // An id without counts gets a summary with the user's reaction alone, since spreading undefined
  // adds nothing.
  const completed = missing.map(([id, code]) => [id, {...counts[Number(id)], [code!]: 1}]);
  return completed.length ? {...counts, ...Object.fromEntries(completed)} : counts;
}

export function updatePostReactionsCache({
  postReactions = {},
  clientReactions = {},
}: {
  postReactions?: Counts;
  clientReactions?: Codes;
}) {
  const {selvar_user_post_reactions, selvar_reactions_by_post} = selvar();
  // Codes passed in win over stored ones. The merged record also completes the counts below, so
  // reactions from earlier pages are considered too.
  const own = {...selvar_user_post_reactions, ...clientReactions};
  set({key: 'selvar_user_post_reactions', value: own});
  set({
    key: 'selvar_reactions_by_post',
    value: withOwn({...selvar_reactions_by_post, ...postReactions}, own),
  });
}

export function updateCommentReactionsCache({
  commentReactions = {},
  clientReactions = {},
}: {
  commentReactions?: Counts;
  clientReactions?: Codes;
}) {
  // Comments have records of their own, because a comment and a post may bear the same id.
  const {selvar_user_comment_reactions, selvar_reactions_by_comments} = selvar();
  const own = {...selvar_user_comment_reactions, ...clientReactions};
  set({key: 'selvar_user_comment_reactions', value: own});
  set({
    key: 'selvar_reactions_by_comments',
    value: withOwn({...selvar_reactions_by_comments, ...commentReactions}, own),
  });
}

type OwnChange = {id: number; code: string; remove: boolean; comment?: boolean};

/** The counts of a post or comment after the user's reaction; writes nothing. */
export function updateSelvarReactions({id, code, remove, comment = false}: OwnChange): Counts {
  const {selvar_reactions_by_comments, selvar_reactions_by_post} = selvar();
  const counts = (comment ? selvar_reactions_by_comments : selvar_reactions_by_post)[id];
  const previous = comment ? getSelvarCommentUserReactions(id) : getSelvarPostUserReactions(id);
  // Taking back goes by `code` alone; the stored reaction plays no part.
  if (remove) return {[id]: movedReaction(counts, code, null)};
  // From like to fire, {like: 3, fire: 1} becomes {like: 2, fire: 2}. If the stored reaction is
  // already `code`, null is passed in its place, so nothing is taken off for it.
  return {[id]: movedReaction(counts, previous === code ? null : previous, code)};
}

type CountChange = {
  posts?: Pick<ApiPost, 'id' | 'numComments'>[];
  comments?: {post_id: number; count: number};
};

/** Notes how many comments posts have. What was counted from a post's own comments is not overwritten by a list. */
export function updateCommentsCount({posts, comments}: CountChange) {
  const counts = {...selvar().selvar_comments_count_by_post};
  // Only a missing count or a 0 is filled in: 0 becomes 5, but 5 stays when a later list says 7.
  for (const {id, numComments} of posts ?? []) counts[id] ||= numComments;
  if (comments) counts[comments.post_id] = comments.count;
  set({key: 'selvar_comments_count_by_post', value: counts});
}

type Page = {page?: number};
/**
 * Without a number, or with 0, it is the page after the held one, and page 1 when none is held.
 */
const nextPage = (page: number | undefined, current: Page = {}) => page || (current.page ?? 0) + 1;

/** A list of posts with one more page; page 1 takes the place of the list. */
export function updatePostCache({
  page,
  current,
  incoming,
}: {
  page?: number;
  current: Partial<SelvarPostPage>;
  incoming: Partial<SelvarPostPage>;
}) {
  const {clientReactions} = incoming;
  const added = incoming.posts ?? [];
  const held = page === 1 ? [] : (current.posts ?? []);
  // Only of the posts that came: likes given on earlier pages stay.
  updatePostReactionsCache({postReactions: countsOf(added), clientReactions});
  updateCommentsCount({posts: added});
  // The user's reactions are in the store by now, so the list goes on without them. Other fields
  // of the answer, such as `more`, win over the held ones.
  const {clientReactions: _, ...rest} = {...current, ...incoming};
  // Held posts go first, so one that comes again keeps its place and its held copy: 1 to 20 joined
  // with 19 to 38 makes 38.
  return {...rest, posts: uniqueById([...held, ...added]), page: nextPage(page, current)};
}

/** The same for results that come as items. */
export const updateSearchCache = <T extends {id: number}>({
  page,
  current,
  incoming,
}: {
  page?: number;
  current: Partial<SelvarSearchPage<T>>;
  incoming: Partial<SelvarSearchPage<T>>;
}) => ({
  ...current,
  ...incoming,
  items: uniqueById([...(page === 1 ? [] : (current.items ?? [])), ...(incoming.items ?? [])]),
  page: nextPage(page, current),
});

/**
 * `items` gathers the comments of all pages, while `comments` is the server's name for those of
 * one page.
 */
export type PostComments = Partial<SelvarCommentPage> & Page & {items?: CommentItem[]};

/** The comments of all posts with one more page, or one more comment, of one. */
export function updateCommentCache({
  current,
  incoming,
  requestParams: {post_id, page},
}: {
  current: ById<PostComments & {items: CommentItem[]}>;
  incoming: Partial<SelvarCommentPage>;
  requestParams: {post_id: number; page?: number};
}): ById<PostComments & {items: CommentItem[]}> {
  const held = current[post_id] ?? {};
  const known = (page === 1 ? null : held.items) ?? [];
  // Without a held total, the comments held are counted instead.
  const knownTotal = (page === 1 ? null : held.total) ?? known.length;
  const {clientReactions} = incoming;
  const added = incoming.comments ?? [];
  // A comment held already doesn't lengthen the list, so it doesn't raise a total computed from
  // the growth either. With 9 known and 3 held, one new comment gives 9 + 4 - 3 = 10.
  const items = uniqueById([...known, ...added]);
  // The user's own new comment comes without a total.
  const total = incoming.total ?? knownTotal + items.length - known.length;
  updateCommentReactionsCache({commentReactions: countsOf(added), clientReactions});
  updateCommentsCount({comments: {post_id, count: total}});
  // `comments` is emptied after `incoming` is spread; otherwise the last page would be kept twice,
  // there and in `items`.
  const record = {...held, ...incoming, items, total, comments: [], page: nextPage(page, held)};
  return {...current, [post_id]: record};
}
