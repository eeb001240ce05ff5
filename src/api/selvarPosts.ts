/*
 * Reads and changes single posts, their comments, reactions, bookmarks and reports, and the
 * blacklist. Each exported function picks a path and a verb, and one of four helpers adds the
 * language prefix, the token and, for post and put, a body. The numeric action steers the choice:
 * -1 takes something away, and 2, where it is checked, means publishing a post or editing a
 * comment. Nothing is kept here between calls, and the server's answer goes back to the caller as
 * it came.
 */
import {selvarAPI} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import type {CommentItem, UserCommentPage} from '#/types/comments';
import type {FullPost, OwnPost, SelvarCommentPage, SelvarRequests} from '#/types/selvar';
import {selvarUrl} from './selvarPath';

type Asked<T extends keyof SelvarRequests> = SelvarRequests[T];

// Every call carries the user's token, when there is a user.
const get = async <T>(path: string) => selvarAPI.get<T>(selvarUrl(path), await getAuthTokenHeader());
/**
 * Without a body of its own a call still sends "{}", so the client gives it the JSON content type.
 */
const post = async <T>(path: string, body: object = {}) =>
  selvarAPI.post<T>(selvarUrl(path), body, await getAuthTokenHeader());
const put = async <T>(path: string, body: object = {}) =>
  selvarAPI.put<T>(selvarUrl(path), body, await getAuthTokenHeader());
/**
 * Carries no body, so whatever is to be deleted must be named by the path alone.
 */
const remove = async <T>(path: string) => selvarAPI.delete<T>(selvarUrl(path), await getAuthTokenHeader());

export const selvarDraftCreate = ({title}: Asked<'DRAFT_CREATE'>) => post<{id: number}>('posts/', {title});

export const selvarSinglePost = ({post_id}: Asked<'SINGLE_POST'>) => get<FullPost>(`posts/${post_id}/`);

/**
 * Any action but -1 and 2 saves post_params. Publishing doesn't send them, so changes passed along
 * with action 2 don't reach the server.
 */
export function selvarPostAction({post_id, action, post_params}: Asked<'POST_ACTION'>) {
  if (action === -1) return remove(`posts/${post_id}/`);
  return action === 2 ? put(`posts/${post_id}/publish/`) : put(`posts/${post_id}/`, post_params);
}

export const selvarPostViewed = ({post_id}: Asked<'POST_VIEWED'>) => post(`posts/${post_id}/view/`);

/**
 * Both helpers can be called with the path alone; post then fills in its empty body.
 */
export const selvarBookmarksAction = ({post_id, action}: Asked<'BOOKMARKS_ACTION'>) =>
  (action === -1 ? remove : post)(`posts/${post_id}/bookmark/`);

export const selvarComments = ({post_id, page = 1}: Asked<'COMMENTS'>) =>
  get<SelvarCommentPage>(`posts/${post_id}/comments/?page=${page}`);

/** With the id of a comment: answers, edits or deletes that one. */
export function selvarCommentAction({action, post_id, comment_id, text}: Asked<'COMMENT_ACTION'>) {
  // Post 7 with comment 3 gives "posts/7/comments/3/"; without a comment id it is
  // "posts/7/comments/", where a post adds a new comment.
  const address = `posts/${post_id}/comments/${comment_id ? `${comment_id}/` : ''}`;
  if (action === -1) return remove<CommentItem>(address);
  return action === 2 ? put<CommentItem>(address, {text}) : post<CommentItem>(address, {text});
}

export const selvarDoBlacklist = ({action, author_id}: Asked<'DO_BLACKLIST'>) =>
  (action === -1 ? remove : post)(`account/blacklist/${author_id}/`);

export const selvarUserPosts = ({page = 1}: Asked<'USER_POSTS'>) =>
  get<{posts: OwnPost[]; more: boolean}>(`account/posts/?page=${page}`);

/**
 * Taking a reaction back names no code. When one is set, the code is encoded so that it stays a
 * single segment of the path whatever characters it holds.
 */
const react = (target: string, code: string, action: 1 | -1) =>
  action === -1 ? remove(`${target}/reaction/`) : post(`${target}/reaction/${encodeURIComponent(code)}/`);

export const selvarPostReaction = ({post_id, code, action}: Asked<'POST_REACTION'>) =>
  react(`posts/${post_id}`, code, action);

/**
 * The path names the comment alone; the id of its post isn't needed.
 */
export const selvarCommentReaction = ({comment_id, code, action}: Asked<'COMMENT_REACTION'>) =>
  react(`posts/comments/${comment_id}`, code, action);

export const selvarReportPost = ({post_id, topic_id, message}: Asked<'REPORT_POST'>) =>
  post(`posts/${post_id}/claim/`, {message, topicId: topic_id});

export const selvarReportComment = ({commentId, claimId}: Asked<'REPORT_COMMENT'>) =>
  post(`posts/comments/${commentId}/claim/`, {topicId: claimId});

/**
 * Unlike the other lists, this one has no default page: without one, or with 0, the query is left
 * out.
 */
export const selvarUserComments = ({clientId, page}: Asked<'USER_COMMENTS'>) =>
  get<UserCommentPage>(`comments/${clientId}/${page ? `?page=${page}` : ''}`);
