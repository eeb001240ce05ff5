import {getStatusBarHeight} from '#/platform/device';
import {showMessage} from '#/platform/messages';

export type UserMessage = {
  type: 'success' | 'danger' | 'warning' | 'neutral';
  /** Already translated. */
  message: string;
  autoHide?: boolean;
  /** Milliseconds. */
  duration?: number;
  animated?: boolean;
  /** Replaces the default whole. */
  position?: {top?: number; bottom?: number; left?: number; right?: number};
};

/** Shows a short message strip, by default just below the status bar. */
export function informUser({
  type,
  message,
  autoHide = true,
  duration = 2000,
  animated = true,
  position = {top: getStatusBarHeight() + 8, right: 16, left: 16},
}: UserMessage) {
  showMessage({type, message, autoHide, duration, animated, position});
}
