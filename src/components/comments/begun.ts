import type {CommentItem} from '#/types/comments';

/** What the user has begun: an answer, an edit, or both. One of them has the field and the other one waits. */
export type Begun = {answered: CommentItem | null; edited: CommentItem | null; isEditing: boolean};

export const nothingBegun: Begun = {answered: null, edited: null, isEditing: false};

/** A second tap on the same comment takes the answer back. */
export const withAnswer = (begun: Begun, comment: CommentItem | null, isWriting = false): Begun =>
  begun.answered && begun.answered.id === comment?.id && !begun.isEditing
    ? withoutAnswer(begun, isWriting)
    : {...begun, answered: comment, isEditing: false};

export const withEdit = (begun: Begun, edited: CommentItem): Begun => ({...begun, edited, isEditing: true});

/** An edit that was refused comes back. While something else is being written, it waits. */
export const withEditBack = (begun: Begun, edited: CommentItem, isWriting: boolean): Begun =>
  begun.edited ? begun : {...begun, edited, isEditing: !begun.answered && !isWriting};

/** An edit that has waited goes on, unless the user already writes something else. */
export const withoutAnswer = ({edited, isEditing}: Begun, isWriting = false): Begun => ({
  answered: null,
  edited,
  isEditing: isEditing || (edited !== null && !isWriting),
});

export const withoutEdit = ({answered}: Begun): Begun => ({answered, edited: null, isEditing: false});
