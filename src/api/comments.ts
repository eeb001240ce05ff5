/*
 * Reads comments and profiles and sends what users do with them: posting, editing, reporting and
 * reacting. Posting a comment and reacting first pass `checkFrequency`, which can end the call
 * with `notSent` before a token is fetched; editing and the moderators' marks skip that check.
 * Most requests then carry the result of `getAuthTokenHeader`, but reports and the list of a
 * user's comments go without it.
 */
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getDeviceToken, getPath, notSent} from '#/client/requestParts';
import {
  addCommentErrorAction,
  commentReactionErrorAction,
  reactionErrorAction,
} from '#/store/slices/interactions';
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
  UserCommentPage,
} from '#/types/comments';
import {checkFrequency} from './postingGuard';

const articles = () => `/${getPath('articles')}`;
const comment = (id: number) => `${articles()}/comments/${id}`;
const account = (id: number) => `/${getPath('account')}/${id}`;

export const getCommentsList = async ({article_id, page, sort = 'desc'}: CommentsQuery) =>
  api.get<CommentPage>(
    `${articles()}/${article_id}/comments/?page=${page}&sortDir=${sort}`,
    await getAuthTokenHeader(),
  );

/**
 * The check stands before the `await`, so a refused comment costs no token refresh. `commentId`
 * enters the body only when it is set; otherwise the key is absent rather than empty.
 */
export const addComment = async ({article_id, content, commentId}: NewComment) =>
  checkFrequency(addCommentErrorAction, 'comment')
    ? api.post<CommentItem>(
        `${articles()}/${article_id}/comments/`,
        commentId ? {content, commentId} : {content},
        await getAuthTokenHeader(),
      )
    : notSent;

/**
 * `content` matters only for an edit. Any action other than `delete` is sent as an edit, with an
 * empty text if none was given.
 */
export async function editComment({action, comment_id, content = ''}: CommentEdit) {
  const user = await getAuthTokenHeader();
  return action === 'delete'
    ? api.delete(`${comment(comment_id)}/delete/`, user)
    : api.put(`${comment(comment_id)}/edit/`, {content}, user);
}

export const reportComment = ({message = '', claimId, commentId}: CommentReport) =>
  api.post(`/${getPath('feedback')}/client/claim-comment/`, {
    message,
    claimId,
    commentId,
    deviceToken: getDeviceToken(),
  });

/**
 * Shared by articles and comments: `target` is the path of either one, without a closing slash.
 * The address is the same for both directions, and `action_type` picks the method: `reaction`
 * posts, anything else deletes.
 */
async function react(target: string, {reaction_code, action_type}: ReactionChange) {
  const address = `${target}/reactions/${encodeURIComponent(reaction_code)}/`;
  const user = await getAuthTokenHeader();
  return action_type === 'reaction' ? api.post(address, {}, user) : api.delete(address, user);
}

/**
 * The rest pattern takes the id out, so `change` holds just what `react` needs.
 */
export const articleReaction = async ({articleId, ...change}: ReactionChange & {articleId: number}) =>
  checkFrequency(reactionErrorAction, 'reaction') ? react(`${articles()}/${articleId}`, change) : notSent;

/**
 * Has its own kind and its own error action, apart from those of article reactions, so a refusal
 * here is reported as one of a comment.
 */
export const commentReaction = async ({commentId, ...change}: ReactionChange & {commentId: number}) =>
  checkFrequency(commentReactionErrorAction, 'comment_reaction')
    ? react(comment(commentId), change)
    : notSent;

export const commentReactionsModerator = async ({commentId, modReactions = {}}: ModeratorMarks) =>
  api.post(
    `${comment(commentId)}/moderating-reactions/`,
    {reactions: modReactions},
    await getAuthTokenHeader(),
  );

export const userProfile = async ({clientId}: {clientId: number}) =>
  api.get<PublicUserProfile>(`${account(clientId)}/profile/`, await getAuthTokenHeader());

export const userComments = ({clientId, page}: {clientId: number; page?: number}) =>
  api.get<UserCommentPage>(`${account(clientId)}/comments/${page ? `?page=${page}` : ''}`);
