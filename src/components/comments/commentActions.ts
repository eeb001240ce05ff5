import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';

export type CommentAction = 'report' | 'edit' | 'delete';

/** What a comment offers: others' can be reported, one's own changed and taken back for some time. */
export function commentActions(comment: CommentItem, ownId: number) {
  if (comment.author.id !== ownId) return [{action: 'report', isEnabled: true}] as const;
  const {canEdit, canDelete} = utils.canEditComment(comment);
  return [
    {action: 'edit', isEnabled: canEdit},
    {action: 'delete', isEnabled: canDelete},
  ] as const;
}
