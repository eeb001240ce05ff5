/*
 * Plays the system's part for `setRTL`: the mocked calls only store their flags, and `startApp`
 * works out `isRTL` from them, as the next launch would.
 */
import {I18nManager} from 'react-native';
import {setRTL} from './layoutDirection';

// The system's rule: what is forced, or else the device's own direction where right to left is allowed.
let isForced = false;
let isAllowed = true;
jest.spyOn(I18nManager, 'forceRTL').mockImplementation(force => void (isForced = force));
jest.spyOn(I18nManager, 'allowRTL').mockImplementation(allow => void (isAllowed = allow));
const startApp = (deviceIsRTL: boolean) => {
  I18nManager.isRTL = isForced || (isAllowed && deviceIsRTL);
};

test.each([
  ['English', false],
  ['Arabic', true],
])('on a device in %s the layout follows the last chosen language', (_, deviceIsRTL) => {
  // Nothing starts between the choices of one list: in [false, true, false] the last must undo a
  // `true` that never took effect. The flags also carry over from list to list.
  for (const choices of [[false], [false, true, false], [true], [true, false, true]]) {
    const needsRestart = choices.map(setRTL).at(-1);
    const last = choices.at(-1);
    expect(needsRestart).toBe(I18nManager.isRTL !== last);
    startApp(deviceIsRTL);
    expect(I18nManager.isRTL).toBe(last);
    expect(setRTL(I18nManager.isRTL)).toBe(false);
  }
});
