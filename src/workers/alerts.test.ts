/*
 * Puts alert and notification requests through the store and checks the state they leave behind.
 * Each request goes through endOf, which is awaited for its outcome before the state is read,
 * unless a test wants two requests to overlap. The served world is reset before each test, and a
 * test primes the next answer for a path where it needs a delay or an error.
 */
import * as alerts from '#/store/slices/alerts';
import {appStartRequestAction, settingsNotifParamsAction} from '#/store/slices/app';
import * as notifs from '#/store/slices/notifications';
import {store} from '#/store/store';
import {endOf, withServer} from './forTests';

const server = withServer();
const levels = {above: 9, below: 0, aboveDx: 0, belowDx: 0, currency: 'USD', quantity: 1} as const;
const held = () => store.getState().alerts;

beforeEach(() => server.served.world.reset());

test('alerts are listed by coin, and an edited one is on again', async () => {
  // Created one after another for coins 1, 2 and 1, so the grouping must give two alerts under
  // coin 1 and one under coin 2. Object keys come back as strings.
  for (const coin_id of [1, 2, 1]) await endOf(alerts.alertsCoinsCreateRequestAction({...levels, coin_id}));
  await endOf(alerts.alertsCoinsListRequestAction());
  expect(Object.entries(held().by_coin_payload).map(([id, list]) => [id, list.length])).toEqual([
    ['1', 2],
    ['2', 1],
  ]);
  const {id} = held().by_coin_payload[2][0];
  await endOf(alerts.alertsCoinsActionsRequestAction({id, action: 'disable'}));
  // The alert is off at this point and the edit carries no active field, so being on again below
  // comes from the edit itself.
  await endOf(alerts.alertsCoinsEditRequestAction({...levels, id, above: 10}));
  await endOf(alerts.alertsCoinsListRequestAction());
  expect(held().by_coin_payload[2][0]).toMatchObject({above: 10, active: true});

  await endOf(alerts.alertsCoinsActionsRequestAction({id, action: 'delete'}));
  await endOf(alerts.alertsCoinsListRequestAction());
  // A coin that loses its last alert has no key at all, rather than an empty list.
  expect(held().by_coin_payload[2]).toBeUndefined();
});

test('a list that is asked for during a change shows it', async () => {
  await endOf(alerts.alertsCoinsCreateRequestAction({...levels, coin_id: 1}));
  await endOf(alerts.alertsCoinsListRequestAction());
  const {id} = held().by_coin_payload[1][0];
  server.served.next({path: '/disable/', delay: 200});
  // Not awaited yet: the list has to be asked for while this change is still held back by its
  // delay.
  const change = endOf(alerts.alertsCoinsActionsRequestAction({id, action: 'disable'}));
  await endOf(alerts.alertsCoinsListRequestAction());
  expect(held().by_coin_payload[1][0].active).toBe(false);
  expect(await change).toBe('accepted');
});

test('notifications page on, and the first page begins anew', async () => {
  const list = () => store.getState().notifications.notifs_list_payload;
  await endOf(notifs.notifsListRequestAction({page: 1}));
  const first = list().items!.length;
  await endOf(notifs.notifsListRequestAction({page: 2}));
  expect(list()).toMatchObject({page: 2});
  expect(list().items!.length).toBeGreaterThan(first);
  await endOf(notifs.notifsListRequestAction({page: 1}));
  // Page 1 replaces what was gathered. Were it appended like page 2, the length would exceed that
  // of the first page.
  expect(list().items).toHaveLength(first);
});

test('fetched push settings never undo a change made since they were asked for', async () => {
  server.served.next({path: '/article-settings/', delay: 50});
  const fetched = endOf(notifs.notifsNewsSettingsRequestAction({}));
  const changed = {...store.getState().app.notif_params, topics: [77]};
  // Dispatched while the fetch is still waiting, so the answer that arrives later is the older
  // knowledge.
  store.dispatch(settingsNotifParamsAction(changed));
  expect(await fetched).toBe('accepted');
  expect(store.getState().app.notif_params.topics).toContain(77);
});

test('push settings that didn’t reach the account are kept until they do', async () => {
  await server.signIn();
  const chosen = () => store.getState().app.notif_params.languages;
  const save = (languages: string[]) => {
    store.dispatch(settingsNotifParamsAction({...store.getState().app.notif_params, languages}));
    return endOf(notifs.notifsNewsSettingsRequestAction(store.getState().app.notif_params));
  };
  await save(['EN']);
  // The account knows EN from the save before, and the failed save leaves it without DE. The two
  // requests that follow could both bring that older choice back.
  server.served.next({path: '/article-settings/', status: 500});
  expect(await save(['DE', 'EN'])).toBe('refused');
  await endOf(notifs.notifsNewsSettingsRequestAction({}));
  await endOf(appStartRequestAction({}));
  expect(chosen()).toEqual(['DE', 'EN']);
});
