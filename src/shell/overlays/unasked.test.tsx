/*
 * Checks how dialogs that nobody asked for behave while another one is open. The first test hands
 * a request to each dialog through the function it gives to `onReady`; the second drives the
 * update dialog by the store alone. Both use the app's one store, so what a case leaves in it is
 * there for the next.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import type {ComponentType} from 'react';
import type {DialogProps} from '#/components/dialog';
import {draw} from '#/components/forTests';
import {modalLayer} from '#/components/frames/openFrames';
import {PollInvitation} from '#/screens/engagement/polls/PollInvitation';
import {RegistrationPromotion} from '#/screens/engagement/promotion/RegistrationPromotion';
import {Reminder} from '#/screens/game/Reminder';
import {appReducerSetParam, updateRequiredAction} from '#/store/slices/app';
import {setModalActiveAction} from '#/store/slices/modals';
import {store} from '#/store/store';
import {VersionCheckModal} from './VersionCheckModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const poll = {id: 1, title: 'Where to?', description: '', image: '', positions: []};

const setOtherOpen = (isOpen: boolean) => act(() => void store.dispatch(setModalActiveAction(isOpen)));

test.each<[string, ComponentType<DialogProps<any>>, object]>([
  ['the invitation to a poll', PollInvitation, {value: poll}],
  ['the reminder of the game', Reminder, {}],
  ['the promotion of an account', RegistrationPromotion, {}],
])('%s stays away when another dialog has opened before it was fetched', (_, Dialog, asked) => {
  // Does nothing until the dialog has handed over its own function on being drawn.
  let show = (_asked: object) => {};
  draw(<Dialog onReady={answer => void (show = answer)} />);
  const isShown = () => modalLayer.frames().some(({isOpen}) => isOpen);

  setOtherOpen(true);
  act(() => show(asked));
  expect(isShown()).toBe(false);
  setOtherOpen(false);
  // The same request gets through now, so it was the other dialog that kept the first one away.
  // The flag is also left cleared for the next case.
  act(() => show(asked));
  expect(isShown()).toBe(true);
});

test.each<['optional' | 'force', boolean]>([
  ['optional', false],
  ['force', true],
])('an update that is %s comes over another dialog: %s', (update, expected) => {
  store.dispatch(appReducerSetParam({key: 'agreed', value: true}));
  store.dispatch(updateRequiredAction(update));
  setOtherOpen(true);
  draw(<VersionCheckModal />);
  const isShown = () => {
    // The timers are faked, so time passes only here: each look first lets 200 ms go by, for
    // whatever the dialog does with a delay.
    act(() => jest.advanceTimersByTime(200));
    return screen.queryByRole('button', {name: 'Update'}) !== null;
  };
  expect(isShown()).toBe(expected);
  setOtherOpen(false);
  expect(isShown()).toBe(true);
  // The rest is about declining, which is tried with the optional update only.
  if (update === 'force') return;

  fireEvent.press(screen.getByRole('button', {name: 'Not now'}));
  expect(store.getState().app.update_required).toBe(false);
  // Signing in ends another start request, after which the update is recommended anew.
  act(() => void store.dispatch(updateRequiredAction(update)));
  // Having declined once must not silence a later recommendation, even one with the same value.
  expect(isShown()).toBe(true);
});
