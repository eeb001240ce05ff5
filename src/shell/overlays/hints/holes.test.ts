/*
 * Checks holes for measured targets against the tooltip settings the app really uses, so a
 * correction changed there has to be changed here too.
 */
import {AppConstants} from '#/constants/AppConstants';
import type {TooltipName} from '#/constants/tooltips';
import {holeOf} from './holes';

type Numbers = [x: number, y: number, width: number, height: number];

// A negative addition shrinks the target about its middle before the margin is put around it: in
// the first row 40 wide at 300 becomes 30 at 305, then 50 at 295.
test.each<[TooltipName, Numbers, Numbers, number]>([
  ['NewsSrcTooltip', [300, 40, 40, 60], [295, 45, 50, 50], 16],
  ['FolioCoinDragTooltip', [16, 200, 25, 40], [6, 190, 45, 60], 12],
  ['FolioCoinActionsTooltip', [16, 200, 358, 90], [8.5, 192.5, 373, 105], 16],
  ['NewsReactionTooltip', [300, 500, 50, 30], [300, 495, 60, 40], 18],
  ['LangChangeTooltip', [310, 300, 48, 20], [300, 285.5, 68, 49], 16],
  ['MCFilterTooltip', [16, 110, 420, 32], [9, 103, 434, 46], 16],
])('the hole of %s', (name, [pageX, pageY, width, height], hole, borderRadius) => {
  const target = {x: 0, y: 0, pageX, pageY, width, height};
  const {x, y, ...size} = holeOf(target, AppConstants.appTooltips[name], false);
  expect([x, y, size.width, size.height]).toEqual(hole);
  expect(size.borderRadius).toBe(borderRadius);
});

test('corrections to the side are mirrored with the layout', () => {
  const target = {x: 0, y: 0, pageX: 40, pageY: 500, width: 50, height: 30};
  // 40 + 5 for the narrowing, - 5 for the mirrored correction, - 10 for the margin; unmirrored it
  // would be 40.
  expect(holeOf(target, AppConstants.appTooltips.NewsReactionTooltip, true).x).toBe(30);
});
