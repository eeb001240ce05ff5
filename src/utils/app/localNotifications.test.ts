/*
 * Checks when a received push is shown by the app itself. The platform is mocked and set before
 * each call, and the assertions look at what reaches the mocked showNotification.
 */
import * as device from '#/platform/device/device';
import {showNotification} from '#/platform/exchange/notifications';
import {showLocalNotif} from './localNotifications';

jest.mock('#/platform/exchange/notifications', () => ({showNotification: jest.fn()}));
jest.mock('#/platform/device/device');
const runOn = (platform: 'android' | 'ios') => jest.mocked(device.getPlatform).mockReturnValue(platform);

const push = {title: 'Reply', message: 'to your post', data: {type: 'selvar_comment', postId: 7}};
const picture = 'https://a.test/1.png';

beforeEach(() => jest.mocked(showNotification).mockClear());

test('iOS shows a push that arrives while the app runs, with its picture and all that a tap on it needs', () => {
  runOn('ios');
  showLocalNotif({...push, data: {...push.data, un_image: picture}});
  // The picture's address has left the data for a field of its own, and the mark isLocal stops a
  // second showing.
  expect(showNotification).toHaveBeenCalledWith({...push, picture, data: {...push.data, isLocal: true}});
});

// Each row breaks a single condition, so no other one can hide its failure.
test.each([
  ['on Android', 'android', push],
  ['without a title', 'ios', {...push, title: ''}],
  ['without data', 'ios', {...push, data: {}}],
  ['shown before', 'ios', {...push, data: {...push.data, isLocal: true}}],
] as const)('a push %s is not shown again', (_, platform, notification) => {
  runOn(platform);
  showLocalNotif(notification);
  expect(showNotification).not.toHaveBeenCalled();
});
