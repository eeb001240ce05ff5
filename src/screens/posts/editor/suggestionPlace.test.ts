/*
 * Checks where the card with suggestions goes, for a card 100 high: 260 + 4 + 100 exceeds 300, so
 * it moves up to 210 - 4 - 100 = 106.
 */
import {topOfCard} from './suggestionPlace';

test.each([
  ['under its block', {top: 10, bottom: 60, room: 300}, 64],
  ['above it where the keyboard begins', {top: 210, bottom: 260, room: 300}, 106],
  ['over the beginning of a block that fills the place', {top: -500, bottom: 290, room: 300}, 0],
])('suggestions stand %s', (_, place, top) => expect(topOfCard(place, 100)).toBe(top));
