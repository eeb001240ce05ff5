/*
 * Checks how a repeated tap moves the main screen on, and how font scales are clamped, rounded and
 * named.
 */
import {mainScreenAfter, reportedFontSize, scaleAt} from './appearance';

test.each([
  ['Folio', 'News', 'Folio'],
  ['News', 'News', 'Coins'],
  ['Coins', 'Coins', 'News'],
  ['Selvar', 'Selvar', 'News'],
] as const)('a tap on %s while %s is chosen chooses %s', (tapped, current, next) =>
  expect(mainScreenAfter(tapped, current)).toBe(next),
);

// 0.18 of the way from 0.9 to 1.4 is 0.99, which rounds to 1.
test.each([
  [-0.2, 0.9, 'small 1'],
  [0.18, 1, 'medium'],
  [0.8, 1.3, 'large 3'],
  [1.5, 1.4, 'large 4'],
])('the slider at %p gives the scale %p, reported as "%s"', (place, scale, report) => {
  expect(scaleAt(place)).toBe(scale);
  expect(reportedFontSize(scale)).toBe(report);
});
