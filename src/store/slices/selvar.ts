import {AppConstants} from '#/constants/AppConstants';
import type {CommentItem, ReactionSummary, UserCommentPage} from '#/types/comments';
import type {
  SelvarAuthor,
  SelvarCommentPage,
  SelvarHashtag,
  SelvarPostPage,
  SelvarRequests,
  SelvarSearchPage,
  SelvarSearchParams,
  SelvarStart,
  Subscriptions,
} from '#/types/selvar';
import {setParam, type Nothing, type Param} from '../core/fields';
import {action, idle, reducer, requestKind, setter, signal} from '../core/slice';

type ById<T> = Record<number, T>;

/**
 * The pages of a list that were loaded so far, as one. The user's own reactions of each page belong in
 * `selvar_user_post_reactions`: read from here again, they would bring back what has been taken back since.
 */
export type PostList = Partial<Omit<SelvarPostPage, 'clientReactions'>>;

type Authors = Partial<SelvarSearchPage<SelvarAuthor>>;

/** The comments of each post that were loaded so far. */
type Comments = ById<
  {items: CommentItem[]; page?: number} & Partial<Pick<SelvarCommentPage, 'more' | 'total'>>
>;

type Draft = {id?: number};

// The requests. All names follow from the stem: MY is "SELVAR_MY_REQUEST" with `selvar_my_data`, and so on.

type Stem = keyof SelvarRequests;
type Field<T extends Stem> = `selvar_${Lowercase<T>}`;
const fieldOf = <T extends Stem>(stem: T) => `selvar_${stem.toLowerCase()}` as Field<T>;

/** The three creators of a request whose success brings something, and of one whose success only says so. */
const bringing =
  <T extends Stem>(stem: T) =>
  <Payload>() =>
    [
      action(`SELVAR_${stem}_REQUEST`, `${fieldOf(stem)}_data`)<SelvarRequests[T]>(),
      action(`SELVAR_${stem}_SUCCESS`, `${fieldOf(stem)}_payload`)<Payload>(),
      signal(`SELVAR_${stem}_ERROR`),
    ] as const;
const plain = <T extends Stem>(stem: T) =>
  [
    action(`SELVAR_${stem}_REQUEST`, `${fieldOf(stem)}_data`)<SelvarRequests[T]>(),
    signal(`SELVAR_${stem}_SUCCESS`),
    signal(`SELVAR_${stem}_ERROR`),
  ] as const;

const requests = {
  INIT: bringing('INIT')<Partial<SelvarStart>>(),
  AUTHORS: bringing('AUTHORS')<Authors>(),
  HASHTAGS: bringing('HASHTAGS')<SelvarHashtag[]>(),
  /** null after a search, whose posts went to a field of their own */
  POST_LIST: bringing('POST_LIST')<PostList | null>(),
  MY: bringing('MY')<PostList>(),
  BOOKMARKS: bringing('BOOKMARKS')<PostList>(),
  BOOKMARKED: bringing('BOOKMARKED')<number[]>(),
  HASHTAG_POSTS: bringing('HASHTAG_POSTS')<PostList>(),
  TICKER_POSTS: plain('TICKER_POSTS'),
  SINGLE_POST: bringing('SINGLE_POST')<Nothing>(),
  POST_VIEWED: plain('POST_VIEWED'),
  POST_REACTION: plain('POST_REACTION'),
  BOOKMARKS_ACTION: bringing('BOOKMARKS_ACTION')<unknown>(),
  REPORT_POST: plain('REPORT_POST'),
  DRAFT_CREATE: bringing('DRAFT_CREATE')<Draft>(),
  POST_ACTION: bringing('POST_ACTION')<unknown>(),
  OWN_POST: plain('OWN_POST'),
  USER_POSTS: plain('USER_POSTS'),
  COMMENTS: bringing('COMMENTS')<Comments>(),
  COMMENT_ACTION: plain('COMMENT_ACTION'),
  COMMENT_REACTION: plain('COMMENT_REACTION'),
  REPORT_COMMENT: plain('REPORT_COMMENT'),
  USER_COMMENTS: bringing('USER_COMMENTS')<ById<UserCommentPage>>(),
  SUBS: plain('SUBS'),
  SUBS_ACTION: plain('SUBS_ACTION'),
  PUBLIC_SUBS: plain('PUBLIC_SUBS'),
  DO_BLACKLIST: plain('DO_BLACKLIST'),
} satisfies Record<Stem, unknown>;

export const [selvarInitRequestAction, selvarInitSuccessAction, selvarInitErrorAction] = requests.INIT;
export const [selvarAuthorsRequestAction, selvarAuthorsSuccessAction, selvarAuthorsErrorAction] =
  requests.AUTHORS;
export const [selvarHashtagsRequestAction, selvarHashtagsSuccessAction, selvarHashtagsErrorAction] =
  requests.HASHTAGS;
export const [selvarPostListRequestAction, selvarPostListSuccessAction, selvarPostListErrorAction] =
  requests.POST_LIST;
export const [selvarMyRequestAction, selvarMySuccessAction, selvarMyErrorAction] = requests.MY;
export const [selvarBookmarksRequestAction, selvarBookmarksSuccessAction, selvarBookmarksErrorAction] =
  requests.BOOKMARKS;
export const [selvarBookmarkedRequestAction, selvarBookmarkedSuccessAction, selvarBookmarkedErrorAction] =
  requests.BOOKMARKED;
export const [
  selvarHashtagPostsRequestAction,
  selvarHashtagPostsSuccessAction,
  selvarHashtagPostsErrorAction,
] = requests.HASHTAG_POSTS;
export const [selvarTickerPostsRequestAction, selvarTickerPostsSuccessAction, selvarTickerPostsErrorAction] =
  requests.TICKER_POSTS;
export const [selvarSinglePostRequestAction, selvarSinglePostSuccessAction, selvarSinglePostErrorAction] =
  requests.SINGLE_POST;
export const [selvarPostViewedRequestAction, selvarPostViewedSuccessAction, selvarPostViewedErrorAction] =
  requests.POST_VIEWED;
export const [
  selvarPostReactionRequestAction,
  selvarPostReactionSuccessAction,
  selvarPostReactionErrorAction,
] = requests.POST_REACTION;
export const [
  selvarBookmarksActionRequestAction,
  selvarBookmarksActionSuccessAction,
  selvarBookmarksActionErrorAction,
] = requests.BOOKMARKS_ACTION;
export const [selvarReportPostRequestAction, selvarReportPostSuccessAction, selvarReportPostErrorAction] =
  requests.REPORT_POST;
export const [selvarDraftCreateRequestAction, selvarDraftCreateSuccessAction, selvarDraftCreateErrorAction] =
  requests.DRAFT_CREATE;
export const [selvarPostActionRequestAction, selvarPostActionSuccessAction, selvarPostActionErrorAction] =
  requests.POST_ACTION;
export const [selvarOwnPostRequestAction, selvarOwnPostSuccessAction, selvarOwnPostErrorAction] =
  requests.OWN_POST;
export const [selvarUserPostsRequestAction, selvarUserPostsSuccessAction, selvarUserPostsErrorAction] =
  requests.USER_POSTS;
export const [selvarCommentsRequestAction, selvarCommentsSuccessAction, selvarCommentsErrorAction] =
  requests.COMMENTS;
export const [
  selvarCommentActionRequestAction,
  selvarCommentActionSuccessAction,
  selvarCommentActionErrorAction,
] = requests.COMMENT_ACTION;
export const [
  selvarCommentReactionRequestAction,
  selvarCommentReactionSuccessAction,
  selvarCommentReactionErrorAction,
] = requests.COMMENT_REACTION;
export const [
  selvarReportCommentRequestAction,
  selvarReportCommentSuccessAction,
  selvarReportCommentErrorAction,
] = requests.REPORT_COMMENT;
export const [
  selvarUserCommentsRequestAction,
  selvarUserCommentsSuccessAction,
  selvarUserCommentsErrorAction,
] = requests.USER_COMMENTS;
export const [selvarSubsRequestAction, selvarSubsSuccessAction, selvarSubsErrorAction] = requests.SUBS;
export const [selvarSubsActionRequestAction, selvarSubsActionSuccessAction, selvarSubsActionErrorAction] =
  requests.SUBS_ACTION;
export const [selvarPublicSubsRequestAction, selvarPublicSubsSuccessAction, selvarPublicSubsErrorAction] =
  requests.PUBLIC_SUBS;
export const [selvarDoBlacklistRequestAction, selvarDoBlacklistSuccessAction, selvarDoBlacklistErrorAction] =
  requests.DO_BLACKLIST;

export const selvarReducerSetParam = action('SELVAR_REDUCER_SET_PARAM', 'reducer_params')<
  Param<SelvarState>
>();
/** The changes that set these fields, to be made `together`. */
export const selvarFieldActions = (fields: Partial<SelvarState>) =>
  Object.entries(fields).map(([key, value]) => selvarReducerSetParam({key, value} as Param<SelvarState>));
export const selvarSetSearchParams = action(
  'SELVAR_SET_SEARCH_PARAMS',
  'search_params',
)<SelvarSearchParams>();

// The state

/** What belongs to the signed-in user and leaves with them. */
const own = {
  /** Ids of what the user follows. */
  user_subscriptions: {authors: [], hashtags: []} as {authors?: number[]; hashtags?: number[]},
  selvar_author_subs: {} as Partial<Subscriptions<'authors'>>,
  selvar_hashtag_subs: {} as Partial<Subscriptions<'hashtags'>>,
  selvar_init_payload: {} as Partial<SelvarStart>,
  selvar_my_payload: {} as PostList,
  selvar_bookmarks_payload: {} as PostList,
  /** The ids of all bookmarked posts, also of those whose pages weren't opened. */
  selvar_bookmarked_payload: [] as number[],
  selvar_draft_create_payload: {} as Draft,
  search_params: AppConstants.selvarSearchParams as SelvarSearchParams,
  selvar_post_action_payload: {} as unknown,
  // null where a reaction was taken back
  selvar_user_post_reactions: {} as ById<string | null>,
  selvar_user_comment_reactions: {} as ById<string | null>,
};

/** Names a list of followers or followings, or of those whom a search has found among them. */
export const publicListKey = ({type, userId, query = ''}: SelvarRequests['PUBLIC_SUBS']) =>
  `${type} ${userId} ${query}`;

type Flags = {[T in Stem as `${Field<T>}_${'fetching' | 'error'}`]: boolean};
const stems = Object.keys(requests) as Stem[];

const initialState = {
  ...(Object.assign({}, ...stems.map(stem => idle(fieldOf(stem)))) as Flags),
  ...own,

  selvar_post_list_payload: {} as PostList,
  selvar_post_search_payload: {} as PostList,
  selvar_hashtag_posts_payload: {} as PostList,
  selvar_ticker_posts_payload: {} as PostList,
  selvar_posts_by_coin: {} as ById<PostList>,
  selvar_posts_by_user: {} as ById<PostList>,
  /** Full posts are read from their files. */
  selvar_single_post_payload: {} as Nothing,

  selvar_authors_payload: {} as Authors,
  selvar_hashtags_payload: [] as SelvarHashtag[],
  /** Who follows whom, by `publicListKey`: such lists can lie over each other. */
  selvar_public_subs: {} as Record<string, Authors>,

  selvar_comments_payload: {} as Comments,
  selvar_user_comments_payload: {} as ById<UserCommentPage>,

  // what every screen shows of a post or comment, whichever list it came with
  selvar_reactions_by_post: {} as ById<ReactionSummary>,
  selvar_reactions_by_comments: {} as ById<ReactionSummary>,
  selvar_comments_count_by_post: {} as ById<number>,
};
export type SelvarState = typeof initialState;

type Handler = (state: SelvarState, action: any) => SelvarState;
type Handlers = Record<`SELVAR_${Stem}_${'REQUEST' | 'SUCCESS' | 'ERROR'}`, Handler>;
const kinds: Handlers = Object.assign(
  {},
  ...stems.map(stem => requestKind<SelvarState>()(`SELVAR_${stem}`, fieldOf(stem))),
);

export const SelvarReducer = reducer(initialState, {
  ...kinds,
  SELVAR_POST_LIST_SUCCESS: (
    state,
    {selvar_post_list_payload}: ReturnType<typeof selvarPostListSuccessAction>,
  ) =>
    kinds.SELVAR_POST_LIST_SUCCESS(state, {
      selvar_post_list_payload: selvar_post_list_payload ?? state.selvar_post_list_payload,
    }),
  // its posts stand already in the field that the request named
  SELVAR_TICKER_POSTS_SUCCESS: state => kinds.SELVAR_TICKER_POSTS_SUCCESS(state, state),
  // emptied, so that the editor never takes the id of an earlier draft
  SELVAR_DRAFT_CREATE_REQUEST: state => ({
    ...kinds.SELVAR_DRAFT_CREATE_REQUEST(state, {}),
    selvar_draft_create_payload: {},
  }),
  SELVAR_DRAFT_CREATE_ERROR: state => ({
    ...kinds.SELVAR_DRAFT_CREATE_ERROR(state, {}),
    selvar_draft_create_payload: {},
  }),

  SELVAR_REDUCER_SET_PARAM: setParam<SelvarState>(),
  ...setter<SelvarState>()(selvarSetSearchParams),
  INTERACTIONS_LOGOUT_RESET: state => ({...state, ...own}),
});
