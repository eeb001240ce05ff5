/*
 * Feeds made-up taps to `onNotificationTap` through a mocked `expo-notifications`. One tap comes
 * both as the kept response and as an event, as may happen when it opens the app, and must reach
 * the listener once.
 */
import * as Notifications from 'expo-notifications';
import {onNotificationTap} from './notifications';

jest.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  setNotificationHandler: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
}));

/** As an iPhone reports it: what the server sent stands with the trigger. */
const tapOn = (identifier: string, payload: object) =>
  ({
    actionIdentifier: 'tap',
    notification: {
      date: 1,
      request: {identifier, content: {title: 'Bitcoin', body: 'has risen'}, trigger: {type: 'push', payload}},
    },
  }) as unknown as Notifications.NotificationResponse;

test('the notification that opened the app is reported once, and later ones too', () => {
  // This tap is reported during `onNotificationTap` itself, before any event comes.
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(tapOn('a', {type: 'coin'}));
  const tapped = jest.fn();
  onNotificationTap(tapped);
  const [[report]] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls;
  // Identifier and date are the same as in the kept response, so this one is dropped; the next has
  // another identifier and passes.
  report(tapOn('a', {type: 'coin'}));
  report(tapOn('b', {type: 'article'}));
  expect(tapped.mock.calls).toEqual([
    [{title: 'Bitcoin', message: 'has risen', data: {type: 'coin'}}],
    [{title: 'Bitcoin', message: 'has risen', data: {type: 'article'}}],
  ]);
});
