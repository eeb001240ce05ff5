/*
 * Holds each limit of fitsPost from both sides: 650 by 400 at 1,048,576 bytes passes, one less or
 * more fails.
 */
import {fitsPost} from './fitsPost';

test.each([
  ['the smallest and heaviest', 650, 400, 1_048_576, true],
  ['one byte too heavy', 650, 400, 1_048_577, false],
  ['too narrow', 649, 400, 1000, false],
  ['too low', 650, 399, 1000, false],
  ['a huge drawing', 9000, 9000, 1000, true],
])('a picture that is %s', (_, width, height, size, fits) =>
  expect(fitsPost({width, height, size})).toBe(fits),
);
