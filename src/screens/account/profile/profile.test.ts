/*
 * Pins down the rules behind the trust buttons and the reaction row, as plain functions without
 * rendering.
 */
import type {Trust} from '#/types/comments';
import {iconSide, receivedReactions} from './receivedReactions';
import {afterPress} from './trust';

test.each<[Trust, 0 | 1, Trust, string]>([
  [-1, 1, 1, 'Grant trust'],
  [-1, 0, 0, 'Grant untrust'],
  [1, 1, -1, 'Revoke trust'],
  [0, 0, -1, 'Revoke untrust'],
])('with the mark %p a press on %p makes it %p', (current, pressed, trust, Action) => {
  expect(afterPress(current, pressed)).toEqual({trust, Action});
});

// "gone" is no known kind and "like" has no count, so both drop out; wow and fire tie at 3 and
// keep their order.
test('received reactions stand by their count, and then in the order of the kinds', () => {
  const kinds = ['like', 'wow', 'sad', 'fire'].map(code => ({code}));
  const shown = receivedReactions(kinds, {wow: 3, sad: 300, fire: 3, gone: 9});
  expect(shown.map(({kind, count}) => `${kind.code} ${count}`)).toEqual(['sad 300', 'wow 3', 'fire 3']);
});

// The pairs sit on both sides of each step: the size changes at 101 and at 300.
test.each([
  [100, 21],
  [101, 30],
  [299, 30],
  [300, 36],
])('the icon of %p reactions is %p wide', (count, side) => {
  expect(iconSide(count)).toBe(side);
});
