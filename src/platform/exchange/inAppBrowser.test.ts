/*
 * Replaces the browser and the link events with mocks, so that the test itself sends the link and
 * decides when the page closes.
 */
import {dismissBrowser, openBrowserAsync} from 'expo-web-browser';
import {Linking} from 'react-native';
import {openInApp} from './inAppBrowser';

jest.mock('expo-web-browser', () => ({openBrowserAsync: jest.fn(), dismissBrowser: jest.fn(async () => {})}));

const listeners = new Set<(event: {url: string}) => void>();
jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener);
  return {remove: () => listeners.delete(listener)} as never;
});

test('the page closes when a link leads back into the app, and is then forgotten', async () => {
  let close = (_: unknown) => {};
  // The page counts as open until `close` is called; `openInApp` waits for this promise before it
  // removes its listener.
  jest.mocked(openBrowserAsync).mockReturnValue(new Promise(resolve => (close = resolve)) as never);
  const isOver = openInApp('https://example.com/sign-in');
  listeners.forEach(listener => listener({url: 'quorvin://oauth/'}));
  expect(dismissBrowser).toHaveBeenCalledTimes(1);
  close({type: 'dismiss'});
  await isOver;
  expect(listeners.size).toBe(0);
});

test('only web pages are opened', async () => {
  // The first test has opened a page, and its call would still be counted here.
  jest.mocked(openBrowserAsync).mockClear();
  await expect(openInApp('file:///etc/passwd')).rejects.toThrow();
  expect(openBrowserAsync).not.toHaveBeenCalled();
});
