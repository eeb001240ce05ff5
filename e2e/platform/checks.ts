/*
 * Checks, inside a real browser page, how the platform layer shows alerts, reports errors, follows
 * connection and theme, mirrors the layout and opens links. Most checks collect what a callback
 * tells in a list and compare the whole list at the end, so a missing report, one too many or a
 * wrong order fails. Every function exported here, or passed on from the two other modules, is run
 * as a check; helpers must therefore stay unexported.
 */
import {showSystemAlert} from '#/platform/exchange/alert';
import {isDeviceDark, onDeviceTheme} from '#/platform/device/colorScheme';
import {onUncaughtError, reportFault} from '#/platform/device/errors';
import {isRTL, setRTL} from '#/platform/drawing/layoutDirection';
import {openLink} from '#/platform/exchange/links';
import {onConnection} from '#/platform/device/network';
import {expectSame, until} from './expect';

export * from './drawingChecks';
export * from './storageChecks';

// Each function runs in a page of its own and throws when something is wrong.

declare global {
  interface Window {
    /** What only the browser's owner can do. */
    setDevice: (device: {offline?: boolean; dark?: boolean}) => Promise<void>;
  }
}

export async function alertsAreAnswered() {
  const answers: string[] = [];
  const show = () =>
    showSystemAlert('Delete?', '<b>All</b> of it', [
      {text: 'Keep', style: 'cancel', onPress: () => answers.push('kept')},
      {text: 'Delete', onPress: () => answers.push('deleted')},
    ]);
  const dialogs = () => document.querySelectorAll('dialog').length;

  show();
  const dialog = document.querySelector('dialog')!;
  // The tags have to appear as plain characters: were the text taken for markup, `textContent`
  // would be "All of it".
  expectSame(dialog.querySelector('p')!.textContent, '<b>All</b> of it', 'the text');
  [...dialog.querySelectorAll('button')].find(({textContent}) => textContent === 'Delete')!.click();
  expectSame([answers, dialogs()], [['deleted'], 0], 'after the button');

  show();
  // Browsers send a dialog this event when Escape is pressed. It has to count as the button with
  // the style "cancel", so "kept" is added and the dialog goes.
  document.querySelector('dialog')!.dispatchEvent(new Event('cancel', {cancelable: true}));
  expectSame([answers, dialogs()], [['deleted', 'kept'], 0], 'after Escape');
}

export async function uncaughtErrorsAreReported() {
  const reports: [string, boolean][] = [];
  onUncaughtError((error, isFatal) => reports.push([(error as Error).message, isFatal]));
  // Thrown from a timer, the error escapes this function; thrown here directly, it would only
  // reject the check's own promise.
  setTimeout(() => {
    throw new Error('thrown');
  });
  await until(() => reports.length === 1, 'the report of an error');
  // Nobody handles this promise, so the browser reports it, and it has to arrive as not fatal.
  void Promise.reject(new Error('rejected'));
  await until(() => reports.length === 2, 'the report of a rejection');
  reportFault(new Error('caught'));
  // This notice of the browser's must not be reported: the list below still has three entries, not
  // four.
  window.dispatchEvent(
    new ErrorEvent('error', {message: 'ResizeObserver loop completed with undelivered notifications.'}),
  );
  expectSame(
    reports,
    [
      ['thrown', true],
      ['rejected', false],
      ['caught', true],
    ],
    'the reports',
  );
}

export async function connectionIsReported() {
  const seen: boolean[] = [];
  // The state at the start is reported as well, so `seen` already has one entry, true, and the
  // loss of the connection makes it two.
  const stop = onConnection(isConnected => seen.push(isConnected));
  await window.setDevice({offline: true});
  await until(() => seen.length === 2, 'the report of the lost connection');
  await window.setDevice({offline: false});
  await until(() => seen.length === 3, 'the report of the connection');
  stop();
  expectSame(seen, [true, false, true], 'the reports');
}

export async function deviceThemeIsFollowed() {
  const seen: boolean[] = [];
  // A fresh browser context is light unless told otherwise, which makes false the first entry of
  // `seen` below.
  expectSame(isDeviceDark(), false, 'dark at first');
  const stop = onDeviceTheme(isDark => seen.push(isDark));
  await window.setDevice({dark: true});
  await until(() => seen.length === 2, 'the report of the dark theme');
  stop();
  // `stop` ends only the reports; `isDeviceDark` still gives the present theme.
  expectSame([seen, isDeviceDark()], [[false, true], true], 'the theme');
}

export async function layoutIsMirrored() {
  // Pairs what the layer says with what the browser has worked out for the body, so a flag without
  // any effect on the page fails.
  const sides = () => [isRTL(), getComputedStyle(document.body).direction];
  setRTL(true);
  expectSame(sides(), [true, 'rtl'], 'right to left');
  setRTL(false);
  expectSame(sides(), [false, 'ltr'], 'left to right');
}

export async function onlySafeLinksOpen() {
  const opened: string[] = [];
  // Stands in for the browser's own, so no window opens and the addresses can be compared. It
  // returns null, and `openLink` still has to answer true for the first two.
  window.open = address => {
    opened.push(String(address));
    return null;
  };
  // The second script address begins with a space, which browsers strip when they read an address,
  // so it has to be refused like the first. The empty one is refused too.
  const addresses = [
    'https://example.com/a',
    'mailto:a@example.com',
    'javascript:alert(1)',
    ' javascript:alert(1)',
    'file:///etc/hosts',
    'data:text/html,a',
    '',
  ];
  const answers = [];
  for (const address of addresses) answers.push(await openLink(address));
  expectSame(answers, [true, true, false, false, false, false, false], 'the answers');
  expectSame(opened, ['https://example.com/a', 'mailto:a@example.com'], 'the opened addresses');
}
