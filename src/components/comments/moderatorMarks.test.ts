/*
 * Checks how typed text becomes a mark, and how the marks are merged into what is sent.
 */
import {markIn, markingRequest} from './moderatorMarks';

test.each([
  ['07', 7],
  ['', 0],
  ['-3', 0],
  ['12.5', 12],
])('a moderator who types "%s" sets %i', (typed, mark) => expect(markIn(typed)).toBe(mark));

const shown = {commentId: 5, codes: ['like', 'love', 'wow'], counts: {like: 4}, known: {like: 1, love: 2}};

// Setting wow to 3 keeps the known marks for like and love. The counts cover each offered code, so
// love, which had none, is sent as 0.
test.each([
  ['nothing was touched', null, null],
  ['one was set', {wow: 3}, {marks: {like: 1, love: 2, wow: 3}, counts: {like: 4, love: 0, wow: 3}}],
  ['one was taken to 0', {like: 0}, {marks: {like: 0, love: 2}, counts: {like: 0, love: 0, wow: 0}}],
])('what is sent when %s', (_, marks, expected) => {
  const sent = expected && {commentId: 5, modReactions: expected.marks, reactionsCount: expected.counts};
  expect(markingRequest({...shown, marks})).toEqual(sent);
});
