import {AppConstants} from '#/constants/AppConstants';
import {getPlatform, screenMetrics, windowSize} from '#/platform/device/device';
import type {TextKey} from '#/translations';

// Every function measures the device when it is called; tests hand in a device of their own.

const ANDROID_BAR_HEIGHT = 48;
const MAX_FONT_SCALE = 1.2;
const WIDE = 16 / 9;

type Window = {width: number; height: number};

/** The room that the system's bottom bar takes. */
export function getNavBarBottomInset(
  {platform, bottomInset = 0, navigationBarHeight} = screenMetrics(),
): number {
  const isMeasured = platform === 'ios' || bottomInset >= ANDROID_BAR_HEIGHT;
  return isMeasured ? bottomInset : navigationBarHeight || ANDROID_BAR_HEIGHT;
}

export function getTrueScreenHeight(screen = screenMetrics()): number {
  const {platform, height, frameHeight = 0, statusBarHeight} = screen;
  if (platform === 'ios') return height;
  const withoutBar = frameHeight - getNavBarBottomInset(screen);
  return withoutBar > 0 ? withoutBar : height + statusBarHeight;
}

/** The bottom padding of views that are anchored at the bottom edge. */
export function getBottomInset({platform, bottomInset, navigationBarHeight} = screenMetrics()): number {
  if (platform === 'ios') return bottomInset ?? 0;
  return bottomInset === 0 ? navigationBarHeight : 0;
}

export const getDefaultScreenTopPadding = () => screenMetrics().statusBarHeight + AppConstants.headerHeight;
export const getScreenWidth = () => windowSize().width;
export const getKeyboardVOffset = () => 0;
export const getDeprecatedStatusBarHeight = () => 0;

/** How much larger texts are drawn on screens that differ from 360 by 720. */
export function getFontScale({width, height}: Window = windowSize()): number {
  const widthFactor = 1 + Math.abs(width - 360) / 360;
  const heightFactor = 1 + Math.abs(height - 720) / 720;
  return Math.min(Math.max(widthFactor, heightFactor), MAX_FONT_SCALE);
}

type FontSize = {fontSize: number; userScale: number; lineHeight?: number; maxFontSize?: number};

/** The size of a text on this screen with the user's font size; iOS chooses a line height that isn't given. */
export function getFinalFontSize(
  {fontSize, userScale, lineHeight, maxFontSize}: FontSize,
  window: Window = windowSize(),
  platform = getPlatform(),
): {newFontSize: number; newLineHeight?: number} {
  const scale = userScale * getFontScale(window);
  let newFontSize = Math.floor(fontSize * scale);
  let newLineHeight = lineHeight ? Math.floor(lineHeight * scale) : newFontSize;
  if (maxFontSize && newFontSize > maxFontSize) {
    newFontSize = maxFontSize;
    newLineHeight = maxFontSize + Math.abs((lineHeight || maxFontSize) - fontSize);
  }
  return {newFontSize, newLineHeight: lineHeight || platform === 'android' ? newLineHeight : undefined};
}

/** The name of the user's font size. */
export function getFontSizeTranslation(userScale: number): TextKey {
  if (userScale < 1) return 'settings.fontSize.small';
  if (userScale === 1) return 'settings.fontSize.medium';
  return userScale <= 1.2 ? 'settings.fontSize.larger' : 'settings.fontSize.large';
}

/** The other side of a 16:9 picture. */
export function calc16to9dimensions({width, height}: {width?: number; height?: number}) {
  if (width) return {width, height: Math.round(width / WIDE)};
  if (height) return {width: Math.round(height * WIDE), height};
  return 0;
}

/** The sizes of news cards. */
export const getNewsListStyles = ({width}: {width: number} = windowSize()) => ({
  regularCardImageWidth: 96,
  regularCardImageHeight: 80,
  largeCardHeight: Math.min(Math.round((width - 32) / WIDE), 220),
});
