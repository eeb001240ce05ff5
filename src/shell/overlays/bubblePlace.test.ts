/*
 * Pins down the geometry of `bubblePlace`: the side of the target, the limits at the screen's
 * edges, mirroring and the triangle's offset.
 */
import {bubblePlace, type TooltipBubble} from './bubblePlace';

/** The bubble is 270 wide. */
const screen = {width: 390, height: 800, isRTL: false};
const arabic = {...screen, isRTL: true};

// For `rating` at 150 the tip is 156, so the bubble starts at 156 + 30 - 135 = 51 and the triangle
// ends at 51 + 270 - 156 - 8 = 157. A target at 540 is 390 + 150 and must give the same place.
test.each<[string, TooltipBubble['subtype'], number, typeof screen, object, number]>([
  ['above a banned user’s lock', 'banned', 344, screen, {bottom: 305, start: 110}, 18],
  ['below a locked field', 'feedback', 344, screen, {top: 520, start: 114}, 30],
  ['around the activity bars', 'rating', 150, screen, {top: 508, start: 51}, 157],
  ['around them on the second page of a pager', 'rating', 540, screen, {top: 508, start: 51}, 157],
  ['around them in Arabic', 'rating', 220, arabic, {top: 508, start: 59}, 157],
  ['within the screen for bars at its edge', 'rating', 20, screen, {top: 508, start: 10}, 246],
  ['around a reaction', 'user_top_reaction', 100, screen, {top: 514, start: 10}, 158],
  ['at the edge for want of room', 'user_top_reaction', 150, screen, {top: 514, start: 110}, 208],
  ['around it in Arabic, where there is room', 'user_top_reaction', 220, arabic, {top: 514, start: 55}, 157],
  ['at the edge in Arabic', 'user_top_reaction', 100, arabic, {top: 514, start: 110}, 92],
])('a bubble lies %s', (_, subtype, pageX, layer, bubble, end) => {
  const position = {width: 20, height: 20, pageX, pageY: 500};
  const place = bubblePlace({subtype, position, text: 'Why'}, layer);
  expect(place).toMatchObject({bubble, triangle: {end}});
});

// With a height of 90, `rating` at 750 would reach 758 + 90 = 848, past 800, and goes above.
// `banned` prefers that side, but at 60 has only 55 to spare.
test.each<[TooltipBubble['subtype'], number, boolean]>([
  ['rating', 600, false],
  ['rating', 750, true],
  ['banned', 750, true],
  ['banned', 60, false],
])(
  'a bubble about "%s" at %d changes the side where it would leave the screen',
  (subtype, pageY, isAbove) => {
    const position = {width: 20, height: 20, pageX: 100, pageY};
    expect(bubblePlace({subtype, position, text: 'Why'}, screen, 90).isAbove).toBe(isAbove);
  },
);
