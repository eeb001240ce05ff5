/*
 * Checks that a fault in one app-wide dialog leaves the rest of the screen standing. The mock
 * dialog throws on its first mount, gets reported and removed, then draws normally once it is
 * requested again.
 */
import {act, screen} from '@testing-library/react-native';
import {waitFor} from '#/forTests';
import {Text} from 'react-native';
import {draw} from '#/components/forTests';
import {useDialog, type DialogProps} from '#/components/dialog';
import {onUncaughtError} from '#/platform/device/errors';
import {openDialog} from './openDialog';
import {Overlays} from './Overlays';

let isFaulty = true;
function MockDialog(props: DialogProps<object>) {
  useDialog(props, () => {});
  if (isFaulty) throw new Error('Boom');
  return <Text>Dialog</Text>;
}
// Jest lifts this call above the imports. `MockDialog` is a hoisted function declaration, and
// `isFaulty` is read only while drawing.
jest.mock('./dialogs', () => ({dialogs: {sync: MockDialog}}));

test('an app-wide dialog that fails goes alone, and is drawn anew when it is next asked for', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const report = jest.fn();
  onUncaughtError(report);
  draw(
    <>
      <Text>Screen</Text>
      <Overlays />
    </>,
  );
  act(() => openDialog({type: 'sync', key: true}));
  await waitFor(() => expect(report).toHaveBeenCalledWith(new Error('Boom'), true));
  // `getByText` throws if the neighbour was torn down too.
  screen.getByText('Screen');
  isFaulty = false;
  act(() => openDialog({type: 'sync', key: true}));
  screen.getByText('Dialog');
});
