/*
 * Checks that moving one user's reaction lowers the old count and raises the new one, starting
 * from 0 where there is none. A count that is 0 or absent is not lowered, so it can't become
 * negative.
 */
import {movedReaction} from './reactionCounts';

test.each([
  ['a first reaction', {like: 3}, null, 'fire', {like: 3, fire: 1}],
  ['another reaction', {like: 3, fire: 1}, 'like', 'fire', {like: 2, fire: 2}],
  ['a reaction taken back', {like: 1}, 'like', null, {like: 0}],
  ['taken back where the server counted none', {like: 0}, 'like', null, {like: 0}],
  ['another reaction where the old one was not counted', {}, 'like', 'fire', {fire: 1}],
  ['the same reaction again', {like: 1}, 'like', 'like', {like: 1}],
  ['without any counts', undefined, undefined, 'like', {like: 1}],
])('%s', (_, counts, from, to, expected) => {
  expect(movedReaction(counts, from, to)).toEqual(expected);
});
