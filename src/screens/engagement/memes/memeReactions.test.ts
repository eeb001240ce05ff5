/*
 * Tables of cases for what a tap asks for and which number is shown.
 */
import type {MemeReaction} from '#/types/memes';
import {countShown, reactionAsked, type OwnReaction} from './memeReactions';

test.each<[MemeReaction, OwnReaction, string]>([
  ['like', null, 'like'],
  ['like', 'dislike', 'like'],
  ['dislike', 'dislike', 'reset'],
])('a tap on %s, the own reaction being %s, asks for %s', (tapped, own, expected) =>
  expect(reactionAsked(tapped, own)).toBe(expected),
);

// An own reaction sets a floor of 1 and isn't added to the server's number: 4 stays 4, while 0 or
// a missing count becomes 1.
test.each<[number | undefined, OwnReaction, number]>([
  [4, 'like', 4],
  [0, 'like', 1],
  [undefined, 'like', 1],
  [0, 'dislike', 0],
  [undefined, null, 0],
])('%s likes are shown to somebody with the reaction %s as %s', (like, own, expected) =>
  expect(countShown('like', like === undefined ? undefined : {like, dislike: 0}, own)).toBe(expected),
);
