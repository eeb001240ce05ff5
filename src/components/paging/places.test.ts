/*
 * Checks the plain arithmetic of paging with worked numbers: where a strip of tabs scrolls, which
 * page a released swipe reaches, and how an endless carousel counts over its ends.
 */
import {nearestTurn, placeOf} from './carouselPlaces';
import {pageAfterSwipe} from './pageAfterSwipe';
import {centredOffset, followingOffset} from './stripPlaces';

// Tabs of 100 in a strip of 300: their middles lie at 66, 174, 282, 390, 498; the strip is 564 wide.
const strip = {widths: [100, 100, 100, 100, 100], visible: 300};

// The offset is the tab's middle less half the window, kept within the strip: tab 2 gives 282 -
// 150 = 132, while tab 4 would give 348 and stops at 564 - 300 = 264.
test.each([
  ['the first tab leaves the strip at its start', strip, 0, 0],
  ['a tab stands in the middle', strip, 2, 132],
  ['the last one leaves it at its end', strip, 4, 264],
  ['later tabs needn’t be measured', {...strip, widths: [100, 100, 100, undefined, undefined]}, 2, 132],
  ['earlier ones must be', {...strip, widths: [100, undefined, 100, 100, 100]}, 2, undefined],
  ['a strip that fits never scrolls', {...strip, visible: 600}, 4, 0],
  ['no tab is active', strip, -1, undefined],
])('%s', (_, measured, index, offset) => {
  expect(centredOffset(measured, index)).toBe(offset);
});

// Near a page the strip rests at that page's offset, here 132 or 240. In between it goes in
// proportion: 132 + 0.55 * 108 = 191.4, rounded to 191.
test.each([
  [2.3, 132],
  [2.5, 186],
  [2.55, 191],
  [2.7, 240],
])('for the place %d between two pages, the strip scrolls to %d', (position, offset) => {
  expect(followingOffset(strip, position)).toBe(offset);
});

test.each([
  ['a short slow way goes back', 2.3, 100, 2],
  ['a long one goes on', 2.6, 100, 3],
  ['a flick turns the page', 2.1, 600, 3],
  ['also backwards', 1.9, -600, 1],
  ['a flick back takes a long way back', 2.7, -600, 2],
])('%s', (_, position, speed, page) => {
  expect(pageAfterSwipe(position, speed)).toBe(page);
});

// Places run from -2 up to but not including 2. For page 1 at 12.25, -11.25 wraps to 0.75, so the
// nearest turn is 13, which is page 1 again.
test.each([
  ['the next one', 1, 0, 1],
  ['the last one lies before the first', 3, 0, -1],
  ['after a round the first one follows again', 0, 3, 1],
  ['and after several', 1, 12.25, 0.75],
])('in an endless carousel of four: %s', (_, index, position, place) => {
  expect(placeOf(index, position, 4, true)).toBe(place);
  expect(nearestTurn(index, position, 4)).toBe(position + place);
});
