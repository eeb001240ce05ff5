/*
 * Tests opening, loading and closing the game against the real store, with only the server played
 * by hand. A spy on `dispatch` notes each game request in `asked`, and `answer` settles the latest
 * one as a success or a failure. The checks then compare the view, the count of openings and the
 * number of requests sent.
 */
import {appReducerSetParam} from '#/store/slices/app';
import {farmingErrorAction, farmingSuccessAction, type farmingRequestAction} from '#/store/slices/farming';
import {setKeyboardAction} from '#/store/slices/keyboard';
import {navRouteSetAction} from '#/store/slices/nav';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import type {FarmingData} from '#/types/farming';
import {ask, sendCode} from './busyGame';
import {forget, play} from './play';
import {hide, openGame} from './showing';
import {getView} from './view';

type Query = Parameters<typeof farmingRequestAction>[0];

const game = {rating: 1, info: {balance: 5}} as FarmingData;
const inviteGuest = jest.fn();
let asked: Query[] = [];

/**
 * Kept from before the spy, which would otherwise call itself without end.
 */
const dispatch = store.dispatch;
jest.spyOn(store, 'dispatch').mockImplementation(action => {
  if (action.type === 'FARMING_REQUEST')
    asked.push((action as unknown as {farming_data: Query}).farming_data);
  return dispatch(action);
});

/** The server answers the last request, with a failure when there is no body. */
function answer(body?: Partial<FarmingData>) {
  store.dispatch(body ? farmingSuccessAction(body) : farmingErrorAction());
  // Taken before `sendCode`, which may send a waiting code and so put another request at the end
  // of the list.
  const {callback} = asked.at(-1)!;
  sendCode();
  callback?.({ok: Boolean(body), data: body} as ApiResponse<FarmingData>);
}

/**
 * Without an id the payload is empty, which makes the user a guest.
 */
const signIn = (id?: number) =>
  store.dispatch(userReducerSetParam({key: 'auth_payload', value: id ? {id} : {}}));
const opened = () => store.getState().app.farming_open_count;

// The store and the view are shared by all tests, so each begins closed, signed in, with no game
// loaded and nothing asked.
beforeEach(() => {
  hide();
  signIn(1);
  store.dispatch(farmingSuccessAction(undefined));
  store.dispatch(appReducerSetParam({key: 'farming_open_count', value: 0}));
  asked = [];
});

test('a guest is invited to sign up instead', () => {
  signIn();
  openGame({from: 'Farming icon'}, inviteGuest);
  expect(inviteGuest).toHaveBeenCalled();
  // The press is counted for a guest too, though nothing is loaded.
  expect([getView().isShown, opened(), asked.length]).toEqual([false, 1, 0]);
});

test('the first opening loads the game, a later one shows it at once and refreshes it', () => {
  openGame({}, inviteGuest);
  expect(getView().isShown).toBe(false);
  answer(game);
  // Two openings are counted for one press: the press itself and the showing after the load.
  expect([getView().isShown, getView().screen, opened(), asked.length]).toEqual([true, 'onboarding', 2, 1]);

  hide();
  openGame({}, inviteGuest);
  // The second request has no answer yet, so the game is shown from what the store already holds.
  expect([getView().isShown, asked.length]).toEqual([true, 2]);
  answer(game);
});

test('a load that has failed leaves the game closed and asks for nothing more', () => {
  openGame({}, inviteGuest);
  answer();
  expect([getView().isShown, asked.length]).toEqual([false, 1]);
});

test('while the game is busy a press sends nothing, but a friend’s code goes out afterwards', () => {
  ask({});
  openGame({}, inviteGuest);
  play.claim();
  play.applyCode('5YI6A', jest.fn());
  // Only the first `ask` went out. The press was counted once, but its load was dropped, and so
  // was the claim.
  expect([opened(), asked.length]).toEqual([1, 1]);
  answer(game);
  expect(asked.slice(1)).toMatchObject([{referralCode: '5YI6A'}]);
  answer(game);
  // The dropped load left no callback behind, so no answer opens the game later.
  expect([getView().isShown, asked.length]).toEqual([false, 2]);
});

test('what is typed after a code has gone out belongs to no other one', () => {
  const onAnswer = jest.fn();
  play.applyCode('5YI6A', onAnswer);
  play.applyCode('5YI6A7', onAnswer);
  answer(game);
  // The longer code was entered while the first was under way: it is neither sent nor kept, and
  // its callback isn't called.
  expect(asked).toHaveLength(1);
  expect(onAnswer).toHaveBeenCalledTimes(1);
});

test('a code that waited when its user left isn’t sent for the next one', () => {
  ask({});
  play.applyCode('AAAAA', jest.fn());
  // Without this the answer below would send the waiting code, as `answer` calls `sendCode`.
  forget();
  answer(game);
  expect(asked).toHaveLength(1);
});

test('a game that was waited for opens over another screen, but not over what somebody types', () => {
  store.dispatch(navRouteSetAction('Market'));
  openGame({}, inviteGuest);
  store.dispatch(navRouteSetAction('CoinInfoScreen'));
  answer(game);
  expect(getView().isShown).toBe(true);

  hide();
  // The code forces a load although the game is known. The keyboard appears only after the load
  // began, so it counts as new typing.
  openGame({code: 'AAAAA'}, inviteGuest);
  store.dispatch(setKeyboardAction(true));
  answer(game);
  expect(getView().isShown).toBe(false);
  store.dispatch(setKeyboardAction(false));
});

test('a claim that ends after the game was closed isn’t celebrated', () => {
  play.claim();
  // The claim succeeds, but the game was never shown here, so `celebrate` returns early.
  answer(game);
  expect(getView().isCelebrating).toBe(false);
});
