/*
 * Follows alert requests from the store to the served answers and back, including answers that
 * fail or have an unexpected form. The message function is mocked, so a test can check what the
 * user was told. Malformed lists must end as empty or filtered ones, whereas malformed market
 * figures must leave the known figures in place.
 */
import * as alerts from '#/store/slices/alerts';
import {coinsGlobalRequestAction} from '#/store/slices/coins';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {endOf, withServer} from '../forTests';

// Jest moves this call above the imports, so the modules loaded there already get the mocked
// function.
jest.mock('#/utils/texts/informUser');

const server = withServer();
const levels = {above: 9, below: 0, aboveDx: 0, belowDx: 0, currency: 'USD', quantity: 1} as const;
const held = () => store.getState().alerts;

beforeEach(() => server.served.world.reset());

test('alerts are listed by coin, and an edited one is on again', async () => {
  for (const coin_id of [1, 2, 1]) await endOf(alerts.alertsCoinsCreateRequestAction({...levels, coin_id}));
  await endOf(alerts.alertsCoinsListRequestAction());
  expect(Object.entries(held().by_coin_payload).map(([id, list]) => [id, list.length])).toEqual([
    ['1', 2],
    ['2', 1],
  ]);
  const {id} = held().by_coin_payload[2][0];
  await endOf(alerts.alertsCoinsActionsRequestAction({id, action: 'disable'}));
  await endOf(alerts.alertsCoinsEditRequestAction({...levels, id, above: 10}));
  await endOf(alerts.alertsCoinsListRequestAction());
  // Level 10 instead of 9 shows that the edit arrived, and active must have changed from false to
  // true with it.
  expect(held().by_coin_payload[2][0]).toMatchObject({above: 10, active: true});

  await endOf(alerts.alertsCoinsActionsRequestAction({id, action: 'delete'}));
  await endOf(alerts.alertsCoinsListRequestAction());
  expect(held().by_coin_payload[2]).toBeUndefined();
});

test('a list that is asked for during a change shows it', async () => {
  await endOf(alerts.alertsCoinsCreateRequestAction({...levels, coin_id: 1}));
  await endOf(alerts.alertsCoinsListRequestAction());
  const {id} = held().by_coin_payload[1][0];
  server.served.next({path: '/disable/', delay: 200});
  const change = endOf(alerts.alertsCoinsActionsRequestAction({id, action: 'disable'}));
  await endOf(alerts.alertsCoinsListRequestAction());
  // The list was asked for before the disabling was answered. Seeing false here means that it
  // waited for that answer.
  expect(held().by_coin_payload[1][0].active).toBe(false);
  expect(await change).toBe('accepted');
});

test('an alert that never reached the server is told, and a second one takes no other’s place', async () => {
  // Used up by the first of the two creations, so the one for coin 1 fails and the one for coin 2
  // succeeds.
  server.served.next({path: '/alerts/coins/', status: 500, body: {}});
  const create = (coin_id: number) => endOf(alerts.alertsCoinsCreateRequestAction({...levels, coin_id}));
  // The second request takes over from the first, whose outcome is therefore dropped rather than
  // refused. The user must still hear of its failure, which the next line checks.
  expect(await Promise.all([create(1), create(2)])).toEqual(['dropped', 'accepted']);
  expect(utils.informUser).toHaveBeenCalledWith(expect.objectContaining({type: 'danger'}));
});

describe('an answer of another form', () => {
  test.each([null, {}, [null, {id: 7}]])('leaves the lists of alerts such, %j', async body => {
    // Of the three bodies, just the last holds a record: null and the empty record give an empty
    // list, while the list with null and id 7 keeps id 7.
    const items = Array.isArray(body) ? [{id: 7}] : [];
    for (const path of ['/alerts/coins/', '/alerts/globals/', '/parameters/'])
      server.served.next({path, body: JSON.stringify(body)});
    await endOf(alerts.alertsCoinsListRequestAction());
    await endOf(alerts.alertsGlobalListRequestAction({}));
    await endOf(alerts.alertsGetGlobalRequestAction({}));
    // The record with id 7 names no coin, so it is left out of both coin forms but stays in the
    // global lists.
    expect(held()).toMatchObject({
      coins_list_payload: [],
      by_coin_payload: {},
      global_list_payload: items,
      get_global_payload: items,
    });
  });

  test.each([null, {}, []])('%j in place of the figures of the market leaves the known ones', async body => {
    await endOf(coinsGlobalRequestAction({currency: 'USD'}));
    const {global_payload} = store.getState().coins;
    server.served.next({path: '/globals/', body: JSON.stringify(body)});
    expect(await endOf(coinsGlobalRequestAction({currency: 'USD'}))).toBe('refused');
    // Compared by identity: the known figures must be the same object, not an equal copy.
    expect(store.getState().coins.global_payload).toBe(global_payload);
  });
});
