/*
 * Maps each kind of comment to the selectors that read its state and the creators of its requests,
 * so that the hooks can work with one shape for both. `useCommentPages` takes the loading side
 * from it, `useComments` the claims and what the user does. Nothing is dispatched here: the
 * creators only return actions, and the caller sends them and waits for their end.
 */
import type {Action} from 'redux';
import {
  addCommentRequestAction,
  commentEditRequestAction,
  commentsListRequestAction,
  reportCommentRequestAction,
} from '#/store/slices/interactions';
import {
  selvarCommentActionRequestAction,
  selvarCommentsRequestAction,
  selvarReportCommentRequestAction,
} from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {CommentReport, CommentSort} from '#/types/comments';
import type {ClaimTopic} from '#/types/selvar';
import type {Loaded} from './commentThread';

/** The ids are those of the article or post, and of the comment. */
type Kind = {
  /**
   * Undefined as long as nothing was loaded for this id; `joinComments` then takes it for an empty
   * list.
   */
  loaded: (state: RootState, id: number, sort: CommentSort) => Loaded | undefined;
  /** Comments are loaded, or those of articles changed. */
  isBusy: (state: RootState) => boolean;
  /** The reasons for a report. */
  claims: (state: RootState) => ClaimTopic[] | undefined;
  /**
   * Pages count from 1, and page 1 in the order 'desc' is also what `renew` asks for to get the
   * newest comments.
   */
  ask: (id: number, page: number, sort: CommentSort) => Action;
  /**
   * With `answeredId` the new comment is a reply to that one; without it, it stands on its own.
   */
  add: (id: number, text: string, answeredId?: number) => Action;
  edit: (id: number, commentId: number, text: string) => Action;
  remove: (id: number, commentId: number) => Action;
  report: (report: CommentReport) => Action;
};

/** Everything that differs between the comments of articles and of posts. */
export const commentKinds: Record<'article' | 'post', Kind> = {
  article: {
    // Each order has a list of its own. While a screen pages through 'asc', `useCommentPages`
    // reads 'desc' beside it for the newest comments, so the two must not be mixed up here.
    loaded: ({interactions}, id, sort) =>
      interactions[sort === 'asc' ? 'inverted_comments_list_payload' : 'comments_list_payload'][id],
    isBusy: ({interactions}) =>
      interactions.comments_list_fetching ||
      interactions.add_comment_fetching ||
      interactions.comment_edit_fetching,
    claims: ({app}) => app.init_response_data?.clientFeedbackClaims,
    ask: (article_id, page, sort) => commentsListRequestAction({article_id, page, sort}),
    add: (article_id, content, commentId) => addCommentRequestAction({article_id, content, commentId}),
    edit: (article_id, comment_id, content) =>
      commentEditRequestAction({action: 'edit', article_id, comment_id, content}),
    remove: (article_id, comment_id) => commentEditRequestAction({action: 'delete', article_id, comment_id}),
    report: reportCommentRequestAction,
  },
  // Their pages always begin with the newest.
  post: {
    // There is one list whatever `sort` says, so what was paged in and the newest comments are the
    // same object for a post.
    loaded: ({selvar}, id) => selvar.selvar_comments_payload[id],
    isBusy: ({selvar}) => selvar.selvar_comments_fetching,
    claims: ({selvar}) => selvar.selvar_init_payload.topicsClaimsComments,
    ask: (post_id, page) => selvarCommentsRequestAction({post_id, page}),
    // The same request adds, edits and removes, told apart by `action`: 1, 2 and -1.
    add: (post_id, text, comment_id) =>
      selvarCommentActionRequestAction({action: 1, post_id, text, comment_id}),
    edit: (post_id, comment_id, text) =>
      selvarCommentActionRequestAction({action: 2, post_id, comment_id, text}),
    remove: (post_id, comment_id) => selvarCommentActionRequestAction({action: -1, post_id, comment_id}),
    report: selvarReportCommentRequestAction,
  },
};
