/*
 * Checks the layout helpers with plain numbers for screens, insets and fonts, so no device or
 * rendered view is needed. The two sample devices are spread into the rows, and each row changes
 * just the measures that matter to it.
 */
import {
  calc16to9dimensions,
  getBottomInset,
  getFinalFontSize,
  getFontScale,
  getFontSizeTranslation,
  getNavBarBottomInset,
  getNewsListStyles,
  getTrueScreenHeight,
} from './layout';

const phone = {width: 360, height: 780, statusBarHeight: 24, navigationBarHeight: 48};
const android = {...phone, platform: 'android'} as const;
const iphone = {...phone, platform: 'ios', navigationBarHeight: 0} as const;

// The second row reports 0 twice and still expects 48 on Android, while a larger inset such as 63
// wins.
test.each([
  ['an Android bar that the window does not report', {...android, bottomInset: 24}, 48],
  ['an Android bar that nothing reports', {...android, bottomInset: 0, navigationBarHeight: 0}, 48],
  ['a high Android bar', {...android, bottomInset: 63}, 63],
  ['the home indicator of an iPhone', {...iphone, bottomInset: 34}, 34],
  ['an iPhone with a button', iphone, 0],
])('%s takes its room', (_, screen, inset) => expect(getNavBarBottomInset(screen)).toBe(inset));

// The iPhone keeps its window height of 780 whatever the frame says. Android takes the frame less
// the inset, 800 - 48 = 752, or without a frame adds the status bar: 780 + 24 = 804.
test.each([
  ['an iPhone', {...iphone, frameHeight: 844}, 780],
  ['Android', {...android, frameHeight: 800, bottomInset: 48}, 752],
  ['Android without a measured frame', android, 804],
])('the whole height of %s', (_, screen, height) => expect(getTrueScreenHeight(screen)).toBe(height));

// An inset of 0 and a missing one differ on Android: the first expects 48, the second 0.
test.each([
  ['an iPhone', {...iphone, bottomInset: 34}, 34],
  ['Android where the window lies under the bar', {...android, bottomInset: 0}, 48],
  ['Android where it ends above the bar', {...android, bottomInset: 16}, 0],
  ['Android that reports nothing', android, 0],
])('views at the bottom edge of %s', (_, screen, inset) => expect(getBottomInset(screen)).toBe(inset));

test.each([
  [360, 720, 1],
  [320, 640, 1 + 40 / 360],
  [412, 915, 1.2],
])('texts on a screen of %d by %d', (width, height, scale) =>
  expect(getFontScale({width, height})).toBeCloseTo(scale, 10),
);

describe('a text of size 14', () => {
  // This screen has the scale 1.2: 14 becomes 16.8 and 18 becomes 21.6, expected as 16 and 21.
  // Under a limit of 15 the line height shrinks along, 18 * 15 / 14 = 19.3, expected as 19.
  const large = {width: 412, height: 915};
  const text = {fontSize: 14, userScale: 1};

  test.each([
    ['android', {lineHeight: 18}, [16, 21]],
    ['android', {lineHeight: 18, maxFontSize: 15}, [15, 19]],
    ['android', {}, [16, 16]],
    ['ios', {lineHeight: 18}, [16, 21]],
    ['ios', {}, [16, undefined]],
    ['ios', {maxFontSize: 15}, [15, undefined]],
  ] as const)('on %s with %j', (platform, style, [newFontSize, newLineHeight]) =>
    expect(getFinalFontSize({...text, ...style}, large, platform)).toEqual({newFontSize, newLineHeight}),
  );
});

test('each font size has its name', () => {
  // Mind the order: "larger" is the name for 1.2 and "large" the one for 1.4.
  expect([0.9, 1, 1.2, 1.4].map(getFontSizeTranslation)).toEqual([
    'settings.fontSize.small',
    'settings.fontSize.medium',
    'settings.fontSize.larger',
    'settings.fontSize.large',
  ]);
});

test('pictures are 16:9, and news cards end at a height of 220', () => {
  expect(calc16to9dimensions({height: 90})).toEqual({width: 160, height: 90});
  expect(calc16to9dimensions({width: 320})).toEqual({width: 320, height: 180});
  // With neither side given, the result is the number 0 and no object.
  expect(calc16to9dimensions({})).toBe(0);
  expect(getNewsListStyles({width: 360}).largeCardHeight).toBe(185);
  expect(getNewsListStyles({width: 600}).largeCardHeight).toBe(220);
});
