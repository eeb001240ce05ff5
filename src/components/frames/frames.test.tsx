/*
 * Tests the frames with the real store and modal layer: each test draws some, acts as the user or
 * the owner would, and checks the callbacks, the list of frames or the flag in the store. "Back"
 * is pressed by spying on `BackHandler.addEventListener` and calling the handler that was
 * registered last. The store and the layer are shared by all tests here, so what one leaves behind
 * can reach the next.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {BackHandler, Text} from 'react-native';
import {onUncaughtError} from '#/platform/device/errors';
import {appGoToScreen} from '#/store/slices/app';
import {store} from '#/store/store';
import {draw} from '../forTests';
import {BottomSheet} from './BottomSheet';
import {FullScreen} from './FullScreen';
import {ModalWrapper} from './ModalWrapper';
import {modalLayer} from './openFrames';
import {SimpleModal} from './SimpleModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Frames with `isWhole` don't count here, nor do those that are still leaving.
 */
const isActive = () => store.getState().modals.any_modal_active;

test('the flag is set while any frame is open, whatever the others do', () => {
  const onModalHide = jest.fn();
  // The third dialog never opens: its effect calls `close` for an id that isn't in the list, which
  // must not clear the flag.
  const dialogs = (first: boolean, second: boolean) => (
    <>
      <ModalWrapper isVisible={first} onModalHide={onModalHide} />
      <ModalWrapper isVisible={second} />
      <ModalWrapper isVisible={false} />
    </>
  );
  const {redraw, unmount} = draw(dialogs(true, true));
  expect(isActive()).toBe(true);
  redraw(dialogs(false, true));
  expect(onModalHide).toHaveBeenCalledTimes(1);
  expect(isActive()).toBe(true);
  unmount();
  // Unmounting runs the cleanup in `useModalLayer`, which closes the frame that is still open.
  expect(isActive()).toBe(false);
  expect(onModalHide).toHaveBeenCalledTimes(1);
});

test('a dialog is closed by Cancel and by "back", but OK leaves that to its owner', () => {
  const [onOKpress, onCancelPress, hideModal] = [jest.fn(), jest.fn(), jest.fn()];
  const calls = () => [onOKpress, onCancelPress, hideModal].map(({mock}) => mock.calls.length);
  const dialog = (hideOnCancel: boolean) => (
    <SimpleModal {...{onOKpress, onCancelPress, hideModal, hideOnCancel}}>
      <Text>Delete it?</Text>
    </SimpleModal>
  );
  // The spy has to be there before the dialog is drawn, because the handler is registered when the
  // first frame opens.
  const back = jest.spyOn(BackHandler, 'addEventListener');
  const {redraw} = draw(dialog(false));
  fireEvent.press(screen.getByText('Cancel'));
  // The counts stand for OK, Cancel and hide: with `hideOnCancel` false, Cancel reports the answer
  // but hides nothing.
  expect(calls()).toEqual([0, 1, 0]);
  redraw(dialog(true));
  // "Back" raises only the last count, so it isn't taken for a press on Cancel.
  back.mock.lastCall![1]({} as never);
  expect(calls()).toEqual([0, 1, 1]);
  fireEvent.press(screen.getByText('Ok'));
  act(() => jest.runOnlyPendingTimers());
  expect(calls()).toEqual([1, 1, 1]);
});

test('who can tap beside a dialog can also leave it by the gesture for that, but not by "back"', () => {
  const close = jest.fn();
  const back = jest.spyOn(BackHandler, 'addEventListener');
  draw(
    <ModalWrapper isVisible onBackdropPress={close}>
      <Text>Hello</Text>
    </ModalWrapper>,
  );
  // Without `onBackButtonPress` the frame has no `onBack`, so nothing is called; `onEscape` falls
  // back to `onBackdropPress`, as the dialog is closable by default.
  back.mock.lastCall![1]({} as never);
  expect(close).not.toHaveBeenCalled();
  fireEvent(screen.getByText('Hello'), 'accessibilityEscape');
  expect(close).toHaveBeenCalledTimes(1);
});

test('what covers the whole screen is no dialog, takes "back", and makes way for what a push leads to', () => {
  const [onClose, onLeave] = [jest.fn(), jest.fn()];
  const back = jest.spyOn(BackHandler, 'addEventListener');
  draw(
    <FullScreen isVisible onClose={onClose} onLeave={onLeave}>
      <Text>Game</Text>
    </FullScreen>,
  );
  screen.getByText('Game');
  expect(isActive()).toBe(false);
  // True tells React Native that the press is dealt with, so it doesn't go on to leave the app.
  expect(back.mock.lastCall![1]({} as never)).toBe(true);
  expect(onClose).toHaveBeenCalledTimes(1);
  // This sets `screen_data`, which FullScreen watches; it calls `onLeave` in place of `onClose`.
  act(() => void store.dispatch(appGoToScreen({screen: 'MemeScreen'})));
  expect(onLeave).toHaveBeenCalledTimes(1);
  // Clears the shared store again; a later FullScreen would otherwise start with a screen already
  // asked for.
  act(() => void store.dispatch(appGoToScreen(null)));
});

test('a frame that lies lowest opens beneath an open dialog', () => {
  const frames = (hasHints: boolean) => (
    <>
      <ModalWrapper isVisible />
      <FullScreen isLowest isVisible={hasHints} onClose={jest.fn()} />
    </>
  );
  // The dialog is open first, so without `isLowest` the second frame would be put after it, on
  // top.
  draw(frames(false)).redraw(frames(true));
  const open = modalLayer.frames().filter(({isOpen}) => isOpen);
  // The list runs from the bottom up, so the lowest frame must come first.
  expect(open.map(({isLowest = false}) => isLowest)).toEqual([true, false]);
});

test('a sheet that its owner removes no longer counts as open', () => {
  const {redraw} = draw(<BottomSheet />);
  expect(isActive()).toBe(true);
  redraw(<Text>Gone</Text>);
  expect(isActive()).toBe(false);
});

test('a frame that fails is reported and goes alone, also from an owner that draws itself anew', () => {
  // React also logs an error that a boundary catches; this keeps it out of the test's output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const [report, goBack] = [jest.fn(), jest.fn()];
  onUncaughtError(report);
  let isFaulty = true;
  const Faulty = () => {
    if (isFaulty) throw new Error('Boom');
    return <Text>Whole</Text>;
  };
  const dialog = (isVisible: boolean) => (
    <>
      <Text>Screen</Text>
      <ModalWrapper isVisible={isVisible} onBackButtonPress={goBack}>
        <Faulty />
      </ModalWrapper>
    </>
  );
  const {redraw} = draw(dialog(true));
  // The new content makes `useModalLayer` call `show` again, which returns early for an id in
  // `failed`. So there is still one report and one call of `goBack` below.
  redraw(dialog(true));
  screen.getByText('Screen');
  expect(isActive()).toBe(false);
  expect(report).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(1);

  isFaulty = false;
  // Closing takes the id out of `failed`; without this step the mended content would never be
  // shown.
  redraw(dialog(false));
  redraw(dialog(true));
  screen.getByText('Whole');
});

test("the second of two quick taps on what opens a dialog doesn't close it", () => {
  const close = jest.fn();
  draw(
    <ModalWrapper isVisible onBackdropPress={close}>
      <Text>Hello</Text>
    </ModalWrapper>,
  );
  // The text takes no press itself, so the press goes up to the Pressable around the content.
  fireEvent.press(screen.getByText('Hello'));
  expect(close).not.toHaveBeenCalled();
  // Long enough for a tap to count as a new one and no longer as the second of two.
  act(() => jest.advanceTimersByTime(400));
  fireEvent.press(screen.getByText('Hello'));
  expect(close).toHaveBeenCalledTimes(1);
});
