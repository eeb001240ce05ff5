import {getStatusBarHeight} from '#/platform/device/device';
import {showMessage, type Message} from '#/platform/exchange/messages';

export type UserMessage = Pick<Message, 'type' | 'message'> & Partial<Message>;

const belowStatusBar = () => {
  const height = getStatusBarHeight();
  return {top: height ? height + 8 : 50, right: 16, left: 16};
};

/** Shows a short message strip, by default just below the status bar. */
export function informUser({
  autoHide = true,
  duration = 2000,
  animated = true,
  position = belowStatusBar(),
  ...message
}: UserMessage) {
  showMessage({...message, autoHide, duration, animated, position});
}
