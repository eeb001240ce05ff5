import {appReducerSetParam} from '#/store/slices/app';
import {farmingErrorAction, farmingSuccessAction, type farmingRequestAction} from '#/store/slices/farming';
import {navRouteSetAction} from '#/store/slices/nav';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {FarmingData} from '#/types/farming';
import {ask, keepWishes, renew} from './busyGame';
import {forget, play} from './play';
import {hasMovedOn, hide, openGame} from './showing';
import {getView} from './view';

type Query = Parameters<typeof farmingRequestAction>[0];

const game = {rating: 1, info: {balance: 5}} as FarmingData;
const inviteGuest = jest.fn();
let asked: Query[] = [];

const dispatch = store.dispatch;
jest.spyOn(store, 'dispatch').mockImplementation(action => {
  if (action.type === 'FARMING_REQUEST')
    asked.push((action as unknown as {farming_data: Query}).farming_data);
  return dispatch(action);
});

/** The server answers the last request, with a failure when there is no body. */
function answer(body?: Partial<FarmingData>) {
  store.dispatch(body ? farmingSuccessAction(body) : farmingErrorAction());
  const {callback} = asked.at(-1)!;
  callback?.({ok: Boolean(body), data: body} as {ok: false});
  keepWishes();
}

const signIn = (id?: number) =>
  store.dispatch(userReducerSetParam({key: 'auth_payload', value: id ? {id} : {}}));
const opened = () => store.getState().app.farming_open_count;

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
  expect([getView().isShown, opened(), asked.length]).toEqual([false, 1, 0]);
});

test('the first opening loads the game, a later one shows it at once and refreshes it', () => {
  openGame({}, inviteGuest);
  expect(getView().isShown).toBe(false);
  answer(game);
  expect([getView().isShown, getView().screen, opened(), asked.length]).toEqual([true, 'onboarding', 2, 1]);

  hide();
  openGame({}, inviteGuest);
  expect([getView().isShown, asked.length]).toEqual([true, 2]);
  answer(game);
});

test.each([
  ['failed', undefined],
  ['brought no game', {}],
])('a load that has %s leaves the game closed and asks for nothing more', (_, body) => {
  openGame({}, inviteGuest);
  answer(body);
  expect([getView().isShown, asked.length]).toEqual([false, 1]);
});

test('who opens the game while it is busy gets it afterwards; of several wishes the last one counts', () => {
  ask({});
  openGame({}, inviteGuest);
  openGame({code: 'AAAAA'}, inviteGuest);
  openGame({code: 'BBBBB'}, inviteGuest);
  expect(asked).toHaveLength(1);
  answer(game);
  expect(asked.map(({referralCode}) => referralCode)).toEqual([undefined, 'BBBBB']);
  answer(game);
  expect(getView().isShown).toBe(true);
});

test('a game that comes late doesn’t open over what the user has opened meanwhile, and then opens at once', () => {
  store.dispatch(navRouteSetAction('Market'));
  openGame({}, inviteGuest);
  expect(getView().isAwaited).toBe(true);
  store.dispatch(navRouteSetAction('CoinInfoScreen'));
  answer(game);
  expect([getView().isShown, getView().isAwaited]).toEqual([false, false]);
  openGame({}, inviteGuest);
  expect(getView().isShown).toBe(true);
  answer(game);
});

const market = {screen: 'Market', hasDialog: false, isTyping: false};
const signingIn = {screen: 'AuthScreen', hasDialog: false, isTyping: true};

test.each([
  ['waits', false, market, market],
  ['turns to another tab', true, market, {...market, screen: 'News'}],
  ['opens a dialog', true, market, {...market, hasDialog: true}],
  ['begins to type', true, market, {...market, isTyping: true}],
  ['has signed in, and the keyboard is still there', false, signingIn, {...market, isTyping: true}],
  ['has followed a link, which started the app', false, {...market, screen: null}, market],
])('who %s is at something else by now: %s', (_, expected, before, now) =>
  expect(hasMovedOn(before, now)).toBe(expected),
);

test.each([
  ['is made once that has ended', true, ['claim']],
  ['isn’t made when that has brought the next cycle', false, []],
])('a claim that is pressed while the game refreshes itself %s', (_, active, actions) => {
  const claimable = (isActive: boolean) => ({info: {balance: 5, claim: {active: isActive}}}) as FarmingData;
  store.dispatch(farmingSuccessAction(claimable(true)));
  ask({});
  play.claim();
  expect(asked).toHaveLength(1);
  answer(claimable(active));
  expect(asked.slice(1).map(({action}) => action)).toEqual(actions);
  if (active) answer(claimable(false));
});

test('a claim that ends after the game was closed isn’t celebrated', () => {
  store.dispatch(farmingSuccessAction({info: {balance: 5, claim: {active: true}}} as FarmingData));
  play.claim();
  answer(game);
  expect(getView().isCelebrating).toBe(false);
});

test('what a mission has brought is asked for once a running request has ended', () => {
  ask({});
  renew();
  expect(asked).toHaveLength(1);
  answer(game);
  expect(asked).toHaveLength(2);
  answer(game);
  expect(asked).toHaveLength(2);
});

test('a friend’s code waits for a busy game; what is typed after it has gone out is no other code', () => {
  const onAnswer = jest.fn();
  ask({});
  play.applyCode('5YI6A', onAnswer);
  answer(game);
  play.applyCode('5YI6A7', onAnswer);
  answer(game);
  expect(asked.map(({referralCode}) => referralCode)).toEqual([undefined, '5YI6A']);
  expect(onAnswer).toHaveBeenCalledTimes(1);

  play.applyCode('5YOA9', onAnswer);
  expect(asked.at(-1)!.referralCode).toBe('5YOA9');
  answer();
});

test('a friend’s code that was on its way when its user left holds up no code of the next one', () => {
  play.applyCode('AAAAA', jest.fn());
  forget();
  store.dispatch(farmingSuccessAction(undefined));
  ask({});
  play.applyCode('BBBBB', jest.fn());
  answer(game);
  expect(asked.at(-1)!.referralCode).toBe('BBBBB');
  answer(game);
});
