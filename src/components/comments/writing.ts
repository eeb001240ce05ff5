import type {RequestEnd} from '#/store/requestEnds';
import type {CommentItem} from '#/types/comments';

/** A text, and how much of its beginning is on its way to the server. */
type Typed = {text: string; sent: number};

/** What the field holds: the new comment, and over it the text of the comment under edit. */
export type Writing = {draft: Typed; edit: (Typed & {id: number}) | null};

const nothing: Typed = {text: '', sent: 0};
export const emptyWriting: Writing = {draft: nothing, edit: null};

export const textIn = ({draft, edit}: Writing) => (edit ?? draft).text;

const change = ({draft, edit}: Writing, next: (typed: Typed) => Typed): Writing =>
  edit ? {draft, edit: {...edit, ...next(edit)}} : {draft: next(draft), edit};

/** The text of a comment takes the field while it is under edit; the draft waits below it. */
export function withEdited(writing: Writing, comment: CommentItem | null): Writing {
  if (writing.edit?.id === comment?.id) return writing;
  const edit = comment && {id: comment.id, text: comment.content || comment.text || '', sent: 0};
  return {draft: writing.draft, edit};
}

/** What was sent and then changed by hand counts as typed anew. */
export const withText = (writing: Writing, text: string) =>
  change(writing, typed => ({
    text,
    sent: text.startsWith(typed.text.slice(0, typed.sent)) ? typed.sent : 0,
  }));

export const withSent = (writing: Writing) => change(writing, ({text}) => ({text, sent: text.length}));

/** The end of the request that was sent for the comment under edit with this id, or for the draft. */
export function withEnd({draft, edit}: Writing, id: number | undefined, end: RequestEnd): Writing {
  const rest = ({text, sent}: Typed) => (end === 'accepted' ? text.slice(sent) : text);
  if (id === undefined) return {draft: {text: rest(draft), sent: 0}, edit};
  if (edit?.id !== id) return {draft, edit};
  if (end !== 'accepted') return {draft, edit: {...edit, sent: 0}};
  // The edit is over: what was typed after it was sent goes on in the draft.
  const text = [draft.text, rest(edit)].filter(Boolean).join('\n');
  return {draft: {...draft, text}, edit: {...edit, ...nothing}};
}
