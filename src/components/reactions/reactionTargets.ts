import type {Action} from 'redux';
import {commentReactionRequestAction, reactionRequestAction} from '#/store/slices/interactions';
import {selvarCommentReactionRequestAction, selvarPostReactionRequestAction} from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {ReactionSummary} from '#/types/comments';

/** What people react to. Each kind counts its ids anew. */
export type ReactionTarget = {kind: 'article' | 'post' | 'comment' | 'postComment'; id: number};

type Kind = {
  /** The user's own reaction. */
  own: (state: RootState, id: number) => string | null | undefined;
  /** How often each reaction was given, as far as the server has accepted it. */
  counts: (state: RootState, id: number) => ReactionSummary | undefined;
  /** Gives the reaction, or takes it back. */
  request: (id: number, code: string, isTakenBack: boolean) => Action;
};

/** The two servers name the same step in their own ways. */
const change = (reaction_code: string, isTakenBack: boolean) =>
  ({reaction_code, action_type: isTakenBack ? 'reaction_reset' : 'reaction'}) as const;
const step = (isTakenBack: boolean) => (isTakenBack ? -1 : 1);

/** Everything that differs between the kinds of targets. */
export const reactionTargets: Record<ReactionTarget['kind'], Kind> = {
  article: {
    own: ({interactions}, id) => interactions.user_reactions[id],
    counts: ({interactions}, id) => interactions.reactions_by_article[id],
    request: (articleId, code, isTakenBack) =>
      reactionRequestAction({articleId, ...change(code, isTakenBack)}),
  },
  comment: {
    own: ({interactions}, id) => interactions.user_comment_reactions[id],
    counts: ({interactions}, id) => interactions.reactions_by_comments[id],
    request: (commentId, code, isTakenBack) =>
      commentReactionRequestAction({commentId, ...change(code, isTakenBack)}),
  },
  post: {
    own: ({selvar}, id) => selvar.selvar_user_post_reactions[id],
    counts: ({selvar}, id) => selvar.selvar_reactions_by_post[id],
    request: (post_id, code, isTakenBack) =>
      selvarPostReactionRequestAction({post_id, code, action: step(isTakenBack)}),
  },
  postComment: {
    own: ({selvar}, id) => selvar.selvar_user_comment_reactions[id],
    counts: ({selvar}, id) => selvar.selvar_reactions_by_comments[id],
    request: (comment_id, code, isTakenBack) =>
      selvarCommentReactionRequestAction({comment_id, code, action: step(isTakenBack)}),
  },
};
