/*
 * Runs the farming workers against the development server and checks the stored game, the
 * callbacks and the messages to the user. The sign-in happens once for the whole file and the
 * store isn't emptied, so the game carries over from one test to the next. Tests that compare
 * figures therefore load the game first or prepare an answer of their own. Answers set with next,
 * some of them delayed, bring about failures and overlapping requests.
 */
import {appReducerSetParam} from '#/store/slices/app';
import * as farming from '#/store/slices/farming';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {endOf, withServer} from '../forTests';

// The messages are checked through the calls of this mock, which add up over the tests until
// mockClear.
jest.mock('#/utils/texts/informUser');

const server = withServer();
beforeAll(() => server.signIn());
afterAll(() => server.signOut());
const state = () => store.getState();
const game = () => state().farming.farming_payload;

test('a claim is told once the new points are in the store', async () => {
  const balances: unknown[] = [];
  // The balance is read at the moment of the call. Were the callback to run before the success
  // action, the old balance would stand here and not 50.
  const callback = ({ok}: {ok: boolean}) => void balances.push(ok, game().info?.balance);
  server.served.next({path: '/farming/', body: {rating: 1, info: {balance: 50}}});
  expect(await endOf(farming.farmingRequestAction({action: 'claim', callback}))).toBe('accepted');
  expect(server.asked('/farming/').at(-1)).toMatchObject({method: 'POST', body: {}});
  expect(balances).toEqual([true, 50]);
});

test.each([
  ['applied', {successReferralCode: true}, 'success', null],
  ['not accepted', {}, 'warning', null],
  ['refused with a message', {status: 500}, null, 'A&B'],
  ['lost on the way', {status: 200, body: 'Please log in'}, 'danger', 'A&B'],
])('a friend’s code that is %s', async (_, answer, message, left) => {
  jest.mocked(utils.informUser).mockClear();
  store.dispatch(appReducerSetParam({key: 'farming_referral_code', value: 'A&B'}));
  // A row with a status is the complete answer. The others are added to a valid game, so 'not
  // accepted' is a game that lacks successReferralCode.
  const next = 'status' in answer ? answer : {body: {rating: 1, info: {balance: 5}, ...answer}};
  // The & in the code has to arrive as %26, or the server would read the code as A alone.
  server.served.next({path: '/farming/?referralCode=A%26B', ...next});
  await endOf(farming.farmingRequestAction({referralCode: 'A&B', callback: jest.fn()}));
  const types = jest.mocked(utils.informUser).mock.calls.map(([{type}]) => type);
  expect(types.at(0) ?? null).toBe(message);
  // The code is cleared once a game has come back, accepted or not. After a failure it stays, so
  // that it isn't lost.
  expect(state().app.farming_referral_code).toBe(left);
});

const callback = jest.fn();

// The worker tells a failure only when there is a callback and the action is no claim. That gives
// 'danger' for the first two rows and no message for the rest.
test.each([
  ['opens the game', 'danger', farming.farmingRequestAction({callback})],
  ['applies a code', 'danger', farming.farmingRequestAction({referralCode: 'AAAAA', callback})],
  ['claims the points', undefined, farming.farmingRequestAction({action: 'claim', callback})],
  ['takes the bonus', undefined, farming.farmingBonusRequestAction()],
  ['takes a reward', undefined, farming.farmingMissionsRequestAction({code: 'farming.missions.share10'})],
  ['only looks on while the game refreshes itself', undefined, farming.farmingRequestAction({})],
])('who %s while the server is broken hears: %s', async (_, message, action) => {
  jest.mocked(utils.informUser).mockClear();
  server.served.next({path: '/farming/', status: 500, body: {}});
  expect(await endOf(action)).toBe('refused');
  // Without any message lastCall is undefined, which is what the silent rows expect.
  expect(jest.mocked(utils.informUser).mock.lastCall?.[0].type).toBe(message);
});

test('the bonus changes the figures, an answer without them none', async () => {
  await endOf(farming.farmingRequestAction({}));
  const {rating, info} = game();
  server.served.next({path: '/retrodrop/', body: {}});
  await endOf(farming.farmingBonusRequestAction());
  // An empty answer holds no game, so the worker keeps the one it knew, down to the same info
  // object. The next request gets the server's own answer, which sets the bonus to 0 and leaves
  // the rating alone.
  expect(game().info).toBe(info);
  await endOf(farming.farmingBonusRequestAction());
  expect(game().info?.retrodrop?.value).toBe(0);
  expect(game().rating).toBe(rating);
});

// All four texts are valid JSON but hold no usable game; the last has an info without any figures.
test.each([['null'], ['[]'], ['"Please log in"'], ['{"info": {}}']])(
  'an answer of %s leaves the points as they are',
  async text => {
    await endOf(farming.farmingRequestAction({}));
    const {balance} = game().info!;
    server.served.next({path: '/farming/', body: JSON.parse(text)});
    await endOf(farming.farmingRequestAction({action: 'claim'}));
    expect(game().info?.balance).toBe(balance);
  },
);

test('what servers send as null or as no list is missing, and breaks no screen', async () => {
  // The null referral is dropped, while the one whose nickname is null stays as an empty object.
  // Null statistics become {} and a null scale becomes [].
  const info = {balance: 5, referrals: [null, {nickname: null}], boosts: {stick: {value: 0.1, scale: null}}};
  server.served.next({path: '/farming/', body: {rating: null, info: {...info, statistics: null}}});
  await endOf(farming.farmingRequestAction({}));
  expect(game()).toMatchObject({
    info: {balance: 5, referrals: [{}], statistics: {}, boosts: {stick: {value: 0.1, scale: []}}},
  });
  // Of the three selvar entries only the one with a code is kept. Both daily, sent as null, and
  // 'one-time', not sent at all, become empty lists.
  server.served.next({path: '/missions/', body: {daily: null, selvar: [null, {reward: 5}, {code: 'a'}]}});
  await endOf(farming.farmingMissionsRequestAction({}));
  expect(state().farming.farming_missions_payload).toEqual({
    daily: [],
    'one-time': [],
    selvar: [{code: 'a'}],
  });
});

test('an older state that arrives late doesn’t bring a taken bonus back', async () => {
  const body = {info: {balance: 1, retrodrop: {value: 150}}};
  // The path includes referralCode, so the old figures go to the delayed request alone. When that
  // answer comes, the bonus has changed the game, and the worker loads it again without a code.
  server.served.next({path: '/farming/?referralCode', delay: 2000, body});
  const end = endOf(farming.farmingRequestAction({referralCode: 'AAAAA'}));
  await endOf(farming.farmingBonusRequestAction());
  await end;
  expect(game().info?.retrodrop?.value).toBe(0);
});

test('a late answer to the bonus turns back no claim that was made meanwhile', async () => {
  await endOf(farming.farmingRequestAction({}));
  const {balance} = game().info!;
  server.served.next({path: '/retrodrop/', delay: 2000, body: {info: {balance: 1}}});
  const end = endOf(farming.farmingBonusRequestAction());
  // This answer of 50 is prepared, so the server's own balance never changes. The final load must
  // therefore bring the first balance back, neither the late 1 nor the 50.
  server.served.next({path: '/farming/', body: {info: {balance: 50}}});
  await endOf(farming.farmingRequestAction({action: 'claim'}));
  // Shows that the bonus is still on its way when the claim has ended; otherwise the two wouldn't
  // overlap.
  expect(state().farming.farming_bonus_fetching).toBe(true);
  await end;
  // The server was asked again.
  expect(game().info?.balance).toBe(balance);
});

test('missions come as lists, and one that was tapped is told', async () => {
  await endOf(farming.farmingMissionsRequestAction({}));
  // Takes the first daily mission, so the server has to offer at least one.
  const [{code}] = state().farming.farming_missions_payload.daily ?? [];
  const callback = jest.fn();
  expect(await endOf(farming.farmingMissionsRequestAction({code, callback}))).toBe('accepted');
  expect(server.asked(`/missions/${code}/`)).toHaveLength(1);
  expect(callback).toHaveBeenCalledTimes(1);
  server.served.next({path: '/missions/', body: {}});
  // An answer without any missions is refused, and the lists loaded before stay in the store.
  expect(await endOf(farming.farmingMissionsRequestAction({}))).toBe('refused');
  expect(state().farming.farming_missions_payload.daily).not.toEqual([]);
});
