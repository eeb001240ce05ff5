import {bubblePlace, type TooltipBubble} from './bubblePlace';

/** The bubble is 270 wide. */
const screen = {width: 390, height: 800, isRTL: false};
const arabic = {...screen, isRTL: true};

test.each<[string, TooltipBubble['subtype'], number, typeof screen, object, object]>([
  ['above a banned user’s lock', 'banned', 344, screen, {bottom: 105, end: 10}, {end: 18}],
  ['below a locked field', 'feedback', 344, screen, {top: 720, end: 6}, {end: 30}],
  ['around the activity bars', 'rating', 150, screen, {top: 708, start: 51}, {end: 30}],
  ['around them in Arabic', 'rating', 220, arabic, {top: 708, start: 59}, {end: 30}],
  ['around a reaction', 'user_top_reaction', 100, screen, {top: 714, start: 9}, {end: 30}],
  ['at the edge for want of room', 'user_top_reaction', 150, screen, {top: 714, end: 10}, {end: 208}],
  ['the same in Arabic', 'user_top_reaction', 220, arabic, {top: 714, end: 10}, {end: 212}],
])('a bubble lies %s', (_, subtype, pageX, layer, bubble, triangle) => {
  const position = {width: 20, height: 20, pageX, pageY: 700};
  const place = bubblePlace({subtype, position, text: 'Why'}, layer);
  expect(place).toMatchObject({bubble, triangle});
});
