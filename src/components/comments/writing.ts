import type {RequestEnd} from '#/store/requestEnds';
import type {CommentItem} from '#/types/comments';

/** A text, and how much of its beginning is on its way to the server. */
type Typed = {text: string; sent: number};

/** What the field holds: the new comment, and over it the text of the comment under edit, unless that waits. */
export type Writing = {draft: Typed; edit: (Typed & {id: number}) | null; isEditWaiting: boolean};

const nothing: Typed = {text: '', sent: 0};
export const emptyWriting: Writing = {draft: nothing, edit: null, isEditWaiting: false};

export const textIn = ({draft, edit, isEditWaiting}: Writing) => (edit && !isEditWaiting ? edit : draft).text;

/** Whether the field holds the text of the comment under edit. */
export const isEditIn = ({edit, isEditWaiting}: Writing) => edit !== null && !isEditWaiting;

/** What the user would miss: his new comment, and the comment under edit if he has changed it. */
export function unsentIn({draft, edit}: Writing, edited: CommentItem | null) {
  const isChanged = edit && edit.text !== (edited?.content || edited?.text);
  return [
    {text: draft.text, isEdit: false},
    {text: isChanged ? edit.text : '', isEdit: true},
  ].filter(({text}) => text);
}

const change = (writing: Writing, next: (typed: Typed) => Typed): Writing => {
  const {draft, edit, isEditWaiting} = writing;
  return edit && !isEditWaiting
    ? {...writing, edit: {...edit, ...next(edit)}}
    : {...writing, draft: next(draft)};
};

/** The text of a comment takes the field while it is under edit; the draft waits below it, or else the edit waits. */
export function withEdited(writing: Writing, comment: CommentItem | null, isEditWaiting = false): Writing {
  const {draft, edit} = writing;
  if (edit?.id === comment?.id)
    return writing.isEditWaiting === isEditWaiting ? writing : {...writing, isEditWaiting};
  const begun = comment && {id: comment.id, text: comment.content || comment.text || '', sent: 0};
  return {draft, edit: begun, isEditWaiting};
}

/**
 * A text that was refused after its writer had left comes back, as the edit that it was or above what is typed now. He may
 * have typed it again meanwhile.
 */
export function withReturned(writing: Writing, text: string, editedId?: number): Writing {
  if (editedId !== undefined) return {...writing, edit: {id: editedId, text, sent: 0}, isEditWaiting: false};
  const typed = writing.draft.text;
  const joined = typed.includes(text) ? typed : [text, typed].filter(Boolean).join('\n');
  return {...writing, draft: {text: joined, sent: 0}};
}

/** The comment under edit is gone: what was changed in it goes on as a new comment. */
export function withoutComment(writing: Writing, {content, text}: CommentItem): Writing {
  const {edit} = writing;
  const left = {...writing, edit: null, isEditWaiting: false};
  return edit && edit.text !== (content || text) ? withReturned(left, edit.text) : left;
}

/** What was sent and then changed by hand counts as typed anew. */
export const withText = (writing: Writing, text: string) =>
  change(writing, typed => ({
    text,
    sent: text.startsWith(typed.text.slice(0, typed.sent)) ? typed.sent : 0,
  }));

export const withSent = (writing: Writing) => change(writing, ({text}) => ({text, sent: text.length}));

/** The end of the request that was sent for the comment under edit with this id, or for the draft. */
export function withEnd(writing: Writing, id: number | undefined, end: RequestEnd): Writing {
  const {draft, edit} = writing;
  const rest = ({text, sent}: Typed) => (end === 'accepted' ? text.slice(sent) : text);
  if (id === undefined) return {...writing, draft: {text: rest(draft), sent: 0}};
  if (edit?.id !== id) return writing;
  if (end !== 'accepted') return {...writing, edit: {...edit, sent: 0}};
  // The edit is over: what was typed after it was sent goes on in the draft.
  const text = [draft.text, rest(edit)].filter(Boolean).join('\n');
  return {...writing, draft: {...draft, text}, edit: {...edit, ...nothing}};
}
