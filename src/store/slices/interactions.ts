/*
 * Holds comments, reactions and public profiles, along with the progress of the requests that load
 * or change them. Pages and profiles arrive as success payloads, whereas counts and the user's own
 * reactions come through separate set actions, since a successful reaction carries no data. Counts
 * are merged by id, so different screens can add to them without wiping each other's. Signing out
 * clears what is personal and keeps what is public.
 */
import type {
  CommentEdit,
  CommentItem,
  CommentPage,
  CommentReport,
  CommentsQuery,
  ModeratorMarks,
  NewComment,
  PublicUserProfile,
  ReactionChange,
  ReactionSummary,
  UserCommentPage,
} from '#/types/comments';
import {action, idle, reducer, requestKind, setter, signal} from '../core/slice';

type ById<T> = Record<number, T>;

/** The comments loaded so far, by article id. */
export type CommentCache = ById<Pick<CommentPage, 'items'> & Partial<CommentPage>>;

/** What a user must not do too often. */
export type InteractionKind = 'comment' | 'reaction' | 'comment_reaction';

export const commentsListRequestAction = action(
  'COMMENTS_LIST_REQUEST',
  'comments_list_data',
)<CommentsQuery>();
/** The key names the cache: that of the newest first, or that of the oldest first. */
export const commentsListSuccessAction = (
  comments_list_payload: CommentCache,
  comments_cache_key: 'comments_list_payload' | 'inverted_comments_list_payload',
) => ({type: 'COMMENTS_LIST_SUCCESS' as const, comments_list_payload, comments_cache_key});
/**
 * Names no cache, unlike the success: both orders of comments share one fetching and one error
 * field, so these can't tell which of the two is loading or has failed.
 */
export const commentsListErrorAction = signal('COMMENTS_LIST_ERROR');

export const addCommentRequestAction = action('ADD_COMMENT_REQUEST', 'add_comment_data')<NewComment>();
/**
 * The new comment is stored in `add_comment_payload` only; this reducer puts it into neither of
 * the two comment caches.
 */
export const addCommentSuccessAction = action('ADD_COMMENT_SUCCESS', 'add_comment_payload')<CommentItem>();
export const addCommentErrorAction = signal('ADD_COMMENT_ERROR');

export const commentEditRequestAction = action('COMMENT_EDIT_REQUEST', 'comment_edit_data')<CommentEdit>();
export const commentEditSuccessAction = signal('COMMENT_EDIT_SUCCESS');
export const commentEditErrorAction = signal('COMMENT_EDIT_ERROR');

export const reportCommentRequestAction = action(
  'REPORT_COMMENT_REQUEST',
  'report_comment_data',
)<CommentReport>();
export const reportCommentSuccessAction = signal('REPORT_COMMENT_SUCCESS');
export const reportCommentErrorAction = signal('REPORT_COMMENT_ERROR');

type ArticleReaction = ReactionChange & {articleId: number};
export const reactionRequestAction = action('REACTION_REQUEST', 'reaction_data')<ArticleReaction>();
/**
 * Carries no counts. New ones reach the state only by `reactionsByArticleSetAction`, and the
 * user's own choice by `setUserReactionsAction`.
 */
export const reactionSuccessAction = signal('REACTION_SUCCESS');
export const reactionErrorAction = signal('REACTION_ERROR');

type CommentReaction = ReactionChange & {commentId: number};
export const commentReactionRequestAction = action(
  'COMMENT_REACTION_REQUEST',
  'comment_reaction_data',
)<CommentReaction>();
/**
 * As with articles, the counts and the own reaction have to be dispatched separately, here by
 * `reactionsByCommentSetAction` and `setUserCommentReactionsAction`.
 */
export const commentReactionSuccessAction = signal('COMMENT_REACTION_SUCCESS');
export const commentReactionErrorAction = signal('COMMENT_REACTION_ERROR');

export const commentReactionsModRequestAction = action(
  'COMMENT_REACTIONS_MOD_REQUEST',
  'comment_reactions_mod_data',
)<ModeratorMarks>();
export const commentReactionsModSuccessAction = signal('COMMENT_REACTIONS_MOD_SUCCESS');
export const commentReactionsModErrorAction = signal('COMMENT_REACTIONS_MOD_ERROR');

/**
 * Keyed by user id, so one payload can hold several profiles; `unmarked` walks through all of them
 * at sign-out.
 */
type Profiles = ById<PublicUserProfile>;
export const userProfileRequestAction = action('USER_PROFILE_REQUEST', 'user_profile_data')<{
  clientId: number;
}>();
export const userProfileSuccessAction = action('USER_PROFILE_SUCCESS', 'user_profile_payload')<Profiles>();
export const userProfileErrorAction = signal('USER_PROFILE_ERROR');

type UserComments = ById<UserCommentPage>;
type UserCommentsQuery = {clientId: number; page?: number};
export const userCommentsRequestAction = action(
  'USER_COMMENTS_REQUEST',
  'user_comments_data',
)<UserCommentsQuery>();
export const userCommentsSuccessAction = action(
  'USER_COMMENTS_SUCCESS',
  'user_comments_payload',
)<UserComments>();
export const userCommentsErrorAction = signal('USER_COMMENTS_ERROR');

// Counts and own reactions, by article or comment id

type Counts = ById<ReactionSummary>;
/** Null is one that was taken back. */
type OwnReactions = ById<string | null>;

/**
 * For this and the two actions after it, the payload's key is also the name of the state field,
 * which `set` in the reducer relies on.
 */
export const setUserReactionsAction = action('SET_USER_REACTIONS', 'user_reactions')<OwnReactions>();
export const setUserCommentReactionsAction = action(
  'SET_USER_COMMENT_REACTIONS',
  'user_comment_reactions',
)<OwnReactions>();
export const reactionsByCommentModSetAction = action(
  'INTERACTIONS_MOD_REACTIONS',
  'mod_reactions_by_comment',
)<Counts>();

/**
 * `values` may be left out: spreading undefined adds nothing, so such an action leaves the counts
 * as they were.
 */
export const reactionsByArticleSetAction = action('REACTIONS_BY_ARTICLE_SET', 'article_data')<{
  values?: Counts;
}>();
export const reactionsByCommentSetAction = action('REACTIONS_BY_COMMENT_SET', 'comment_reactions_data')<{
  values?: Counts;
}>();
export const commentsByArticleSetAction = action('COMMENTS_BY_ARTICLE_SET', 'comments_data')<{
  values?: ById<number>;
}>();

/** `lastInteraction` is in unix seconds. */
export const lastInteractionSetAction = action('LAST_INTERACTION_SET', 'last_interaction')<{
  interactionType: InteractionKind;
  lastInteraction: number;
}>();

/**
 * Only the fields in `own` and the trust marks within profiles are touched; comment caches, counts
 * and the times of the last interactions remain.
 */
export const logoutResetInteractionsCache = signal('INTERACTIONS_LOGOUT_RESET');

/** What belongs to the signed-in user and leaves with them. */
const own = {
  user_reactions: {} as OwnReactions,
  user_comment_reactions: {} as OwnReactions,
  mod_reactions_by_comment: {} as Counts,
};

/**
 * `own` is spread here and again at sign-out, so a field added to it is both initialised and
 * cleared without further code.
 */
const initialState = {
  ...own,
  ...idle('comments_list'),
  comments_list_payload: {} as CommentCache,
  inverted_comments_list_payload: {} as CommentCache,
  ...idle('add_comment'),
  add_comment_payload: {} as Partial<CommentItem>,
  ...idle('comment_edit'),
  ...idle('report_comment'),
  ...idle('reaction'),
  ...idle('comment_reaction'),
  ...idle('comment_reactions_mod'),
  ...idle('user_profile'),
  user_profile_payload: {} as Profiles,
  ...idle('user_comments'),
  user_comments_payload: {} as UserComments,
  reactions_by_article: {} as Counts,
  reactions_by_comments: {} as Counts,
  comments_by_article: {} as ById<number>,
  /** 0 until the first interaction of the run, then the time of the last one of each kind. */
  last_interaction: 0 as 0 | Partial<Record<InteractionKind, number>>,
};
export type InteractionsState = typeof initialState;

/** The profiles without the marks that the user has given. */
const unmarked = (profiles: Profiles): Profiles =>
  Object.fromEntries(
    Object.entries(profiles).map(([id, profile]) => [id, {...profile, currentTrust: undefined}]),
  );

const kind = requestKind<InteractionsState>();
/**
 * For actions that only store a value: they have no request behind them and so no fetching or
 * error field.
 */
const set = setter<InteractionsState>();

/**
 * The comment list is registered by its bare name and not by its success action, because that
 * success needs a handler of its own, which has to pick the cache.
 */
export const InteractionsReducer = reducer(initialState, {
  ...kind('COMMENTS_LIST', 'comments_list'),
  // Has to stand after `kind('COMMENTS_LIST', ...)`: in an object literal the later of two equal
  // keys wins. The computed key writes just the cache named by the action. With
  // `'inverted_comments_list_payload'` the oldest-first cache is replaced whole and the
  // newest-first one stays the same object. A caller that loads a further page must therefore pass
  // the complete cache, with the earlier pages and the other articles.
  COMMENTS_LIST_SUCCESS: (
    state,
    {comments_cache_key, comments_list_payload}: ReturnType<typeof commentsListSuccessAction>,
  ): InteractionsState => ({
    ...state,
    comments_list_fetching: false,
    comments_list_error: false,
    [comments_cache_key]: comments_list_payload,
  }),
  ...kind(addCommentSuccessAction, 'add_comment'),
  ...kind(commentEditSuccessAction, 'comment_edit'),
  ...kind(reportCommentSuccessAction, 'report_comment'),
  ...kind(reactionSuccessAction, 'reaction'),
  ...kind(commentReactionSuccessAction, 'comment_reaction'),
  ...kind(commentReactionsModSuccessAction, 'comment_reactions_mod'),
  ...kind(userProfileSuccessAction, 'user_profile'),
  ...kind(userCommentsSuccessAction, 'user_comments'),

  ...set(setUserReactionsAction),
  ...set(setUserCommentReactionsAction),
  ...set(reactionsByCommentModSetAction),
  // The order counts: `own` after `state` overwrites the personal fields with their empty starting
  // objects. Those objects are shared with `initialState`, so they must not be changed in place.
  // Profiles stay loaded, but a mark such as `currentTrust: 1` becomes undefined and isn't shown
  // to the next user.
  INTERACTIONS_LOGOUT_RESET: state => ({
    ...state,
    ...own,
    user_profile_payload: unmarked(state.user_profile_payload),
  }),

  // laid over the counts held: those of one article or comment are replaced whole, all others stay
  REACTIONS_BY_ARTICLE_SET: (state, {article_data}: ReturnType<typeof reactionsByArticleSetAction>) => ({
    ...state,
    reactions_by_article: {...state.reactions_by_article, ...article_data.values},
  }),
  // Holding `{5: {like: 2}, 6: {like: 1}}`, an action with `{5: {fire: 1}}` gives `{5: {fire: 1},
  // 6: {like: 1}}`. Leaving an id out doesn't clear it; a comment that has lost its last reaction
  // needs an entry of its own.
  REACTIONS_BY_COMMENT_SET: (
    state,
    {comment_reactions_data}: ReturnType<typeof reactionsByCommentSetAction>,
  ) => ({
    ...state,
    reactions_by_comments: {...state.reactions_by_comments, ...comment_reactions_data.values},
  }),
  // The values are totals, not differences: 12 held and 13 received gives 13.
  COMMENTS_BY_ARTICLE_SET: (state, {comments_data}: ReturnType<typeof commentsByArticleSetAction>) => ({
    ...state,
    comments_by_article: {...state.comments_by_article, ...comments_data.values},
  }),
  // The starting 0 is falsy and gives way to an empty object. From 0, a comment at 100 gives
  // `{comment: 100}`, and a reaction at 200 then gives `{comment: 100, reaction: 200}`. The time
  // is taken as it comes, without comparing it with the one held, so an older one dispatched later
  // would win.
  LAST_INTERACTION_SET: (
    state,
    {last_interaction: {interactionType, lastInteraction}}: ReturnType<typeof lastInteractionSetAction>,
  ) => ({
    ...state,
    last_interaction: {...(state.last_interaction || {}), [interactionType]: lastInteraction},
  }),
});
