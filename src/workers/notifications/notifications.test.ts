/*
 * Sends notification and push-settings requests to a test server and checks how they end and what
 * the store and the account hold afterwards. With served.next a test decides how a path answers
 * the next time: with which body, delay or status. It then awaits endOf, which gives 'accepted' or
 * 'refused'. The server's world is reset before each test, but the store isn't reset here, so
 * several tests note what it holds before they act.
 */
import {getPushSettings, savePushSettings} from '#/api/notifications';
import {knownAtSignIn} from '#/store/session/accountSettings';
import {appReducerMassImport, appStartRequestAction, settingsNotifParamsAction} from '#/store/slices/app';
import * as notifs from '#/store/slices/notifications';
import {store} from '#/store/store';
import type {NotifParams} from '#/types/notifications';
import {utils} from '#/utils';
import {endOf, withServer} from '../forTests';

jest.mock('#/utils/texts/informUser');

const server = withServer();
beforeEach(() => server.served.world.reset());

test.each([null, {}, {items: null}])('%j in place of notifications means that there are none', async body => {
  server.served.next({path: '/notification', body: JSON.stringify(body)});
  expect(await endOf(notifs.notifsListRequestAction({page: 1}))).toBe('accepted');
  expect(store.getState().notifications.notifs_list_payload.items).toEqual([]);
});

test.each([null, {}, []])('%j in place of the push settings switches nothing off', async body => {
  const {notif_params} = store.getState().app;
  server.served.next({path: '/article-settings/', body: JSON.stringify(body)});
  expect(await endOf(notifs.notifsNewsSettingsRequestAction({}))).toBe('refused');
  // toBe asks for the same object, so even an equal copy written to the store would fail here.
  expect(store.getState().app.notif_params).toBe(notif_params);
});

test('of two notifications that are deleted at once both go', async () => {
  await endOf(notifs.notifsListRequestAction({page: 1}));
  const [first, second] = store.getState().notifications.notifs_list_payload.items!;
  const remove = (id: number) => endOf(notifs.notifsDelRequestAction({type: 'delete', id}));
  // Both requests start before either has ended, so this fails if the second one takes the first
  // one's place.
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
  // Page 1 replaces the held entries instead of joining them, so the length falls back to that of
  // the first load.
  expect(list().items).toHaveLength(first);
});

test('fetched push settings never undo a change made since they were asked for', async () => {
  server.served.next({path: '/article-settings/', delay: 50});
  const fetched = endOf(notifs.notifsNewsSettingsRequestAction({}));
  const changed = {...store.getState().app.notif_params, topics: [77]};
  // The change falls within the 50 ms for which the answer is held back, so the answer is older
  // than the choice of topic 77.
  store.dispatch(settingsNotifParamsAction(changed));
  expect(await fetched).toBe('accepted');
  expect(store.getState().app.notif_params.topics).toContain(77);
});

test('of two quick changes on a slow line both reach the account', async () => {
  await server.signIn();
  const change = (params: Partial<NotifParams>) => {
    store.dispatch(settingsNotifParamsAction({...store.getState().app.notif_params, ...params}));
    // The record has keys, so the worker saves instead of fetching; what it sends it reads from
    // the store itself.
    return endOf(notifs.notifsNewsSettingsRequestAction(store.getState().app.notif_params));
  };
  await change({main_news: true, editors_choice: true});
  server.served.next({path: '/article-settings/', delay: 200});
  const first = change({main_news: false});
  // After 20 of the 200 ms the first save is under way with main_news false and editors_choice
  // true. The second record has both false; if it arrived first, the older one would switch
  // editorChoice on again.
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
  // The failed save has not cleared has_unsent_pushes, which happens after the server has
  // accepted. So neither this fetch nor the app start may put the account's ['EN'] over the
  // languages chosen here.
  await endOf(notifs.notifsNewsSettingsRequestAction({}));
  await endOf(appStartRequestAction({}));
  expect(chosen()).toEqual(['DE', 'EN']);
});

test('what is switched right after a sign-in takes nothing else from the account', async () => {
  await server.signIn();
  const app = () => store.getState().app;
  // This is the API call and not the worker's function of the same name: the account changes while
  // the store hears nothing of it.
  await savePushSettings({main_news: true, topics: [1, 2, 3], languages: ['DE', 'EN']});
  const left = {main_news: true, editors_choice: true, topics: [], languages: ['RU']};
  store.dispatch(appReducerMassImport({notif_params: left}));
  // The settings in the store at this point count as found at the sign-in. Against them the next
  // dispatch makes two changes: main_news goes off and topic 5 comes in.
  store.dispatch(appReducerMassImport(knownAtSignIn(app())));
  store.dispatch(settingsNotifParamsAction({...left, main_news: false, topics: [5]}));
  const save = () => endOf(notifs.notifsNewsSettingsRequestAction(app().notif_params));

  // This body answers the fetch that has to come before the save. {} has no main, so the worker
  // refuses before it sends anything, and the account keeps its values.
  server.served.next({path: '/article-settings/', body: {}});
  expect(await save()).toBe('refused');
  expect((await getPushSettings()).data).toMatchObject({main: true, rubricIds: [1, 2, 3]});

  expect(await save()).toBe('accepted');
  // main and topic 5 come from the user's changes. editors_choice true and 'RU' were on the device
  // before and were not touched, so the account's own values win there.
  const expected = {main: false, editorChoice: false, rubricIds: [1, 2, 5], languages: ['DE', 'EN']};
  expect((await getPushSettings()).data).toMatchObject(expected);
  expect(app()).toMatchObject({
    has_unsent_pushes: false,
    notif_params: {main_news: false, topics: [1, 2, 5]},
  });
});
