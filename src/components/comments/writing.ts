import type {RequestEnd} from '#/store/core/requestEnds';
import type {CommentItem} from '#/types/comments';

/** The new comment, and how much of its beginning is on its way to the server. */
type Draft = {text: string; sent: number};

/** What the field holds: the new comment, and over it the text of the comment under edit, unless that waits. */
export type Writing = {draft: Draft; edit: {id: number; text: string} | null; isEditWaiting: boolean};

export const emptyWriting: Writing = {draft: {text: '', sent: 0}, edit: null, isEditWaiting: false};

export const textIn = ({draft, edit, isEditWaiting}: Writing) => (edit && !isEditWaiting ? edit : draft).text;

/** Whether the field holds the text of the comment under edit. */
export const isEditIn = ({edit, isEditWaiting}: Writing) => edit !== null && !isEditWaiting;

/** What is written of a new comment beside what is on its way. */
export const draftIn = ({draft}: Writing) => draft.text.slice(draft.sent);

/** What the user would miss: his new comment, and the comment under edit if he has changed it. */
export function unsentIn({draft, edit}: Writing, edited: CommentItem | null) {
  const isChanged = edit && edit.text !== (edited?.content || edited?.text);
  return [
    {text: draft.text, isEdit: false},
    {text: isChanged ? edit.text : '', isEdit: true},
  ].filter(({text}) => text);
}

/** The text of a comment takes the field while it is under edit; the draft waits below it, or else the edit waits. */
export function withEdited(writing: Writing, comment: CommentItem | null, isEditWaiting = false): Writing {
  const {draft, edit} = writing;
  if (edit?.id === comment?.id)
    return writing.isEditWaiting === isEditWaiting ? writing : {...writing, isEditWaiting};
  const begun = comment && {id: comment.id, text: comment.content || comment.text || ''};
  return {draft, edit: begun, isEditWaiting};
}

/**
 * A text that was refused after it had left the field comes back: as the edit that it was, unless another one has begun,
 * or above what is typed now. Its lines may have been typed again meanwhile.
 */
export function withReturned(writing: Writing, text: string, editedId?: number): Writing {
  if (editedId !== undefined && !writing.edit)
    return {...writing, edit: {id: editedId, text}, isEditWaiting: false};
  const typed = writing.draft.text;
  const joined = `\n${typed}\n`.includes(`\n${text}\n`) ? typed : [text, typed].filter(Boolean).join('\n');
  return {...writing, draft: {text: joined, sent: 0}};
}

/** The comment under edit is gone: what was changed in it goes on as a new comment. */
export function withoutComment(writing: Writing, {content, text}: CommentItem): Writing {
  const {edit} = writing;
  const left = {...writing, edit: null, isEditWaiting: false};
  return edit && edit.text !== (content || text) ? withReturned(left, edit.text) : left;
}

export function withText(writing: Writing, text: string): Writing {
  const {draft, edit, isEditWaiting} = writing;
  if (edit && !isEditWaiting) return {...writing, edit: {...edit, text}};
  // What was sent and then changed by hand counts as typed anew.
  const sent = text.startsWith(draft.text.slice(0, draft.sent)) ? draft.sent : 0;
  return {...writing, draft: {text, sent}};
}

/** The new comment is on its way. */
export const withSent = (writing: Writing): Writing => {
  const {text} = writing.draft;
  return {...writing, draft: {text, sent: text.length}};
};

/** Its request has ended. What was typed meanwhile stays. */
export function withEnd(writing: Writing, end: RequestEnd): Writing {
  const {text, sent} = writing.draft;
  return {...writing, draft: {text: end === 'accepted' ? text.slice(sent) : text, sent: 0}};
}
