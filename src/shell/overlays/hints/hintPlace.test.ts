/*
 * Lays out hints on a screen 360 wide and checks that arrow and words keep to their target and
 * stay on the screen. Each case is placed twice, left to right and mirrored, and both must give
 * the same numbers, because places are counted from the edge where lines begin.
 */
import type {TooltipName} from '#/constants/tooltips';
import {ARROW, hintPlace} from './hintPlace';

const phone = {width: 360, top: 4, bottom: 660, isRTL: false};
const hole = (x: number, y: number, width: number, height: number) => ({x, y, width, height});

// The number is the height of the words. At y 20 they would need 48 above 16, past the layer's top
// of 4, so that hint goes below; at y 600 they would end at 654 + 48 = 702, past 660, so that one
// goes above.
test.each<[string, TooltipName, ReturnType<typeof hole>, number, boolean]>([
  ['over its target', 'LangChangeTooltip', hole(280, 300, 70, 50), 48, false],
  ['below it for want of room', 'LangChangeTooltip', hole(280, 20, 70, 50), 48, true],
  ['below its target', 'NewsReactionTooltip', hole(290, 400, 60, 50), 48, true],
  ['over it for want of room', 'NewsReactionTooltip', hole(290, 600, 60, 50), 48, false],
  ['below a wide target', 'MCFilterTooltip', hole(9, 110, 342, 50), 120, true],
  ['below a button, arrow first', 'FolioCreateTooltip', hole(80, 400, 200, 60), 72, true],
  ['below a target at the edge', 'CoinActionsTooltip', hole(300, 160, 50, 50), 72, true],
])('a hint stands %s, and on the screen', (_, name, target, height, isBelow) => {
  const {arrow, words} = hintPlace(name, target, phone, height);
  const [gap, reach] = isBelow
    ? [arrow.top - target.y - target.height, words.top - target.y - target.height]
    : [target.y - arrow.top - ARROW, target.y - words.top - height];
  expect(gap).toBe(4);
  // Only a lower bound: words beside the arrow end up 8 away, words under it 4 + 20 + 4 = 28.
  expect(reach).toBeGreaterThanOrEqual(4);
  expect(arrow.start).toBeGreaterThanOrEqual(target.x);
  expect(arrow.start + ARROW).toBeLessThanOrEqual(target.x + target.width);
  expect(words.width).toBeGreaterThan(80);
  expect(words.start).toBeGreaterThanOrEqual(8);
  expect(words.start + words.width).toBeLessThanOrEqual(phone.width - 8);
  expect(words.top + height).toBeLessThanOrEqual(phone.bottom);

  const mirrored = {...target, x: phone.width - target.x - target.width};
  const arabic = hintPlace(name, mirrored, {...phone, isRTL: true}, height);
  // `turn` is left out, since the scaleX of hints with words beside the arrow changes with the
  // direction.
  expect({arrow: arabic.arrow, words: arabic.words}).toEqual({arrow, words});
});
