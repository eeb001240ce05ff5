import type {BrowserContextOptions, CDPSession} from 'playwright-core';

export const phone: BrowserContextOptions = {
  viewport: {width: 390, height: 844},
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'en-US',
  timezoneId: 'UTC',
};

/** A finger's way over the screen. */
export async function drag(session: CDPSession, [x, y]: number[], [toX, toY]: number[], steps = 12) {
  const touch = (type: string, points: object[]) =>
    session.send('Input.dispatchTouchEvent', {type, touchPoints: points} as never);
  await touch('touchStart', [{x, y}]);
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', [{x: x + ((toX - x) * step) / steps, y: y + ((toY - y) * step) / steps}]);
  }
  await touch('touchEnd', []);
}
