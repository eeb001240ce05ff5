/*
 * Runs the pure functions behind a comment field as chains of steps. A case starts from
 * `emptyWriting`, each step receives the `Writing` that the step before returned, and only the
 * text the field shows at the end is compared. The order of the steps is therefore what a case is
 * about. The small helpers fix the arguments, so that a case reads as a list of events.
 */
import type {CommentItem} from '#/types/comments';
import {
  emptyWriting,
  textIn,
  withEdited,
  withEnd,
  withoutComment,
  withReturned,
  withSent,
  withText,
  type Writing,
} from './writing';

const comment = {id: 7, content: 'Old text'} as CommentItem;

const type = (text: string) => (writing: Writing) => withText(writing, text);
const edit = (writing: Writing) => withEdited(writing, comment);
/**
 * The id is the same as that of the open edit, so only `isEditWaiting` turns: "New" typed into the
 * edit is still there when `edit` follows.
 */
const wait = (writing: Writing) => withEdited(writing, comment, true);
/**
 * Without an id the text joins the draft. With one it becomes an edit, but only while no other is
 * open.
 */
const giveBack = (text: string, id?: number) => (writing: Writing) => withReturned(writing, text, id);
const leave = (writing: Writing) => withEdited(writing, null);
const lose = (writing: Writing) => withoutComment(writing, comment);
const accept = (writing: Writing) => withEnd(writing, 'accepted');
const refuse = (writing: Writing) => withEnd(writing, 'refused');

type Step = (writing: Writing) => Writing;

// How `sent` decides: "One" sent makes it 3, "One, two" still begins with "One", so accepting cuts
// 3 characters and leaves ", two". After "No" the emptied field no longer begins with what was
// sent, `sent` falls to 0, and "Now" stays whole.
test.each<[string, Step[], string]>([
  ['what was accepted leaves', [type('One'), withSent, accept], ''],
  ['what was refused stays', [type('One'), withSent, refuse], 'One'],
  ['what was typed meanwhile stays', [type('One'), withSent, type('One, two'), accept], ', two'],
  ['so does all of a refused text', [type('One'), withSent, type('One, two'), refuse], 'One, two'],
  [
    'a text written anew meanwhile stays, also when it begins like the one that was sent',
    [type('No'), withSent, type(''), type('Now'), accept],
    'Now',
  ],
  ['an edit shows the text of its comment', [type('Draft'), edit], 'Old text'],
  ['a cancelled edit gives the draft back', [type('Draft'), edit, type('New'), leave], 'Draft'],
  [
    'a comment that is accepted during an edit leaves the draft only',
    [type('Draft'), withSent, edit, accept],
    'Old text',
  ],
  ['an answer has the field while an edit waits', [edit, type('New'), wait, type('Answer')], 'Answer'],
  ['which then goes on', [edit, type('New'), wait, type('Answer'), withSent, accept, edit], 'New'],
  ['a text that comes back stands above what is typed now', [type('Two'), giveBack('One')], 'One\nTwo'],
  ['unless it was typed again', [type('One\nTwo'), giveBack('One')], 'One\nTwo'],
  ['which a part of a line is not', [type('I took it'), giveBack('ok')], 'ok\nI took it'],
  ['an edit that comes back has its own text', [type('Draft'), giveBack('New', comment.id), edit], 'New'],
  ['unless another one has begun', [edit, type('Newer'), giveBack('New', 8), leave], 'New'],
  ['an edit whose comment is gone becomes a new one', [type('Draft'), edit, type('New'), lose], 'New\nDraft'],
  ['unless nothing was changed', [type('Draft'), edit, lose], 'Draft'],
  ['and then the draft is empty', [type('Draft'), withSent, edit, accept, leave], ''],
])('%s', (_, steps, text) => {
  expect(textIn(steps.reduce((writing, step) => step(writing), emptyWriting))).toBe(text);
});
