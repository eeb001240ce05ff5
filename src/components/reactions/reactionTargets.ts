import type {Action} from 'redux';
import {reactionRequestAction} from '#/store/slices/interactions';
import {selvarPostReactionRequestAction} from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {ReactionSummary} from '#/types/comments';

/** What people react to. Each kind counts its ids anew. */
export type ReactionTarget = {kind: 'article' | 'post'; id: number};

type Kind = {
  /** The user's own reaction. */
  own: (state: RootState, id: number) => string | null | undefined;
  /** How often each reaction was given, as far as the server has accepted it. */
  counts: (state: RootState, id: number) => ReactionSummary | undefined;
  commentCount: (state: RootState, id: number) => number | undefined;
  /** Gives the reaction, or takes it back. */
  request: (id: number, code: string, isTakenBack: boolean) => Action;
  /** Its name in analytics. */
  reported: string;
};

/** Everything that differs between the kinds of targets. */
export const reactionTargets: Record<ReactionTarget['kind'], Kind> = {
  article: {
    own: ({interactions}, id) => interactions.user_reactions[id],
    counts: ({interactions}, id) => interactions.reactions_by_article[id],
    commentCount: ({interactions}, id) => interactions.comments_by_article[id],
    request: (articleId, reaction_code, isTakenBack) =>
      reactionRequestAction({
        articleId,
        reaction_code,
        action_type: isTakenBack ? 'reaction_reset' : 'reaction',
      }),
    reported: 'Post',
  },
  post: {
    own: ({selvar}, id) => selvar.selvar_user_post_reactions[id],
    counts: ({selvar}, id) => selvar.selvar_reactions_by_post[id],
    commentCount: ({selvar}, id) => selvar.selvar_comments_count_by_post[id],
    request: (post_id, code, isTakenBack) =>
      selvarPostReactionRequestAction({post_id, code, action: isTakenBack ? -1 : 1}),
    reported: 'Selvar Post',
  },
};
