import {getPushSettings} from '#/api/notifications';
import * as alerts from '#/store/slices/alerts';
import {appStartRequestAction, settingsNotifParamsAction} from '#/store/slices/app';
import {coinsGlobalRequestAction} from '#/store/slices/coins';
import * as notifs from '#/store/slices/notifications';
import {store} from '#/store/store';
import type {NotifParams} from '#/types/notifications';
import {utils} from '#/utils';
import {endOf, withServer} from '../forTests';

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
  expect(held().by_coin_payload[1][0].active).toBe(false);
  expect(await change).toBe('accepted');
});

test('an alert that never reached the server is told, and a second one takes no other’s place', async () => {
  server.served.next({path: '/alerts/coins/', status: 500, body: {}});
  const create = (coin_id: number) => endOf(alerts.alertsCoinsCreateRequestAction({...levels, coin_id}));
  expect(await Promise.all([create(1), create(2)])).toEqual(['dropped', 'accepted']);
  expect(utils.informUser).toHaveBeenCalledWith(expect.objectContaining({type: 'danger'}));
});

describe('an answer of another form', () => {
  test.each([null, {}, [null, {id: 7}]])('leaves the lists of alerts such, %j', async body => {
    const items = Array.isArray(body) ? [{id: 7}] : [];
    for (const path of ['/alerts/coins/', '/alerts/globals/', '/parameters/'])
      server.served.next({path, body: JSON.stringify(body)});
    await endOf(alerts.alertsCoinsListRequestAction());
    await endOf(alerts.alertsGlobalListRequestAction({}));
    await endOf(alerts.alertsGetGlobalRequestAction({}));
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
    expect(store.getState().coins.global_payload).toBe(global_payload);
  });

  test.each([null, {}, {items: null}])(
    '%j in place of notifications means that there are none',
    async body => {
      server.served.next({path: '/notification', body: JSON.stringify(body)});
      expect(await endOf(notifs.notifsListRequestAction({page: 1}))).toBe('accepted');
      expect(store.getState().notifications.notifs_list_payload.items).toEqual([]);
    },
  );

  test.each([null, {}, []])('%j in place of the push settings switches nothing off', async body => {
    const {notif_params} = store.getState().app;
    server.served.next({path: '/article-settings/', body: JSON.stringify(body)});
    expect(await endOf(notifs.notifsNewsSettingsRequestAction({}))).toBe('refused');
    expect(store.getState().app.notif_params).toBe(notif_params);
  });
});

test('of two notifications that are deleted at once both go', async () => {
  await endOf(notifs.notifsListRequestAction({page: 1}));
  const [first, second] = store.getState().notifications.notifs_list_payload.items!;
  const remove = (id: number) => endOf(notifs.notifsDelRequestAction({type: 'delete', id}));
  expect(await Promise.all([remove(first.id), remove(second.id)])).toEqual(['accepted', 'accepted']);
});

test('notifications page on, and the first page begins anew', async () => {
  const list = () => store.getState().notifications.notifs_list_payload;
  await endOf(notifs.notifsListRequestAction({page: 1}));
  const first = list().items!.length;
  await endOf(notifs.notifsListRequestAction({page: 2}));
  expect(list()).toMatchObject({page: 2});
  expect(list().items!.length).toBeGreaterThan(first);
  await endOf(notifs.notifsListRequestAction({page: 1}));
  expect(list().items).toHaveLength(first);
});

test('fetched push settings never undo a change made since they were asked for', async () => {
  server.served.next({path: '/article-settings/', delay: 50});
  const fetched = endOf(notifs.notifsNewsSettingsRequestAction({}));
  const changed = {...store.getState().app.notif_params, topics: [77]};
  store.dispatch(settingsNotifParamsAction(changed));
  expect(await fetched).toBe('accepted');
  expect(store.getState().app.notif_params.topics).toContain(77);
});

test('of two quick changes on a slow line both reach the account', async () => {
  await server.signIn();
  const change = (params: Partial<NotifParams>) => {
    store.dispatch(settingsNotifParamsAction({...store.getState().app.notif_params, ...params}));
    return endOf(notifs.notifsNewsSettingsRequestAction(store.getState().app.notif_params));
  };
  await change({main_news: true, editors_choice: true});
  server.served.next({path: '/article-settings/', delay: 200});
  const first = change({main_news: false});
  await utils.asyncDelay(20);
  expect(await Promise.all([first, change({editors_choice: false})])).toEqual(['accepted', 'accepted']);
  const {data} = await getPushSettings();
  expect(data).toMatchObject({main: false, editorChoice: false});
});

test('push settings that didn’t reach the account are kept until they do', async () => {
  await server.signIn();
  const chosen = () => store.getState().app.notif_params.languages;
  const save = (languages: string[]) => {
    store.dispatch(settingsNotifParamsAction({...store.getState().app.notif_params, languages}));
    return endOf(notifs.notifsNewsSettingsRequestAction(store.getState().app.notif_params));
  };
  await save(['EN']);
  server.served.next({path: '/article-settings/', status: 500});
  expect(await save(['DE', 'EN'])).toBe('refused');
  await endOf(notifs.notifsNewsSettingsRequestAction({}));
  await endOf(appStartRequestAction({}));
  expect(chosen()).toEqual(['DE', 'EN']);
});
