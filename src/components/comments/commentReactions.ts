import {sendReaction} from '#/components/reactions/ownReaction';
import type {ReactionTarget} from '#/components/reactions/reactionTargets';
import {reportReaction} from '#/components/reactions/reportReaction';
import {selectors} from '#/store/selectors';
import type {RootState} from '#/store/store';
import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';
import type {Commented} from './commented';

/** The comment of an article, or with `selvar` of a post. */
export type ReactedComment = {comment: CommentItem; newsData: Commented; selvar: boolean};

const DAY = 86_400;

export const reactionTargetOf = ({comment, selvar}: Pick<ReactedComment, 'comment' | 'selvar'>) =>
  ({kind: selvar ? 'postComment' : 'comment', id: comment.id}) satisfies ReactionTarget;

/** People react to a comment on its first day. */
export const isOldToReact = ({date}: CommentItem) => date + DAY <= utils.currentSeconds();

export const isOwnComment = ({author}: CommentItem) => author.id === utils.getUserId();

/** Moderators set the counts of an article's comments; below posts they react like everybody. */
export const moderates = (state: RootState, selvar: boolean) => !selvar && selectors.isModerator(state);

/** Gives the reaction, or takes it back. */
export function reactToComment(reacted: ReactedComment, code: string, isTakenBack: boolean) {
  const {newsData, selvar} = reacted;
  sendReaction(reactionTargetOf(reacted), code, isTakenBack);
  const screen = selvar ? 'Selvar Post' : 'Post Comments';
  reportReaction({code, to: 'Comment', screen, newsData, selvar});
}
