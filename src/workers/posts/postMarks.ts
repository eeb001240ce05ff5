import isEqual from 'fast-deep-equal';
import {movedReaction} from '#/model/reactionCounts';
import type {RootState} from '#/store/store';
import type {ReactionSummary} from '#/types/comments';
import type {ApiPost, Presence, SelvarPostPage} from '#/types/selvar';
import {recordsOf} from '../checks/recordOf';
import {countsOf, ownReactions} from '../comments/commentLists';
import {ownChanges} from '../ownChanges';

// What every screen shows of a post or a comment, whichever list it came with.

type ById<T> = Record<number, T>;
type Codes = ById<string | null>;
type Counts = ById<ReactionSummary>;
export type Selvar = RootState['selvar'];

const fields = {
  post: {counts: 'selvar_reactions_by_post', own: 'selvar_user_post_reactions'},
  comment: {counts: 'selvar_reactions_by_comments', own: 'selvar_user_comment_reactions'},
} as const;
type Kind = keyof typeof fields;

/** The held entries with those that came; what stayed equal stays the same record. */
function withEntries<T>(held: ById<T>, came: ById<T>): ById<T> {
  const changed = Object.entries(came).filter(([id, value]) => !isEqual(held[Number(id)], value));
  return changed.length ? {...held, ...Object.fromEntries(changed)} : held;
}

/** The reaction counts after an answer, and with `own` the user's own reactions; null is none. */
export function withReactions(state: Selvar, kind: Kind, came: Counts, own?: Codes | null): Partial<Selvar> {
  const {counts: countsField, own: ownField} = fields[kind];
  const codes = withEntries(state[ownField], own ?? {});
  // The server may have counted before the user's own reaction was given.
  const completed = Object.keys({...came, ...own}).map(key => {
    const id = Number(key);
    const counts = came[id] ?? state[countsField][id] ?? {};
    const code = codes[id];
    return [id, code && counts[code] === undefined ? {...counts, [code]: 1} : counts];
  });
  return {
    [ownField]: codes,
    [countsField]: withEntries(state[countsField], Object.fromEntries(completed)),
  };
}

/** What the server has accepted: 1 gives the reaction, -1 takes it back. */
type Reaction = {id: number; code: string; action: Presence};

/** The counts and the user's own reactions after the server has accepted one. */
export function afterReaction(state: Selvar, kind: Kind, {id, code, action}: Reaction): Partial<Selvar> {
  const counts = state[fields[kind].counts][id];
  const before = state[fields[kind].own][id];
  const now = action === -1 ? null : code;
  return withReactions(state, kind, {[id]: movedReaction(counts, before, now)}, {[id]: now});
}

/** A list only counts what isn't counted yet: the comments themselves know better. */
const withCommentCounts = (counts: ById<number>, posts: ApiPost[]): ById<number> =>
  withEntries(
    counts,
    Object.fromEntries(posts.map(({id, numComments}) => [id, counts[id] || (numComments ?? 0)])),
  );

/** Everything that a page of posts says beside the list. */
export const withPostMarks = (state: Selvar, posts: ApiPost[], own?: Codes | null): Partial<Selvar> => ({
  ...withReactions(state, 'post', countsOf(posts), own),
  selvar_comments_count_by_post: withCommentCounts(state.selvar_comments_count_by_post, posts),
});

/** The same of whole pages. What the user has reacted to since they were asked for is newer. */
export function withPageMarks(state: Selvar, pages: Partial<SelvarPostPage>[], askedAt: number) {
  const changed = ownChanges.postReactions.since(askedAt).map(({post_id}) => post_id);
  const lists = pages.map(({posts, clientReactions}) => {
    const listed = recordsOf(posts).filter(({id}) => !changed.includes(id));
    return {listed, own: ownReactions(state.selvar_user_post_reactions, listed, clientReactions)};
  });
  const own: Codes = Object.assign({}, ...lists.map(list => list.own));
  return withPostMarks(
    state,
    lists.flatMap(({listed}) => listed),
    own,
  );
}
