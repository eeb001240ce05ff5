/*
 * Checks how the settings of this phone and those of the account are joined at a start and at an
 * upload. The store plays this phone, while elsewhere speaks to the same test server as another
 * phone of the user, and account reads what is held there. Each test begins signed in, with the
 * initial settings noted by knownAtSignIn, and what it changes afterwards is weighed against that
 * note.
 */
import {AppConstants} from '#/constants/AppConstants';
import {hasUnsentSettings, knownAtSignIn} from '#/store/session/accountSettings';
import * as app from '#/store/slices/app';
import {initialAppState} from '#/store/slices/appState';
import {notifsNewsSettingsRequestAction} from '#/store/slices/notifications';
import * as user from '#/store/slices/user';
import {store} from '#/store/store';
import type {Folio} from '#/types/folio';
import {utils} from '#/utils';
import {asking} from '../../../server/forTests';
import {endOf, withServer} from '../forTests';

const server = withServer();
const state = () => store.getState().app;
const start = () => endOf(app.appStartRequestAction({}));
const upload = () => endOf(user.userSettingsRequestAction());
const pin = (id: number) => store.dispatch(app.coinsPinCoinAction({id}));

/** Another phone of the same user. */
const elsewhere = <T = any>(call: string, body?: object) => asking(server.served.world, 1)<T>(call, body);
const save = (settings: object) => elsewhere('PUT account/settings/', {data: settings});
const account = async () => (await elsewhere('GET start/')).settings;

beforeEach(async () => {
  server.served.world.reset();
  store.dispatch(app.appReducerMassImport(initialAppState()));
  await server.signIn();
  // Must follow the sign-in and the import of the initial state, because it takes its note from
  // the state as it is now.
  store.dispatch(app.appReducerMassImport(knownAtSignIn(state())));
});
afterEach(() => server.signOut());

test('what two phones have chosen since the last start is joined in the account, and then on this one', async () => {
  await save({pinned_coins: [1], search_recent: ['btc']});
  await start();
  expect(state().pinned_coins).toEqual([1]);
  expect(hasUnsentSettings(state())).toBe(false);
  // The other phone adds a pin and a field that this app doesn't know; the upload has to carry
  // both through.
  await save({pinned_coins: [1, 2], search_recent: ['btc'], later_version: true});
  store.dispatch(app.coinsChartSettingsAction({period: 'chart_period_7d'}));
  pin(3);
  expect(await upload()).toBe('accepted');
  // Both phones knew [1]. Here it became [1, 3], in the account [1, 2]: both additions stay, this
  // phone's own before the other's.
  expect(await account()).toMatchObject({
    pinned_coins: [1, 3, 2],
    search_recent: ['btc'],
    chart_settings: {type: 'line', period: 'chart_period_7d'},
    later_version: true,
  });
  expect(state().pinned_coins).toEqual([1, 3, 2]);
  expect(hasUnsentSettings(state())).toBe(false);
});

test('a choice made before the first start of a new phone has been answered stays', async () => {
  await save({pinned_coins: [1], news_params: {tab_order: [5]}});
  server.served.next({path: '/start/', delay: 100});
  const started = start();
  // Falls into the 100 ms before the answer. The account's [1] must be joined with it, and 4 still
  // counts as unsent.
  pin(4);
  await started;
  // The account's news_params has no excluded_tabs, so the phone's empty list stays beside the
  // tab_order received.
  expect(state()).toMatchObject({pinned_coins: [1, 4], news_params: {tab_order: [5], excluded_tabs: []}});
  expect(hasUnsentSettings(state())).toBe(true);
});

test('a portfolio made before the sign-in keeps its currency, whatever the account knows of others', async () => {
  const [own, others] = ['EUR', 'GBP'].map(sort_modal_currency => ({
    ...AppConstants.folioBaseSort,
    sort_modal_currency,
  }));
  const folio_all = [{id: 'a', name: 'Own', folio_coins: {}} as Folio];
  // The entry "a" belongs to the portfolio held here, 7 to none. After the start "a" stays
  // although the account doesn't know it, 7 is gone, and 8 has come from the account.
  store.dispatch(app.appReducerMassImport({folio_all, folio_active_sort: {a: own, 7: own}}));
  store.dispatch(app.appReducerMassImport(knownAtSignIn(state())));
  await save({folio_active_sort: {8: others}});
  await start();
  expect(state().folio_active_sort).toEqual({a: own, 8: others});
});

test('neither a late start answer nor an upload undoes what is chosen meanwhile', async () => {
  // This answer is older than both pins below: 1 is pinned after about 100 ms and 2 after about
  // 200, while the start and the upload are both still waiting for theirs.
  server.served.next({path: '/start/', delay: 300, body: {languages: [], settings: {pinned_coins: []}}});
  const started = start();
  await new Promise(resolve => setTimeout(resolve, 100));
  pin(1);
  server.served.next({path: '/settings/', delay: 200});
  const sent = upload();
  await new Promise(resolve => setTimeout(resolve, 100));
  pin(2);
  await Promise.all([sent, started]);
  expect(state().pinned_coins).toEqual([1, 2]);
  // The first upload was already under way when 2 was pinned, so a second one makes sure that it
  // reaches the account.
  await upload();
  expect(await account()).toMatchObject({pinned_coins: [1, 2]});
});

test('what the app changes by itself is no choice', () => {
  const change = (field: 'system_theme' | 'dark_theme', value: boolean) =>
    store.dispatch(app.settingsStyleParamsAction({field, value}));
  change('system_theme', true);
  store.dispatch(app.appReducerMassImport(knownAtSignIn(state())));
  // While system_theme is on, dark_theme isn't the user's own choice, so a change of it leaves
  // nothing to send.
  change('dark_theme', !state().style_params.dark_theme);
  expect(hasUnsentSettings(state())).toBe(false);
  // Leaving the system's theme is a choice in itself.
  change('system_theme', false);
  expect(hasUnsentSettings(state())).toBe(true);
});

test.each([
  ['reaches the account first', undefined, [7]],
  ['holds nobody up when it fails', 500, undefined],
])('a setting changed right before a sign-out %s', async (_, status, pinned) => {
  await start();
  // What the account calls main is main_news on the phone. The value is turned round, so whichever
  // it was, there is something to send.
  const {main} = await elsewhere('GET notification-center/article-settings/');
  store.dispatch(app.settingsNotifParamsAction({...state().notif_params, main_news: !main}));
  pin(7);
  // Only the upload of the settings fails. The push settings are sent in a try of their own and
  // must arrive in both cases.
  if (status) server.served.next({path: '/settings/', status});
  expect(await endOf(user.logoutRequestAction())).toBe('accepted');
  expect(utils.loggedIn()).toBe(false);
  // Read as the other phone, which is still signed in after this one has left.
  expect((await account())?.pinned_coins).toEqual(pinned);
  expect(await elsewhere('GET notification-center/article-settings/')).toMatchObject({main: !main});
});

test('an answer that says nothing of the user neither erases what another phone has chosen nor passes for a choice', async () => {
  await start();
  await save({pinned_coins: [1]});
  pin(2);
  // An upload reads the account first. Without settings in that answer there is nothing to join
  // with, and sending [2] alone would erase the other phone's 1.
  server.served.next({path: '/start/', body: {}});
  expect(await upload()).toBe('refused');
  expect(await account()).toEqual({pinned_coins: [1]});

  const before = state().notif_params;
  server.served.next({path: '/article-settings/', body: {}});
  expect(await endOf(notifsNewsSettingsRequestAction({}))).toBe('refused');
  // An empty answer must not turn into values for the switches, which would then look like choices
  // of the user.
  expect(state().notif_params).toEqual(before);
});
