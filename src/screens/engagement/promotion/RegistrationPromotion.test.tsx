/*
 * Plays the ways through the promotion: it is opened as a dialog, the user acts or the store
 * changes as a sign-in would change it, and then the tests look at whether the page is gone and
 * what was opened next. Dialogs and navigation are replaced by recorders, while the store is the
 * real one.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import type {DialogRequest} from '#/components/dialog';
import {navigationRef} from '#/platform/exchange/navigation';
import {appReducerSetParam} from '#/store/slices/app';
import {authErrorAction, userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {AuthPayload} from '#/types/user';
import {RegistrationPromotion} from './RegistrationPromotion';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockAsked: DialogRequest[] = [];
jest.mock('#/shell/overlays/openDialog', () => ({
  openDialog: (request: DialogRequest) => void mockAsked.push(request),
}));

/**
 * Wrapped in act, so that effects and redraws that follow from the change are done before the next
 * line.
 */
const change = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));
const signIn = () => change(userReducerSetParam({key: 'auth_payload', value: {id: 1} as AuthPayload}));
const register = () => fireEvent.press(screen.getByRole('button', {name: /^Register/i}));
const close = () => fireEvent.press(screen.getByLabelText('Close'));
const isShown = () => screen.queryByRole('button', {name: /^Register/i}) !== null;

let navigate: jest.SpyInstance;
// All tests share one store and one list of dialogs, so what one test leaves there would reach the
// next. The list is emptied in place because the mock keeps pushing into the same array.
beforeEach(() => {
  jest.useFakeTimers();
  mockAsked.length = 0;
  navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {});
  store.dispatch(userReducerSetParam({key: 'auth_payload', value: {} as AuthPayload}));
  store.dispatch(userReducerSetParam({key: 'oauth_should_confirm', value: false}));
  store.dispatch(authErrorAction({}));
  store.dispatch(appReducerSetParam({key: 'farming_referral_code', value: ''}));
});
afterEach(() => jest.useRealTimers());

/**
 * The component hands its opener to onReady, and calling that opener stands for a request to show
 * the dialog. Without an argument the plain page is opened.
 */
function promote(isForGame?: boolean) {
  let show = (_asked: {value?: boolean}) => {};
  draw(<RegistrationPromotion onReady={answer => void (show = answer)} />);
  act(() => show({value: isForGame}));
  expect(isShown()).toBe(true);
}
/**
 * Moves the fake clock on by a second, so that timers started by the change have run before the
 * checks.
 */
const leave = () => act(() => jest.advanceTimersByTime(1000));

// Columns are the name, whether the user came for the game, what happens before the sign-in, and
// whether the game is then asked for. Registering hides the page but keeps the wish for the game,
// while closing drops it.
test.each<[string, boolean, () => void, boolean]>([
  ['came for the game and signs in here', true, () => {}, true],
  ['came for the game and registers on the way', true, register, true],
  ['came for the game and thought better of it', true, close, false],
  ['came for nothing special', false, register, false],
  [
    'came for the game with the code of a friend, which opens it by itself',
    true,
    () => change(appReducerSetParam({key: 'farming_referral_code', value: 'abcde'})),
    false,
  ],
])('who %s', (_, isForGame, before, opensGame) => {
  promote(isForGame);
  before();
  signIn();
  leave();
  expect(isShown()).toBe(false);
  expect(mockAsked.some(({type}) => type === 'farming')).toBe(opensGame);
});

test('a first sign-in through a provider goes on with the nickname', () => {
  promote();
  change(userReducerSetParam({key: 'oauth_should_confirm', value: true}));
  leave();
  expect(isShown()).toBe(false);
  expect(navigate).toHaveBeenCalledWith(
    'AuthScreen',
    expect.objectContaining({register: false, confirmOauth: true}),
  );
});

test('a refused sign-in closes the promotion', () => {
  promote();
  // An error that is not empty is enough to close the page, whatever its code.
  change(authErrorAction({code: 'error.client_disabled'}));
  leave();
  expect(isShown()).toBe(false);
});
