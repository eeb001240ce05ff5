import {getPlatform} from '#/platform/device/device';
import {setStatusBarGround} from '#/platform/drawing/statusBarGround';
import {hex2rgba} from '#/theme/theme';

/** Darkens the status bar, or clears it again; only Android's has a background. */
export function statusbarDark(on = false, percent = 50, color = '#000') {
  if (getPlatform() === 'android') setStatusBarGround(on ? hex2rgba(color, percent) : null);
}
