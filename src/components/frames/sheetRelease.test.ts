/*
 * Checks that a sheet leaves only if it was moved down and is let go at more than 500 downward.
 */
import {isFlickedAway} from './sheetRelease';

test.each([
  ['a quick short flick', {moved: 20, speed: 900}, true],
  ['a slow long drag', {moved: 300, speed: 200}, false],
  ['a drag that is flicked back up', {moved: 120, speed: -900}, false],
  ['an upward movement that ends downward', {moved: -10, speed: 900}, false],
])('%s', (_, release, isGone) => expect(isFlickedAway(release)).toBe(isGone));
