/*
 * Checks with fake timers that a newer message replaces the older one and then has its own full
 * time on the screen.
 */
import {act, screen} from '@testing-library/react-native';
import {AccessibilityInfo} from 'react-native';
import {draw} from '#/components/forTests';
import {utils} from '#/utils';
import {FlashMessages} from './FlashMessages';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a message is spoken, and stays as long as the system recommends, but no longer than it is the latest', async () => {
  const spoken = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  jest.spyOn(AccessibilityInfo, 'getRecommendedTimeoutMillis').mockImplementation(async usual => 5 * usual);
  // The async act lets the awaited reading time arrive, so the timer that hides the strip is set
  // before the clock moves on.
  const tell = (message: string) => act(async () => utils.informUser({type: 'neutral', message}));
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
  draw(<FlashMessages />);

  await tell('Saved');
  await wait(9000);
  await tell('Refused');
  expect(spoken.mock.calls.map(([text]) => text)).toEqual(['Saved', 'Refused']);
  expect(screen.queryByText('Saved')).toBeNull();
  // This makes 18 seconds since "Saved" came: if its timer has fired meanwhile, it must have left
  // "Refused" standing.
  await wait(9000);
  screen.getByText('Refused');
  await wait(1000);
  expect(screen.queryByText('Refused')).toBeNull();
});
