/*
 * Checks where the arc ends and which way round it goes.
 */
import {sector} from './sector';

// 359 degrees are held at 355, so the arc ends short of the top.
test.each([
  [90, '0 0 1 2.0000 1.0000'],
  [270, '0 1 1 0.0000 1.0000'],
  // Not yet whole.
  [359, '0 1 1 0.9128 0.0038'],
])('a sector of %d degrees goes from the top on, clockwise', (degrees, arc) =>
  expect(sector(degrees)).toContain(`M1 1L1 0A1 1 ${arc}Z`),
);
