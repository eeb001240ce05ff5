/*
 * Checks which actions a comment offers to the user with id 1, and at which age of one's own
 * comment each of them is switched off.
 */
import type {CommentItem} from '#/types/comments';
import {commentActions} from './commentActions';

/**
 * In seconds, like a comment's `date`; the clock takes milliseconds, hence the factor 1000. It
 * stands still so that 899 and 900 seconds fall exactly on either side of a limit.
 */
const NOW = 1_790_000_000;
beforeEach(() => void jest.useFakeTimers({now: NOW * 1000}));
afterEach(() => void jest.useRealTimers());

test.each([
  ['somebody else’s comment', 2, 0, {report: true}],
  ['somebody else’s old comment', 2, 90_000, {report: true}],
  ['one’s own new comment', 1, 0, {edit: true, delete: true}],
  ['one’s own comment after 899 seconds', 1, 899, {edit: true, delete: true}],
  ['one’s own comment after a quarter of an hour', 1, 900, {edit: true, delete: false}],
  ['one’s own comment after 3599 seconds', 1, 3599, {edit: true, delete: false}],
  ['one’s own comment after an hour', 1, 3600, {edit: false, delete: false}],
])('%s', (_, authorId, age, expected) => {
  const comment = {id: 5, date: NOW - age, author: {id: authorId, nickname: 'Ada'}} as CommentItem;
  const offered = commentActions(comment, 1).map(({action, isEnabled}) => [action, isEnabled]);
  expect(Object.fromEntries(offered)).toEqual(expected);
});
