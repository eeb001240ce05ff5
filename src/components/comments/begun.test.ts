/*
 * Runs short sequences of user actions through the transitions between answering and editing. Each
 * row starts from nothingBegun, applies its steps from left to right, and compares only the state
 * that results.
 */
import type {CommentItem} from '#/types/comments';
import {
  nothingBegun,
  withAnswer,
  withEdit,
  withEditBack,
  withoutAnswer,
  withoutEdit,
  type Begun,
} from './begun';

/**
 * Bare ids are enough, as the transitions compare comments by id and otherwise just pass them on.
 */
const [first, second] = [{id: 1}, {id: 2}] as CommentItem[];
const answer = (comment: CommentItem) => (begun: Begun) => withAnswer(begun, comment);
const edit = (comment: CommentItem) => (begun: Begun) => withEdit(begun, comment);
const refuseEdit = (isWriting: boolean) => (begun: Begun) => withEditBack(begun, first, isWriting);
const send = (writesOn: boolean) => (begun: Begun) => withoutAnswer(begun, writesOn);

// After the steps come the answered id, the edited id and whether the edit has the field. In the
// third row the edit gives null, 1, true; the answer makes it 2, 1, false; sending that leaves
// null, 1, true.
test.each([
  ['a second tap takes an answer back', [answer(first), answer(first)], null, null, false],
  ['an edit waits while another comment is answered', [edit(first), answer(second)], 2, 1, false],
  ['and goes on afterwards', [edit(first), answer(second), send(false)], null, 1, true],
  ['an answer waits during an edit', [answer(second), edit(first)], 2, 1, true],
  ['a tap on its comment turns back to it', [answer(second), edit(first), answer(second)], 2, 1, false],
  ['it goes on after the edit', [answer(second), edit(first), withoutEdit], 2, null, false],
  ['a refused edit comes back', [refuseEdit(false)], null, 1, true],
  ['but waits while a comment is written', [refuseEdit(true)], null, 1, false],
  ['or another one answered', [answer(second), refuseEdit(false)], 2, 1, false],
  ['until that is sent', [refuseEdit(true), send(false)], null, 1, true],
  ['and nothing more is written', [refuseEdit(true), send(true)], null, 1, false],
  ['an edit that has the field keeps it', [edit(first), send(true)], null, 1, true],
])('%s', (_, steps, answered, edited, isEditing) => {
  const begun = steps.reduce((now, step) => step(now), nothingBegun);
  expect([begun.answered?.id ?? null, begun.edited?.id ?? null, begun.isEditing]).toEqual([
    answered,
    edited,
    isEditing,
  ]);
});
