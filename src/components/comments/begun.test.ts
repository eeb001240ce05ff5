import type {CommentItem} from '#/types/comments';
import {nothingBegun, withAnswer, withEdit, withoutAnswer, withoutEdit, type Begun} from './begun';

const [first, second] = [{id: 1}, {id: 2}] as CommentItem[];
const answer = (comment: CommentItem) => (begun: Begun) => withAnswer(begun, comment);
const edit = (comment: CommentItem) => (begun: Begun) => withEdit(begun, comment);

test.each([
  ['a second tap takes an answer back', [answer(first), answer(first)], null, null, false],
  ['an edit waits while another comment is answered', [edit(first), answer(second)], 2, 1, false],
  ['and goes on afterwards', [edit(first), answer(second), withoutAnswer], null, 1, true],
  ['an answer waits during an edit', [answer(second), edit(first)], 2, 1, true],
  ['a tap on its comment turns back to it', [answer(second), edit(first), answer(second)], 2, 1, false],
  ['it goes on after the edit', [answer(second), edit(first), withoutEdit], 2, null, false],
])('%s', (_, steps, answered, edited, isEditing) => {
  const begun = steps.reduce((now, step) => step(now), nothingBegun);
  expect([begun.answered?.id ?? null, begun.edited?.id ?? null, begun.isEditing]).toEqual([
    answered,
    edited,
    isEditing,
  ]);
});
